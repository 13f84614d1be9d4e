namespace Proj_pavik.UI.MainMenu;

/// <summary>The players of a survival battle.</summary>
[StandIn("player versus player")]
public sealed class SurPvpMatchInfoUI : BaseUI;
