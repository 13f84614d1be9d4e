namespace Proj_pavik;

/// <summary>A kind of enemy.</summary>
/// <remarks>Nothing reads HpLine, DeathDrop, HPRegenerate, Defense, dodgerate, critrate, CritPlus, AliveTime, SkinName and ColliderInterval.</remarks>
public sealed class EnemyConfig : ConfigRow
{
    /// <summary>The model, below "Ship_Enemy/".</summary>
    public string Prefab = "";

    public float Scale;
    public int HP;
    public int Attack;

    /// <summary>Times the attack when the player's ship is rammed.</summary>
    public int ImpactAttack;

    /// <summary>Percent of its own health that ramming costs.</summary>
    public float ImpactSelfInjury;

    /// <summary>1 for a boss.</summary>
    public int IsBoss;

    /// <summary>How dangerous it is; from 5 on it dies with more explosions.</summary>
    public int Risk;

    public int HpLine;

    /// <summary>Below "Effect/Scene/".</summary>
    public string DeathAnimation = "";

    /// <summary>Seconds that the model stays after death.</summary>
    public float PlayTime;

    public int DeathSounds;

    /// <summary>The size of the death's effects.</summary>
    public float AnimationScale;

    public WeaponInfo[] WeaponInfos = [];

    /// <summary>High actions on itself when it dies.</summary>
    public int[] DeathAttack = [];

    public int[] DeathDrop = [];

    /// <summary>1 can be aimed at and counts as a kill.</summary>
    public int Targetable;

    /// <summary>Bosses with 1 share a health bar.</summary>
    public int CombineHP;

    /// <summary>A text's key.</summary>
    public string BossName = "";

    /// <summary>Seconds without harm after it appears.</summary>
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
