namespace Proj_pavik.UI.MainMenu;

/// <summary>Calls pilots, one or ten at a time.</summary>
[StandIn("shop")]
public sealed class PilotDrawPage : ShopPage;
