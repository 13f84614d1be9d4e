namespace Proj_pavik;

/// <summary>The numbers of one hit, as the shooter deals it. The ship that is hit calculates the damage from them.</summary>
public struct BulletAttackInfo
{
    /// <summary>The ship that deals the hit.</summary>
    public IRunTimeShip? runTimeShip;

    public int ATK;
    public float ATKPerPlus;

    /// <summary>How much a hit on an ordinary enemy adds to <see cref="ATKPerPlus"/>.</summary>
    public float EnemyPlus;

    /// <summary>How much a hit on a boss adds to <see cref="ATKPerPlus"/>.</summary>
    public float BossPlus;

    public float FixPlus;
    public float CritPlus;

    /// <summary>The chance of a critical hit, per mille.</summary>
    public float CritPer;

    /// <summary>The row of <see cref="HighAction"/> that acts on the ship that is hit; 0 or -1 for none.</summary>
    public int EffectID;

    public BulletAttackInfo(
        IRunTimeShip? ship, int atk, float atkPerPlus, float enemyPlus, float bossPlus, float fixPlus, float critPlus, float critPer, int effectId)
    {
        runTimeShip = ship;
        ATK = atk;
        ATKPerPlus = atkPerPlus;
        EnemyPlus = enemyPlus;
        BossPlus = bossPlus;
        FixPlus = fixPlus;
        CritPlus = critPlus;
        CritPer = critPer;
        EffectID = effectId;
    }

    /// <summary>Creates a hit without a high action. Unlike in the other constructor, critPer comes before critPlus.</summary>
    public BulletAttackInfo(
        IRunTimeShip? ship, int atk = 0, float atkPerPlus = 1, float enemyPlus = 0, float bossPlus = 0,
        float fixPlus = 0, float critPer = 0, float critPlus = 0)
        : this(ship, atk, atkPerPlus, enemyPlus, bossPlus, fixPlus, critPlus, critPer, effectId: -1) { }

    /// <summary>Whether the bullet only touches the ship, without damage or effect. This does not count as a hit.</summary>
    public readonly bool IsHarmlessTouch => ATK == 0 && FixPlus == 0 && EffectID <= 0;

    /// <summary>Sets all numbers to 0, but keeps the shooter and the effect.</summary>
    public void Clear() => this = new BulletAttackInfo(runTimeShip, 0, 0, 0, 0, 0, 0, 0, EffectID);
}
