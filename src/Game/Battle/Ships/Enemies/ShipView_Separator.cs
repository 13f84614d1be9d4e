namespace Proj_pavik;

/// <summary>A boss that fights in phases.</summary>
public sealed class ShipView_Separator : ShipView_Enemy;
