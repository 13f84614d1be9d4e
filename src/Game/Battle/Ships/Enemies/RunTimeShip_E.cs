using System.Collections;

namespace Proj_pavik;

/// <summary>The state of an enemy in battle, such as its health and its buffs. A <see cref="ShipView_Enemy"/> shows it.</summary>
public sealed class RunTimeShip_E : EnemyShipData
{
    // When a skill kills the enemy at once, an effect is shown for so many seconds before the ship disappears.
    private const float InstantKillDelaySeconds = 0.33f;

    private readonly float invincibleEndTime;

    /// <inheritdoc/>
    public RunTimeShip_E(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied)
        : base(row, view, onDied)
    {
        invincibleEndTime = Time.ScaledSeconds + row.InvincibleTime;
        isBoss = row.IsBoss == 1;
        if (StageConstData.Rules.HasExpiringEnemyBuffs)
            UpdateManager.AddHandle(ShipUpdate);
    }

    public bool isBoss { get; }

    public override void DestroyAllWeapon() => GetShipView().DestroyAllWeapon();

    public override void BeAttack(BulletAttackInfo hit)
    {
        if (Time.ScaledSeconds <= invincibleEndTime)
            return;
        var isCrit = CalCrit(hit.CritPer);
        var damage = GetDamage(hit, isCrit, isBoss);
        if (isCrit)
            GetShipView().BeCritical(damage);
        HP.UpdateValueCur(-damage);
        if (hit.EffectID > 0 && HighActionDictionary.QueryObject(hit.EffectID) && HighActionDictionary.GetParam(hit.EffectID) is { } effect)
            RunBuffActions(this, effect, effect.BaseActions);
        NotifyPlayerOfHitAndKill(isCrit);
    }

    public override void OnHPZero()
    {
        if (!NotifyHPZeroAndTryBeginDying())
            return;
        GetShipView().DoDeathAttack();
        End(isKill: true, isSeen: true);
    }

    public override void OnKillSelf()
    {
        if (NotifyHPZeroAndTryBeginDying())
            End(isKill: false, isSeen: false);
    }

    /// <summary>Removes the enemy without effects, drops or score, whatever its state.</summary>
    public void ForceClear() => End(isKill: false, isSeen: false);

    /// <summary>Lets a skill kill the enemy at once: with effects, but without drops or score.</summary>
    public void OnSecKillSelf()
    {
        if (shipAlive != ShipAliveEnum.Alive)
            return;
        shipAlive = ShipAliveEnum.Dieing;
        GetShipView().OnSecKillSelf();
        StageSingleControl.Instance.StartRoutine(KillAfterDelay());
    }

    public override void Clear()
    {
        UpdateManager.RemoveHandle(ShipUpdate);
        base.Clear();
    }

    private void ShipUpdate() => UpdateFixTimeBuff(Time.Delta);

    private bool NotifyHPZeroAndTryBeginDying()
    {
        TriggerListener(EventEnum.OnHPZero, this);
        if (shipAlive != ShipAliveEnum.Alive)
            return false;
        shipAlive = ShipAliveEnum.Dieing;
        return true;
    }

    private IEnumerator KillAfterDelay()
    {
        yield return Wait.Seconds(InstantKillDelaySeconds);
        if (IsEnding)
            yield break;
        LoseHP(HP.GetValueMax());
        End(isKill: false, isSeen: true);
    }
}
