namespace Proj_pavik.UI.MainMenu;

/// <summary>What a run of waves has brought.</summary>
[StandIn("mode screens")]
public sealed class InfinityWinUI : UIOrderBase;
