namespace Proj_pavik;

/// <summary>One hit, as its shooter deals it; the struck ship makes damage of it.</summary>
public struct BulletAttackInfo
{
    /// <summary>The shooter.</summary>
    public IRunTimeShip? runTimeShip;

    public int ATK;
    public float ATKPerPlus;

    /// <summary>Added against ordinary enemies.</summary>
    public float EnemyPlus;

    /// <summary>Added against bosses.</summary>
    public float BossPlus;

    public float FixPlus;
    public float CritPlus;

    /// <summary>Per mille.</summary>
    public float CritPer;

    /// <summary>A high action on whoever is struck; 0 or -1 for none.</summary>
    public int EffectID;

    public BulletAttackInfo(
        IRunTimeShip? ship, int atk, float atkPerPlus, float enemyPlus, float bossPlus, float fixPlus, float critPlus, float critPer, int effectId)
    {
        (runTimeShip, ATK, ATKPerPlus, EnemyPlus, BossPlus) = (ship, atk, atkPerPlus, enemyPlus, bossPlus);
        (FixPlus, CritPlus, CritPer, EffectID) = (fixPlus, critPlus, critPer, effectId);
    }

    /// <summary>A plain hit. Here the chance of a critical one comes before what that adds.</summary>
    public BulletAttackInfo(
        IRunTimeShip? ship, int atk = 0, float atkPerPlus = 1, float enemyPlus = 0, float bossPlus = 0, float fixPlus = 0, float critPer = 0, float critPlus = 0)
        : this(ship, atk, atkPerPlus, enemyPlus, bossPlus, fixPlus, critPlus, critPer, effectId: -1) { }

    /// <summary>It carries nothing, and nobody counts it as a hit.</summary>
    public readonly bool IsTouch => ATK == 0 && FixPlus == 0 && EffectID <= 0;

    /// <summary>The shooter and the effect stay.</summary>
    public void Clear() => this = new BulletAttackInfo(runTimeShip, 0, 0, 0, 0, 0, 0, 0, EffectID);
}
