namespace Proj_pavik;

/// <summary>A row of the table "BossWeapon".</summary>
public sealed class BossWeapon : ConfigRow;
