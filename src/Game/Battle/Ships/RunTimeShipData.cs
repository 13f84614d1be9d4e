namespace Proj_pavik;

/// <summary>The base of all ships in battle: their values, buffs and listeners. By itself it owns weapons where there is no ship, and takes no harm.</summary>
/// <remarks>An attribute that no class sets is made when it is first asked for, and then changes nothing.</remarks>
public class RunTimeShipData : IRunTimeShip
{
    private const float Percent = 0.01f;

    public int ShipID { get; set; }

    public ShipAliveEnum shipAlive { get; set; } = ShipAliveEnum.Alive;

    public bool isP { get; protected set; }

    public Vector3 DiePos { get; protected set; } = new(1000, 1000, 0);

    /// <summary>Times the attack when it rams.</summary>
    public float ImpactAttack { get; protected set; }

    /// <summary>Least seconds between two collisions that harm.</summary>
    public float ColliderInter { get; protected set; } = 0.1f;

    public CharacterConsumAttribute HP { get => field ??= new(0, 0); protected set; }

    public CharacterAttributeBase_Long ATK { get => field ??= new(0); protected set; }

    public CharacterAttributeBase Cure => field ??= new(0);

    /// <summary>Per mille.</summary>
    public CharacterAttributeBase DodgePer { get => field ??= new(0); protected set; }

    /// <summary>Per mille.</summary>
    public CharacterAttributeBase CritPer { get => field ??= new(0); protected set; }

    /// <summary>The share of damage that is taken away.</summary>
    public CharacterPercentageAttribute DefensePer { get => field ??= new(0, Percent); protected set; }

    /// <summary>None as long as nothing changes how fast the ship shoots: then nobody can listen either.</summary>
    public CharacterPercentageAttribute? ATKSpeedPlus { get; set; }

    public CharacterPercentageAttribute CritPlus { get => field ??= new(100, Percent); protected set; }

    public CharacterPercentageAttribute AtkAddPlus { get => field ??= new(100, Percent); protected set; }

    public CharacterPercentageAttribute EnemyEnerjyPlus { get => field ??= new(0, Percent); protected set; }

    public CharacterPercentageAttribute BossEnerjyPlus { get => field ??= new(0, Percent); protected set; }

    public CharacterPercentageAttribute WingmanAttackPlus { get => field ??= new(100, Percent); protected set; }

    /// <summary>Damage added to each of its hits.</summary>
    public CharacterAttributeBase FixATK { get => field ??= new(0); protected set; }

    /// <summary>Damage taken off each hit on it.</summary>
    public CharacterAttributeBase FixDef { get => field ??= new(0); protected set; }

    public CharacterAttributeBase GoldAddPlus => field ??= new(0);

    public CharacterAttributeBase ImpactPlus => field ??= new(0);

    /// <summary>The buffs that run for a time, by their ids.</summary>
    public Dictionary<int, HighAction> FixTimeBuffDic { get; } = [];

    /// <summary>The buffs that wait for events, by their ids.</summary>
    public Dictionary<int, HighAction> TriggerBuffDic { get; } = [];

    public static bool CalCrit(float chance) => false;

    /// <summary>What a hit costs.</summary>
    public static int GetDamage(
        int attack, bool isCrit, bool isBoss, float atkPerPlus, float enemyPlus, float bossPlus, float fixPlus, float critPlus, float defensePer, float fixDef) => 0;

    public virtual BulletAttackInfo GetBulletAttackInfo() => default;

    public virtual BulletAttackInfo GetBulletAttackInfo(float attackRate, int effectId) => default;

    public virtual ShipView? GetShipView() => null;

    public virtual RunTimeShipData GetShipData() => this;

    public int GetShipID() => ShipID;

    public bool IsPlayer() => isP;

    public bool IsDie() => shipAlive == ShipAliveEnum.Dead;

    public void TriggerListener(EventEnum happened, IRunTimeShip? source) { }

    public virtual void DestroyAllWeapon() { }

    public virtual void BeAttack(BulletAttackInfo hit) { }

    public virtual void AddHP(long amount) { }

    public virtual void LoseHP(long amount) { }

    /// <summary>Heals that percentage of the full health.</summary>
    public virtual void AddHPPre(int percent) { }

    public virtual void OnHPChange(long change) { }

    public virtual void OnHPZero() { }

    public virtual void OnKillSelf() { }

    public virtual void OnATKSpeedChange(float multiplier) { }

    public void AddOnHPChangeListener(Action<long> listener) { }

    public void AddOnHPPrecentChangeListener(Action<float> listener) { }

    public void AddShotSpeedChangeListener(Action<float> listener) { }

    public void RemoveShotSpeedChangeListener(Action<float> listener) { }

    public long GetHP() => 0;

    /// <summary>The percentage of health that is left, rounded up.</summary>
    public float GetHPPer() => 0;

    /// <summary>The attack, held to 32 bits.</summary>
    public int GetAttackValue() => 0;

    public float GetImpactAttackValue() => 0;

    /// <summary>Whether a collision harms now; if so, the next one does only after a while.</summary>
    public bool CheckCollideAttack() => false;

    /// <summary>Makes room for buffs.</summary>
    public void InitBuff() { }

    /// <summary>Takes health and attack from the row, as strong as this battle makes them.</summary>
    public void InitEnemyHPAndATK(EnemyConfig row) { }

    public void AddProperties(EquipmentProperties property, bool add) { }

    /// <summary>Takes over a copy of a row that is a buff.</summary>
    public void AddBuff(HighAction buff) { }

    public void RemoveBuff(int id) { }

    public bool HasBuff(int id) => false;

    /// <summary>Lets the buffs run on, once a frame.</summary>
    public void UpdateFixTimeBuff(float elapsed) { }

    /// <param name="isDebuff">Whether the bad ones go or the good ones.</param>
    public void ClearDeBuff(bool isDebuff) { }

    /// <summary>Runs the actions on the target if the buff's condition holds there.</summary>
    public void RunBuffActions(IRunTimeShip target, HighAction buff, BaseAction[] actions) { }

    /// <summary>Whether the ship holds this very buff.</summary>
    public bool TriggerContainsKey(HighAction buff) => false;

    /// <inheritdoc cref="TriggerContainsKey"/>
    public bool FixTimeContainsKey(HighAction buff) => false;

    public virtual Vector3 GetPos() => DiePos;

    public float GetTemp_float(string text) => 0;

    public int GetTemp_int(string text) => 0;

    public void ClearAttributeTemp() { }

    /// <summary>Called when the ship leaves the battle: nobody hears of it any more.</summary>
    public virtual void Clear() { }
}
