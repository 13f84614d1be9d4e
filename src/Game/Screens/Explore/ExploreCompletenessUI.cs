namespace Proj_pavik.UI.MainMenu;

/// <summary>What each quarter of a voyage brings; opened with the voyage and how far it is explored.</summary>
[StandIn("explore mode")]
public sealed class ExploreCompletenessUI : UIOrderBase;
