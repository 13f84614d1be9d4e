namespace Proj_pavik;

/// <summary>A row of the table "Weapon".</summary>
public sealed class Weapon : ConfigRow;
