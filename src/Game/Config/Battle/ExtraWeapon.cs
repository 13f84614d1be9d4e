namespace Proj_pavik;

/// <summary>A row of the table "ExtraWeapon".</summary>
public sealed class ExtraWeapon : ConfigRow;
