namespace Proj_pavik.UI.MainMenu;

/// <summary>The health of the bosses in a battle.</summary>
public sealed class BossHPUI : BaseUI;
