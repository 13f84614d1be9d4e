namespace Proj_pavik;

/// <summary>One phase of a boss, begun when its health has fallen far enough.</summary>
public sealed class BossSkillInfo
{
    /// <summary>Percent of its health; 0 is never reached by damage.</summary>
    public int HealthPrecen;

    /// <summary>Seconds without weapons until those of the phase come.</summary>
    public float weaponInsDelay;

    public WeaponInfo[] weaponInfos = [];

    public int[] MoveActionRefIDs = [];
}
