namespace Proj_pavik.UI.MainMenu;

/// <summary>The wheel of the day.</summary>
[StandIn("shop")]
public sealed class LuckyDrawUI : UIOrderBase;
