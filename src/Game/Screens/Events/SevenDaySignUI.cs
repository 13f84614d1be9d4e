namespace Proj_pavik.UI.MainMenu;

/// <summary>Tasks for the first seven days.</summary>
[StandIn("events")]
public sealed class SevenDaySignUI : UIOrderBase;
