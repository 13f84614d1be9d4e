namespace Proj_pavik;

/// <summary>Rewards for coming back every day.</summary>
[StandIn("events")]
public sealed class LoginRewardControl : RichControlBase<LoginRewardControl>
{
    public void UIRefresh() { }
}
