namespace Proj_pavik.UI.MainMenu;

/// <summary>The lane of the endless levels.</summary>
[StandIn("mode screens")]
public sealed class EndlessModeMainUI : UIOrderBase;
