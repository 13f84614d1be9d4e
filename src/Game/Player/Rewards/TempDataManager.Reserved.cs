namespace Proj_pavik;

/// <content>
/// Rewards that are reserved for one window, which shows them in detail or at a later time. No other window shows or gives them.
/// If the player leaves home before, they are given at once.
/// They are saved like all other rewards that wait.
/// </content>
public sealed partial class TempDataManager
{
    /// <summary>Reserves for the given window all waiting rewards that aren't reserved yet.</summary>
    /// <param name="way">The reason why the player gets the rewards, if it is already known.</param>
    /// <returns>All rewards of the window, including those that are added later.</returns>
    public IEnumerable<UserTempPackage> ReserveFor<TWindow>(ItemWayInfo? way = null)
    {
        foreach (var package in PendingPackages.Where(IsUnreserved))
        {
            package.ReservingWindowType = typeof(TWindow);
            package.Reason = way;
        }

        return PendingPackages.Where(IsReservedFor<TWindow>);
    }

    /// <summary>Shows the rewards that were reserved for this window in the usual reward window. Only the first call shows them.</summary>
    public void ShowReserved<TWindow>(ItemWayInfo way)
    {
        if (Unreserve(IsReservedFor<TWindow>))
            ShowRewardsUI(way);
    }

    /// <summary>Gives the player the rewards that are reserved for this window, and saves.</summary>
    public void GiveReserved<TWindow>(ItemWayInfo way)
    {
        if (Unreserve(IsReservedFor<TWindow>))
            ObtainMyTempPackage(way);
    }

    private static bool IsUnreserved(UserTempPackage package) => package.ReservingWindowType is null;

    private static bool IsReservedFor<TWindow>(UserTempPackage package) => package.ReservingWindowType == typeof(TWindow);

    private bool Unreserve(Predicate<UserTempPackage> isMeant)
    {
        var released = PendingPackages.FindAll(isMeant);
        released.ForEach(static package => package.ReservingWindowType = null);
        return released.Count > 0;
    }
}
