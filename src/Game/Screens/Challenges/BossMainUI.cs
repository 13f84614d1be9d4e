namespace Proj_pavik.UI.MainMenu;

/// <summary>The bosses, to fight one again.</summary>
[StandIn("mode screens")]
public sealed class BossMainUI : UIOrderBase;
