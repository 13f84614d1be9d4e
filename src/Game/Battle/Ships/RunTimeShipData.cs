namespace Proj_pavik;

/// <summary>
/// The base of all ships in battle: their values, buffs and listeners.
/// An object of this class itself is the owner of weapons that belong to no ship, and takes no damage.
/// </summary>
/// <remarks>An attribute that no derived class sets is created when it is first read, with a value that changes nothing.</remarks>
public partial class RunTimeShipData : IRunTimeShip
{
    protected const float OnePercent = 0.01f;

    private const float MaxDamage = 10_000_000_000;
    private const int FullRate = 10_000;

    private Action<long>? OnHPChangeListener;
    private Action<float>? OnHPPrecentChangeListener;
    private Action<float>? OnATKSpeedChangeListener;
    private AttributeTemp? attributeTemp;

    /// <summary>The time at which a collision last harmed the ship.</summary>
    private float ColliderTime;

    public int ShipID { get; set; }

    public ShipAliveEnum shipAlive { get; set; } = ShipAliveEnum.Alive;

    public bool isP { get; protected set; }

    public Vector3 DiePos { get; protected set; } = new(1000, 1000, 0);

    /// <summary>The factor for the ship's attack when it rams another ship.</summary>
    public float ImpactAttack { get; protected set; }

    /// <summary>The least time between two collisions that harm the ship, in seconds.</summary>
    public float ColliderInter { get; protected set; } = 0.1f;

    public CharacterConsumAttribute HP { get => field ??= new(0, 0); protected set; }

    public CharacterAttributeBase_Long ATK { get => field ??= new(0); protected set; }

    public CharacterAttributeBase Cure => field ??= new(0);

    /// <summary>The chance to dodge a hit, per mille.</summary>
    public CharacterAttributeBase DodgePer { get => field ??= new(0); protected set; }

    /// <summary>The chance of a critical hit, per mille.</summary>
    public CharacterAttributeBase CritPer { get => field ??= new(0); protected set; }

    /// <summary>The share of the damage that the ship does not take.</summary>
    public CharacterPercentageAttribute DefensePer { get => field ??= new(0, OnePercent); protected set; }

    /// <summary>The factor for the rate of fire; null as long as nothing changes it.</summary>
    /// <remarks>A listener that is added while it is null does not hear of later changes.</remarks>
    public CharacterPercentageAttribute? ATKSpeedPlus { get; set; }

    public CharacterPercentageAttribute CritPlus { get => field ??= new(100, OnePercent); protected set; }

    public CharacterPercentageAttribute AtkAddPlus { get => field ??= new(100, OnePercent); protected set; }

    public CharacterPercentageAttribute EnemyEnerjyPlus { get => field ??= new(0, OnePercent); protected set; }

    public CharacterPercentageAttribute BossEnerjyPlus { get => field ??= new(0, OnePercent); protected set; }

    public CharacterPercentageAttribute WingmanAttackPlus { get => field ??= new(100, OnePercent); protected set; }

    /// <summary>Damage that is added to each hit by this ship.</summary>
    public CharacterAttributeBase FixATK { get => field ??= new(0); protected set; }

    /// <summary>Damage that is subtracted from each hit on this ship.</summary>
    public CharacterAttributeBase FixDef { get => field ??= new(0); protected set; }

    public CharacterAttributeBase GoldAddPlus => field ??= new(0);

    /// <summary>How many times more damage an enemy takes when this ship rams it; 1 doubles the damage.</summary>
    public CharacterAttributeBase ImpactPlus => field ??= new(0);

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <param name="chance">The chance, per mille.</param>
    public static bool CalCrit(float chance) => Utils_Random.GetRandom(0, 999) < chance;

    /// <summary>Calculates the damage of a hit.</summary>
    public static int GetDamage(
        int attack, bool isCrit, bool isBoss, float atkPerPlus, float enemyPlus, float bossPlus, float fixPlus, float critPlus, float defensePer, float fixDef)
    {
        var critical = isCrit ? Constants.BaseCirtDamage * OnePercent + critPlus : 1;
        var bonus = (isBoss ? bossPlus : enemyPlus) + atkPerPlus;
        var damage = (fixPlus - fixDef + (1 - defensePer) * (bonus * attack)) * critical;
        return damage < 1 ? 1 : (int)Math.Min(damage, MaxDamage);
    }

    public virtual BulletAttackInfo GetBulletAttackInfo() => new(this, atkPerPlus: 0);

    public virtual BulletAttackInfo GetBulletAttackInfo(float attackRate, int effectId)
    {
        var hit = GetBulletAttackInfo();
        hit.ATK = (int)(hit.ATK * attackRate);
        hit.EffectID = effectId;
        return hit;
    }

    public virtual ShipView? GetShipView() => null;

    public virtual RunTimeShipData GetShipData() => this;

    public int GetShipID() => ShipID;

    public bool IsPlayer() => isP;

    public bool IsDie() => shipAlive == ShipAliveEnum.Dead;

    public virtual void DestroyAllWeapon() { }

    public virtual void BeAttack(BulletAttackInfo hit) { }

    public virtual void AddHP(long amount) => HP.UpdateValueCur(amount);

    public virtual void LoseHP(long amount) => HP.UpdateValueCur(-amount);

    /// <summary>Heals the ship by that percentage of its full health.</summary>
    public virtual void AddHPPre(int percent) => HP.UpdateValueCur((int)(HP.GetValueMax() * percent * OnePercent));

    public virtual void OnHPChange(long change)
    {
        TriggerListener(EventEnum.OnHPChange, this);
        var percent = GetHPPer();
        OnHPPrecentChangeListener?.Invoke(percent);
        OnHPChangeListener?.Invoke(change);
    }

    public virtual void OnHPZero() { }

    public virtual void OnKillSelf() { }

    public virtual void OnATKSpeedChange(float multiplier) => OnATKSpeedChangeListener?.Invoke(multiplier);

    public void AddOnHPChangeListener(Action<long> listener) => OnHPChangeListener += listener;

    public void AddOnHPPrecentChangeListener(Action<float> listener) => OnHPPrecentChangeListener += listener;

    public void AddShotSpeedChangeListener(Action<float> listener)
    {
        listener(ATKSpeedPlus?.GetValueMax() ?? 1);
        if (ATKSpeedPlus is not null)
            OnATKSpeedChangeListener += listener;
    }

    public void RemoveShotSpeedChangeListener(Action<float> listener) => OnATKSpeedChangeListener -= listener;

    public long GetHP() => HP.GetValueCur();

    /// <summary>Returns the percentage of health that is left, rounded up.</summary>
    public float GetHPPer() => HP.GetValuePre();

    /// <summary>Returns the attack, limited to 32 bits.</summary>
    public int GetAttackValue() => (int)Math.Clamp(ATK.GetValueMax(), 0, int.MaxValue);

    public float GetImpactAttackValue() => ImpactAttack * GetAttackValue();

    /// <summary>Returns whether a collision harms the ship now. If it does, further collisions do no harm for a while.</summary>
    public bool CheckCollideAttack()
    {
        if (Time.ScaledSeconds - ColliderTime < ColliderInter)
            return false;
        ColliderTime = Time.ScaledSeconds;
        return true;
    }

    /// <summary>Sets health and attack from the row, scaled by how strong enemies are in this battle.</summary>
    public void InitEnemyHPAndATK(EnemyConfig row)
    {
        ColliderInter = (float)(row.IsBoss == 1 ? Constants.BossColliderInterval : Constants.EnemyColliderInterval);
        var mission = GetCurrentMission();
        var (attackFactor, healthFactor) = (mission?.ATKdifficut ?? 1, mission?.HPdifficut ?? 1);
        if (StageConstData.UseDynamicProperties)
        {
            attackFactor = StageConstData.PlayerStartHP / attackFactor;
            healthFactor = StageConstData.PlayerStartATK / healthFactor;
        }

        var rate = GetMissionStrengthRate(mission);
        var health = Math.Max(1, (long)(GetStageCoefficient(StrConst.EnemyHPCoe) * (rate * row.HP * healthFactor) / FullRate));
        HP = new CharacterConsumAttribute(health, health);
        ATK = new CharacterAttributeBase_Long((long)(GetStageCoefficient(StrConst.EnemyATKCoe) * (rate * row.Attack * attackFactor) / FullRate));
        DefensePer = new CharacterPercentageAttribute(0, OnePercent);
    }

    /// <param name="add">False takes the properties away again.</param>
    public void AddProperties(EquipmentProperties property, bool add)
    {
        var value = add ? property.Value : -property.Value;
        var percent = value / 10;
        switch (property.Key)
        {
            case EquipmentEnum.HP: HP.AddBaseUp(value); break;
            case EquipmentEnum.HPPer: HP.AddPercentUp(percent); break;
            case EquipmentEnum.Atk: ATK.AddBaseUp(value); break;
            case EquipmentEnum.AtkPer: ATK.AddPercentUp(percent); break;
            case EquipmentEnum.Cure: Cure.AddBaseUp(value); break;
            case EquipmentEnum.CurePer: Cure.AddPercentUp(percent); break;
            case EquipmentEnum.WingmanAttackPlus: WingmanAttackPlus.AddTenthsOfPercent(value); break;
            case EquipmentEnum.AtkAdd: FixATK.AddBaseUp(value); break;
            case EquipmentEnum.Defense: FixDef.AddBaseUp(value); break;
            case EquipmentEnum.AtkAddPlus: AtkAddPlus.AddTenthsOfPercent(value); break;
            case EquipmentEnum.DefensePer: DefensePer.AddTenthsOfPercent(value); break;
            case EquipmentEnum.DodgePer: DodgePer.AddBaseUp(value); break;
            case EquipmentEnum.CritPer: CritPer.AddBaseUp(value); break;
            case EquipmentEnum.CritPlus: CritPlus.AddTenthsOfPercent(value); break;
            case EquipmentEnum.EnemyEnerjyPlus: EnemyEnerjyPlus.AddTenthsOfPercent(value); break;
            case EquipmentEnum.BossEnerjyPlus: BossEnerjyPlus.AddTenthsOfPercent(value); break;
            case EquipmentEnum.GoldAddPlus: GoldAddPlus.AddBaseUp(value); break;
            case EquipmentEnum.ImpactPlus: ImpactPlus.AddBaseUp(value); break;
            case EquipmentEnum.ATKSpeedPlus: (ATKSpeedPlus ??= new CharacterPercentageAttribute(100, OnePercent)).AddTenthsOfPercent(value); break;
        }
    }

    public virtual Vector3 GetPos() => !IsDie() && GetShipView() is { } view && view.IsAlive() ? view.GetPos() : DiePos;

    public float GetTemp_float(string text) => (attributeTemp ??= new AttributeTemp()).GetTemp_float(text, this);

    public int GetTemp_int(string text) => (attributeTemp ??= new AttributeTemp()).GetTemp_int(text, this);

    public void ClearAttributeTemp() => attributeTemp?.Clear();

    /// <summary>Called when the ship leaves the battle: nothing that happens to the ship is reported any more.</summary>
    public virtual void Clear()
    {
        shipAlive = ShipAliveEnum.Dead;
        OnHPChangeListener = null;
        OnHPPrecentChangeListener = null;
        OnATKSpeedChangeListener = null;
        HP.SetEvent(null, null, null);
        ATKSpeedPlus?.SetEvent(null);
    }

    /// <summary>Returns the mission of the present stage. If the table lacks it, writes a log line and returns null.</summary>
    protected static Mission? GetCurrentMission() => MissionDictionary.GetParam(StageConstData.C_Stage?.id ?? 0);

    /// <summary>Returns the share of health and attack that the mission leaves to the player's ship and to the enemies, out of 10000.</summary>
    protected static long GetMissionStrengthRate(Mission? mission) => Math.Clamp(FullRate - (mission?.LimitRate ?? 0), 1, FullRate);

    private static float GetStageCoefficient(string key) => StageConstData.GetStageData(key) is > 0 and var thousandths ? thousandths / 1000f : 1;
}
