namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards that wait; closing it takes them.</summary>
public sealed class UniversalRewardUI : BaseUI;
