namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells several things, one below the other. Opened with the texts.</summary>
[StandIn("player versus player")]
public sealed class CommonTipUI : BaseUI;
