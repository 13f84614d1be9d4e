namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class HangupControl : RichControlBase<HangupControl>
{
    /// <summary>What so many minutes of rest bring.</summary>
    public List<UserItemData> GetHangupRwdLstByTime(int minutes) => [];

    /// <summary>Has the window come when enough was saved up.</summary>
    public void ChyeckHangupNeedShow() { }
}
