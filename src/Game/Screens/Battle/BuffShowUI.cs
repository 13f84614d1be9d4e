namespace Proj_pavik.UI.MainMenu;

/// <summary>The buffs that are at work in a battle.</summary>
public sealed class BuffShowUI : BaseUI;
