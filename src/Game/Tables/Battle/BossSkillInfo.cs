namespace Proj_pavik;

/// <summary>One phase of a fight against a boss. It begins when the boss's health has fallen to a certain share.</summary>
public sealed class BossSkillInfo
{
    /// <summary>The percentage of the boss's health at which the phase begins; 0 if only an action of the boss can start it.</summary>
    public int HealthPrecen;

    /// <summary>How many seconds the boss is without weapons at the beginning of the phase. Afterwards it gets the weapons of the phase.</summary>
    public float weaponInsDelay;

    public WeaponInfo[] weaponInfos = [];

    public int[] MoveActionRefIDs = [];
}
