namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards for coming back each day.</summary>
[StandIn("events")]
public sealed class SevenDayLoginUI : UIOrderBase;
