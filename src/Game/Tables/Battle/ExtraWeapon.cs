namespace Proj_pavik;

/// <summary>Additional weapons that a ship can get during a battle, in series with several levels. The id is the series times 100, plus the level.</summary>
/// <remarks>Nothing reads weaponLv.</remarks>
public sealed class ExtraWeapon : ConfigRow
{
    public int seriesId;
    public int weaponLv;
    public WeaponInfo[] weaponInfos = [];
}
