namespace Proj_pavik.UI.MainMenu;

/// <summary>The buffs that are at work in a battle.</summary>
[StandIn("battle screens")]
public sealed class BuffShowUI : BaseUI;
