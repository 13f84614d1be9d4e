namespace Proj_pavik;

/// <summary>Rewards for the time played in a day.</summary>
[StandIn("events")]
public sealed class OnlineTimeControl : RichControlBase<OnlineTimeControl>
{
    public void InitOnlineRewards() { }
}
