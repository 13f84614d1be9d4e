namespace Proj_pavik.UI.MainMenu;

/// <summary>What the player needs to know while fighting: skills, lives, the level of the weapon.</summary>
[StandIn("battle screens")]
public sealed class BattlePlayerStateUI : BaseUI;
