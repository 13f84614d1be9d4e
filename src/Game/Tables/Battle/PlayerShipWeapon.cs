namespace Proj_pavik;

/// <summary>
/// The model and weapons of a ship at one weapon level.
/// The id is that of the ship times 10, plus the level, which is 90010 for a ship with full power, and for one that is shown outside battles.
/// </summary>
/// <remarks>Nothing reads remark and SkinName.</remarks>
public sealed class PlayerShipWeapon : ConfigRow
{
    public int ShipId;
    public string remark = "";

    /// <summary>The template of the model; the path is below "Ship_Player/".</summary>
    public string Prefab = "";

    public float Scale;
    public string SkinName = "";
    public WeaponInfo[] WeaponInfos = [];

    /// <summary>The weapons of the salvo. If this is null, the ship keeps those from the level before.</summary>
    public WeaponInfo[]? BigSkillWeapons;

    public Vector3 ShipOffset;
    public Vector3 wingmanOffset;

    /// <summary>
    /// How fast the skill and the shield charge:
    /// "seconds of the first charge;seconds of each further one;1 if new weapons start the charge again", and then how many charges the shield can hold.
    /// </summary>
    public string[] SkillID = [];
}
