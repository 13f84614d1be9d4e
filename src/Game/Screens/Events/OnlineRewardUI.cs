namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards for the time played today.</summary>
[StandIn("events")]
public sealed class OnlineRewardUI : UIOrderBase;
