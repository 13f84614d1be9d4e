namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards that wait; closing it takes them.</summary>
[StandIn("shared widgets")]
public sealed class UniversalRewardUI : BaseUI;
