namespace Proj_pavik;

/// <summary>A kind of enemy.</summary>
/// <remarks>Nothing reads HpLine, DeathDrop, HPRegenerate, Defense, dodgerate, critrate, CritPlus, AliveTime, SkinName and ColliderInterval.</remarks>
public sealed class EnemyConfig : ConfigRow
{
    /// <summary>The template of the model; the path is below "Ship_Enemy/".</summary>
    public string Prefab = "";

    public float Scale;
    public int HP;
    public int Attack;

    /// <summary>The factor for the enemy's attack when it rams the player's ship.</summary>
    public int ImpactAttack;

    /// <summary>How much of its own health the enemy loses by ramming, in percent.</summary>
    public float ImpactSelfInjury;

    /// <summary>1 for a boss.</summary>
    public int IsBoss;

    /// <summary>The degree of danger. From 5 on, the enemy is destroyed with more explosions.</summary>
    public int Risk;

    public int HpLine;

    /// <summary>The effect that is shown when the enemy is destroyed; the path is below "Effect/Scene/".</summary>
    public string DeathAnimation = "";

    /// <summary>How many seconds the model stays visible after the enemy is destroyed.</summary>
    public float PlayTime;

    public int DeathSounds;

    /// <summary>The size of the effects when the enemy is destroyed.</summary>
    public float AnimationScale;

    public WeaponInfo[] WeaponInfos = [];

    /// <summary>High actions that the enemy carries out when it is destroyed.</summary>
    public int[] DeathAttack = [];

    public int[] DeathDrop = [];

    /// <summary>1 for a normal enemy: weapons aim at it, and destroying it counts as a kill.</summary>
    public int Targetable;

    /// <summary>1 if the boss shares a health bar with the other bosses in the battle that also have 1 here.</summary>
    public int CombineHP;

    /// <summary>The key of a localised text.</summary>
    public string BossName = "";

    /// <summary>For how many seconds after its appearance the enemy takes no damage.</summary>
    public float InvincibleTime;

    public int HPRegenerate;
    public int Defense;
    public int dodgerate;
    public int critrate;
    public int CritPlus;
    public int AliveTime;
    public string SkinName = "";
    public float ColliderInterval;
}
