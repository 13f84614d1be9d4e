namespace Proj_pavik.UI.MainMenu;

/// <summary>The lane without an end.</summary>
[StandIn("mode screens")]
public sealed class NIMissionUI : UIOrderBase;
