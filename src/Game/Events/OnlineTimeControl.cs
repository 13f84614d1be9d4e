namespace Proj_pavik;

/// <summary>Rewards for the time played in a day.</summary>
public sealed class OnlineTimeControl : RichControlBase<OnlineTimeControl>
{
    public void InitOnlineRewards() { }
}
