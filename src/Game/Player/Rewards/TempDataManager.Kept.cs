namespace Proj_pavik;

/// <content>
/// Rewards that belong to a window, which shows them at length or only later. Nobody else shows or takes them; whoever leaves home has them at once.
/// Every save holds them, like all that wait.
/// </content>
public sealed partial class TempDataManager
{
    /// <summary>Gives the window all that waits and belongs to none yet.</summary>
    /// <param name="way">How it is booked, if that is known by now.</param>
    /// <returns>All that is the window's, also what it gets later.</returns>
    public IEnumerable<UserTempPackage> KeepFor<TWindow>(ItemWayInfo? way = null)
    {
        foreach (var package in Pending.Where(HasNoWindow))
            (package.Window, package.Way) = (typeof(TWindow), way);
        return Pending.Where(IsOf<TWindow>);
    }

    /// <summary>The player has waited long enough, or leaves: what the window has kept for him is shown, once.</summary>
    public void ShowKept<TWindow>(ItemWayInfo way)
    {
        if (Release(IsOf<TWindow>))
            ShowRewardsUI(way);
    }

    /// <summary>Takes what is the window's, and saves.</summary>
    public void ObtainKept<TWindow>(ItemWayInfo way)
    {
        if (Release(IsOf<TWindow>))
            ObtainMyTempPackage(way);
    }

    private static bool HasNoWindow(UserTempPackage package) => package.Window is null;

    private static bool IsOf<TWindow>(UserTempPackage package) => package.Window == typeof(TWindow);

    private bool Release(Predicate<UserTempPackage> isMeant)
    {
        var released = Pending.FindAll(isMeant);
        released.ForEach(static package => package.Window = null);
        return released.Count > 0;
    }
}
