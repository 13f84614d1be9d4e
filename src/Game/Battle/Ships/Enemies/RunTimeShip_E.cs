using System.Collections;

namespace Proj_pavik;

/// <summary>An enemy in battle.</summary>
public sealed class RunTimeShip_E : RunTimeShipData
{
    private const int RogueMode = 141;

    // How long the effect of an instant kill is seen before the ship goes.
    private const float SecKillDelay = 0.33f;

    private readonly ShipView_Enemy shipView;
    private readonly float invincibleEndTime;
    private OnHeroZeroEvent? dieCallback;
    private bool isSendKill;
    private bool isEnding;

    /// <param name="onDied">Told once, with whether a hit has killed it.</param>
    public RunTimeShip_E(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied)
    {
        (shipView, dieCallback) = (view, onDied);
        invincibleEndTime = Time.Now + row.InvincibleTime;
        isBoss = row.IsBoss == 1;
        InitAttribute(row);
        InitBuff();
        OnHPChange(0);
        if (StageConstData.ModelID != RogueMode)
            UpdateManager.AddHandle(ShipUpdate);
    }

    public bool isBoss { get; }

    public override ShipView_Enemy GetShipView() => shipView;

    public override BulletAttackInfo GetBulletAttackInfo() => new(this, GetAttackValue());

    public override void DestroyAllWeapon() => shipView.DestroyAllWeapon();

    public override void BeAttack(BulletAttackInfo hit)
    {
        if (Time.Now <= invincibleEndTime)
            return;
        var isCrit = CalCrit(hit.CritPer);
        var damage = GetDamage(
            hit.ATK, isCrit, isBoss, hit.ATKPerPlus, hit.EnemyPlus, hit.BossPlus, hit.FixPlus, hit.CritPlus, DefensePer.GetValueMax(), fixDef: 0);
        if (isCrit)
            shipView.BeCritical(damage);
        HP.UpdateValueCur(-damage);
        if (hit.EffectID > 0 && HighActionDictionary.QueryObject(hit.EffectID) && HighActionDictionary.GetParam(hit.EffectID) is { } effect)
            RunBuffActions(this, effect, effect.BaseActions);
        TellPlayer(isCrit);
    }

    public override void OnHPZero()
    {
        if (!BeginToDie())
            return;
        shipView.DoDeathAttack();
        End(isKill: true, isSeen: true);
    }

    public override void OnKillSelf()
    {
        if (BeginToDie())
            End(isKill: false, isSeen: false);
    }

    /// <summary>Ends it without effects, drops or score, whatever its state.</summary>
    public void ForceClear() => End(isKill: false, isSeen: false);

    /// <summary>Ends it at once by a skill: with effects, but without drops or score.</summary>
    public void OnSecKillSelf()
    {
        if (shipAlive != ShipAliveEnum.Alive)
            return;
        shipAlive = ShipAliveEnum.Dieing;
        shipView.OnSecKillSelf();
        StageSingleControl.Instance.StartRoutine(EndSoon());
    }

    public override void Clear()
    {
        UpdateManager.RemoveHandle(ShipUpdate);
        dieCallback = null;
        base.Clear();
    }

    private void InitAttribute(EnemyConfig row)
    {
        ShipID = row.id;
        ImpactAttack = row.ImpactAttack;
        InitEnemyHPAndATK(row);
        HP.SetEvent(OnHPChange, null, OnHPZero);
    }

    private void ShipUpdate() => UpdateFixTimeBuff(Time.Delta);

    private bool BeginToDie()
    {
        TriggerListener(EventEnum.OnHPZero, this);
        if (shipAlive != ShipAliveEnum.Alive)
            return false;
        shipAlive = ShipAliveEnum.Dieing;
        return true;
    }

    // Whatever hears of the end may ask for it again.
    private void End(bool isKill, bool isSeen)
    {
        if (isEnding)
            return;
        isEnding = true;
        shipAlive = ShipAliveEnum.Dieing;
        dieCallback?.Invoke(this, isKill);
        DiePos = shipView.GetPos();
        shipView.ShipDestroy(isSeen);
        Clear();
        shipAlive = ShipAliveEnum.Dead;
    }

    private IEnumerator EndSoon()
    {
        yield return Wait.Seconds(SecKillDelay);
        if (isEnding)
            yield break;
        LoseHP(HP.GetValueMax());
        End(isKill: false, isSeen: true);
    }

    // Every hit on an enemy counts as the player's, and a kill once.
    private void TellPlayer(bool isCrit)
    {
        if (StageDataManager.RuntimePlayer is not { } player)
            return;
        player.TriggerListener(EventEnum.Attack, this);
        if (isCrit)
            player.TriggerListener(EventEnum.Crited, this);
        if (isSendKill || HP.GetValueCur() > 0)
            return;
        isSendKill = true;
        player.TriggerListener(EventEnum.Kill, this);
    }
}
