namespace Proj_pavik.UI.MainMenu;

/// <summary>The warnings and banners of a battle.</summary>
[StandIn("battle screens")]
public sealed class BattleWarningUI : BaseUI;
