namespace Proj_pavik.UI.MainMenu;

/// <summary>What a newer version brings those who come back.</summary>
[StandIn("events")]
public sealed class VersionRewardUI : BaseUI;
