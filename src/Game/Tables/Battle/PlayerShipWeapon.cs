namespace Proj_pavik;

/// <summary>A ship's model and weapons at one weapon level; the id is the ship's times 10 plus the level, or plus 90010 for the showcase.</summary>
/// <remarks>Nothing reads remark and SkinName.</remarks>
public sealed class PlayerShipWeapon : ConfigRow
{
    public int ShipId;
    public string remark = "";

    /// <summary>The model, below "Ship_Player/".</summary>
    public string Prefab = "";

    public float Scale;
    public string SkinName = "";
    public WeaponInfo[] WeaponInfos = [];

    /// <summary>When missing, those of the level before stay.</summary>
    public WeaponInfo[]? BigSkillWeapons;

    public Vector3 ShipOffset;
    public Vector3 wingmanOffset;

    /// <summary>The charge marks: "first seconds;further seconds;1 to start anew", then how many charges the shield holds.</summary>
    public string[] SkillID = [];
}
