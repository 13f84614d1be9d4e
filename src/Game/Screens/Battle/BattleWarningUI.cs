namespace Proj_pavik.UI.MainMenu;

/// <summary>The warnings and banners of a battle.</summary>
public sealed class BattleWarningUI : BaseUI;
