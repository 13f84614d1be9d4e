using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The visible part of an enemy: its model, its weapons, and its place in the team. Its health and buffs are in <see cref="runTimeShip"/>.</summary>
public class ShipView_Enemy : ShipView
{
    private const string CriticalEffectPath = StrConst.EffectPath + "pavik_eff_baoji";
    private const string DeathShakePreset = "BoomShakePreset";
    private const int AllWeaponsIndex = -1;
    private const int MinMultiExplosionRisk = 5;

    // The higher the player's critical chance, the fewer critical hits show their damage: all of them at 0 percent, a quarter at 100.
    private const int MaxCriticalDamageDisplayChance = 1333;
    private const int MinCriticalDamageDisplayChance = 333;

    // Death sounds use these pitches in turn; otherwise many at once would sound like a rattle.
    private static readonly float[] DeathSoundPitches = [0.89f, 1, 1.12f];

    /// <summary>The size of the effects that show that the enemy is frozen or stunned.</summary>
    public float FreezeScale = 10;

    public bool FreezeUseBig;

    /// <summary>The trigger for the model's animation when the enemy appears.</summary>
    public string startAnimName = "";

    /// <summary>Shows and hides the parts of a boss; null for other enemies.</summary>
    public BossViewControl? bvc;

    private readonly WeaponLoader weaponLoader = new();
    private readonly List<BulletTrigger> bulletTriggers = [];
    private readonly List<MoveEnemy> carriedEnemies = [];
    private int impactAttackValue;

    /// <summary>The enemy's place in its team.</summary>
    public MoveEnemy? m_moveEnemy { get; private set; }

    /// <summary>The enemy's row; null for obstacles.</summary>
    public EnemyConfig? m_EnemyConfig { get; private set; }

    /// <summary>The state of the enemy; null once the enemy is gone.</summary>
    public RunTimeShipData? runTimeShip { get; private set; }

    /// <summary>Whether the death of this enemy counts as a kill of the battle.</summary>
    public bool NeedSendKill { get; set; }

    private static BossHPUI? BossHealthBar => FerroxEntry.GetModule<UIModule>().GetUI<BossHPUI>() is { isInstance: true } shown ? shown : null;

    private float BaseSize => ShipComponentRef?.ShipBaseSize ?? 1;

    /// <summary>Lets this view show a new enemy, and builds the weapons of its row.</summary>
    public virtual void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        InitEnemyShip(row, place, onDied);
        InitAllWeapon(row.WeaponInfos);
        AddListener();
        ShowBossBarIfBoss();
        ShipComponentRef?.SetTrigger(startAnimName);
    }

    public void ResetMoveEnemy(MoveEnemy? place) => m_moveEnemy = place;

    /// <summary>Replaces the weapons, and removes the bullets of the old ones; with null, the enemy has no weapons.</summary>
    public void InitAllWeapon(WeaponInfo[]? infos)
    {
        if (runTimeShip is null)
            return;
        DestroyAllWeapon();
        if (infos is null or [])
            return;
        try
        {
            weaponLoader.Init(infos, Transform, runTimeShip, releaseBullets: true, onReady: null);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The weapons of enemy {runTimeShip.ShipID} could not be made, so it fights without them");
        }
    }

    public virtual void DestroyAllWeapon() => weaponLoader.DestroyAllWeapon();

    /// <param name="weapon">The index of the weapon among the enemy's weapons; -1 for all.</param>
    public void SwitchShot(bool on, int weapon)
    {
        if (on)
            weaponLoader.Fire(weapon);
        else
            weaponLoader.Stop(weapon);
    }

    public void SwitchMoveAndShot(bool on)
    {
        SwitchShot(on, AllWeaponsIndex);
        m_moveEnemy?.SetMoveActive(on);
    }

    public void Freeze(float seconds)
        => Stun(seconds, FreezeUseBig ? StrConst.EffectPath + "PaVik_eff_pavik05_bingkuai_da" : StrConst.EffectPath + "PaVik_eff_pavik05_bingkuai_xiao");

    /// <summary>Stuns the enemy with electricity.</summary>
    public void Gandian(float seconds) => Stun(seconds, StrConst.EffectPath + "PaVik_eff_buff_gandian");

    /// <summary>Called when the enemy is no longer frozen: lets all weapons shoot again.</summary>
    public void RelieveFreeze() => weaponLoader.Fire(AllWeaponsIndex);

    public void RecoverHp(float percent)
    {
        if (runTimeShip is { } ship)
            ship.AddHP((int)(ship.HP.GetValueMax() * percent * 0.01f));
    }

    public override void AutoDestroy() => runTimeShip?.OnKillSelf();

    public override void BeHit(int damage)
    {
        if (runTimeShip is { } ship && impactAttackValue > 0 && ship.CheckCollideAttack())
            ship.BeAttack(new BulletAttackInfo(ship, damage));
    }

    public void BeCritical(int damage)
    {
        if (StageDataManager.RuntimePlayer is not { } player || !AssetLoader.Instance.PrefabDic.TryGetValue(CriticalEffectPath, out var template))
            return;
        var shown = Math.Max(MinCriticalDamageDisplayChance, MaxCriticalDamageDisplayChance - player.CritPer.GetValueMax());
        if (Randomness.Shared.Range(0, MaxCriticalDamageDisplayChance) < shown)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, GetPos(), null)?.GetComponentInChildren<CricEffect>()?.SetNum(damage);
    }

    public void DoDeathAttack()
    {
        if (m_EnemyConfig is not { DeathAttack: { } actions })
            return;
        foreach (var action in actions)
            BattleActionInterpreter.InterpreterHighAction(runTimeShip, HighActionDictionary.GetParam(action));
    }

    /// <summary>Shows that a skill is about to kill the enemy at once.</summary>
    public void OnSecKillSelf() => AddEffect(StrConst.EffectPath + "pavik_eff_ts_miaosha", Vector3.Zero, new Vector3(0.85f * BaseSize));

    public override void ShipDestroy(bool killed)
    {
        if (runTimeShip is not { } ship || m_EnemyConfig is not { } row)
            return;
        BossHealthBar?.RemoveEnemy(ship);
        Stage_EnemyControl.RemoveEnemyAtAlive(this);
        if (killed && row.DeathAnimation.Length > 0)
            PlayDeathEffect(row);
        weaponLoader.Clear();
        ClearEffect();
        if (killed && row.DeathSounds > 0)
            AutoSound.PlaySound(row.DeathSounds, DeathSoundPitches[StageConstData.KillEnemyCount % DeathSoundPitches.Length]);
        HP_GO?.Destroy();
        HP_GO = null;
        Clear();
        if (killed && row.PlayTime > 0)
        {
            // Detached, because the team may be destroyed while the death animation still plays.
            Transform.SetParent(null);
            NewObjectPoolMgr.Instance.EnemyPool.Release(this, row.PlayTime);
        }
        else
        {
            NewObjectPoolMgr.Instance.EnemyPool.Release(this);
        }

        DestroyFormationSlot();
    }

    public void EA_SwitchShowData(int index) => bvc?.SwitchView(index);

    public void EA_SwitchCollider(int index) => bvc?.SwitchStateCollider(index);

    /// <summary>Returns whether weapons have to aim at one of the enemy's colliders, and not at its middle.</summary>
    public bool CheckCollider2D() => bvc?.CheckCollider2D() == true;

    public SceneObject? RandomCollider() => bvc?.RandomOneCollider2D();

    protected virtual void AddListener() { }

    protected virtual void RemoveListener() { }

    protected override void OnSolidEnter(Collider2D other)
    {
        if (runTimeShip is not { } ship || m_EnemyConfig is not { } row || other.SceneObject.Tag != GlobalConst.PlayerTag)
            return;
        if (impactAttackValue > 0 && StageDataManager.RuntimePlayer?.CheckCollideAttack() == true)
            other.GetComponent<BulletTriggerAgency>()?.TriggerDamage(impactAttackValue);
        if (!ship.CheckCollideAttack())
            return;
        var ramming = 1 + (StageDataManager.RuntimePlayer?.ImpactPlus.GetValueMax() ?? 0);
        ship.BeAttack(new BulletAttackInfo(ship, (int)(ramming * row.ImpactSelfInjury * 0.01f * ship.HP.GetValueMax())));
    }

    private protected void InitEnemyShip(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        m_EnemyConfig = row;
        bvc ??= GetComponentInChildren<BossViewControl>(includeInactive: true);
        var ship = new RunTimeShip_E(row, this, onDied);
        BindSlotAndShip(place, ship);
        InitShipView(ship);
        impactAttackValue = (int)ship.GetImpactAttackValue();
        BindBulletTriggers(ship);
    }

    private protected void BindSlotAndShip(MoveEnemy place, RunTimeShipData ship)
    {
        SceneObject.Tag = GlobalConst.EnemyTag;
        SceneObject.Layer = GlobalConst.EnemyLayer;
        m_moveEnemy = place;
        runTimeShip = ship;
    }

    private protected void ShowBossBarIfBoss()
    {
        if (runTimeShip is not { } ship || m_EnemyConfig is not { IsBoss: 1 } row)
            return;
        HPSetActive(false);
        BossHealthBar?.AddEnemy(ship, row);
    }

    private protected void BindBulletTriggers(RunTimeShipData ship)
    {
        bulletTriggers.Clear();
        SceneObject.GetComponentsInChildren(bulletTriggers, includeInactive: true);
        foreach (var receiver in bulletTriggers)
        {
            receiver.SceneObject.Tag = GlobalConst.EnemyTag;
            receiver.SceneObject.Layer = GlobalConst.EnemyLayer;
            receiver.SetTriggerInfo(ship.BeAttack);
        }
    }

    /// <summary>Forgets the state of the ship, which is gone, and removes the enemies that the ship carries.</summary>
    private protected void Clear()
    {
        runTimeShip = null;
        RemoveListener();

        // Enemies that this ship has summoned onto itself must end with it; otherwise they would be hidden, but still count as alive.
        carriedEnemies.Clear();
        SceneObject.GetComponentsInChildren(carriedEnemies, includeInactive: true);
        foreach (var place in carriedEnemies)
            place.View?.AutoDestroy();
    }

    private protected void DestroyFormationSlot()
    {
        // An enemy of a team has no place any more at this point, because the team has already cleared it.
        if (m_moveEnemy is not { } place)
            return;
        place.ClearEnemyTrans();
        place.SceneObject.Destroy();
    }

    // Freeze returns false for a boss: it flies on, so it also has to go on shooting.
    private void Stun(float seconds, string effect)
    {
        if (m_moveEnemy?.Freeze(seconds) != true)
            return;
        weaponLoader.Stop(AllWeaponsIndex);
        AddEffect(effect, Vector3.Zero, new Vector3(FreezeScale * BaseSize));
    }

    private void PlayDeathEffect(EnemyConfig row)
    {
        var place = GetPos();
        NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(StrConst.EffectPath + row.DeathAnimation, place, new Vector3(row.AnimationScale), null);
        if (row.IsBoss == 1)
            MsgDispatcher.SendMessage(MyGlobalEventType.Camera_ShakeByName, DeathShakePreset);
        if (row.Risk >= MinMultiExplosionRisk)
            Stage_EnemyControl.MultBoom(place, row.AnimationScale);
    }
}
