namespace Proj_pavik;

/// <summary>Weapons that a ship gains during a battle; the id is the series times 100 plus the level.</summary>
/// <remarks>Nothing reads weaponLv.</remarks>
public sealed class ExtraWeapon : ConfigRow
{
    public int seriesId;
    public int weaponLv;
    public WeaponInfo[] weaponInfos = [];
}
