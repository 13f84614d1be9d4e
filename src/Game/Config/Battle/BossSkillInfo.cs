namespace Proj_pavik;

/// <summary>One phase of a boss, begun when its health has fallen far enough.</summary>
public sealed class BossSkillInfo
{
    /// <summary>Percent of its health; 0 is never reached by damage.</summary>
    public int HealthPrecen;

    /// <summary>Seconds until the phase's weapons take the place of the old ones.</summary>
    public float weaponInsDelay;

    /// <summary>None keeps the old ones.</summary>
    public WeaponInfo[] weaponInfos = [];

    public int[] MoveActionRefIDs = [];
}
