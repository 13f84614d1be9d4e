namespace Proj_pavik;

/// <summary>The model and weapons of a ship at one weapon level. The id is that of the ship times 10, plus the level. The level 90010 is for ships with full power, and for ships that are shown outside battles.</summary>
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

    /// <summary>The weapons of the big skill. If this is null, the ship keeps those from the level before.</summary>
    public WeaponInfo[]? BigSkillWeapons;

    public Vector3 ShipOffset;
    public Vector3 wingmanOffset;

    /// <summary>How fast the skill and the shield charge. The first text is "seconds for the first charge;seconds for each further charge;1 if charging starts again when the ship gets new weapons". The second text is the number of charges that the shield can hold.</summary>
    public string[] SkillID = [];
}
