namespace Proj_pavik.UI.MainMenu;

/// <summary>What the player needs to know while fighting: skills, lives, the level of the weapon.</summary>
public sealed class BattlePlayerStateUI : BaseUI;
