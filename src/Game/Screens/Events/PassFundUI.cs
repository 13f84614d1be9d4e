namespace Proj_pavik.UI.MainMenu;

/// <summary>A fund that pays with the missions.</summary>
[StandIn("events")]
public sealed class PassFundUI : UIOrderBase;
