namespace Proj_pavik.UI.MainMenu;

/// <summary>Battles for gold and equipment.</summary>
[StandIn("mode screens")]
public sealed class ResourceChallengeUI : UIOrderBase;
