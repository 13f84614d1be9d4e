namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards that wait; closing it takes them.</summary>
[StandIn("shared widgets")]
public sealed class UniversalRewardUI : BaseUI
{
    /// <summary>As long as there is no window to close, the rewards are taken when it would open. Whoever builds it takes this away.</summary>
    public static void TakeWithoutWindow(ItemWayInfo way) => TempDataManager.Instance.ObtainMyTempPackage(way);
}
