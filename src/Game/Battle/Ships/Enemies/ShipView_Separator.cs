using System.Collections;

namespace Proj_pavik;

/// <summary>A boss that fights in phases.</summary>
public sealed class ShipView_Separator : ShipView_Enemy
{
    private const int FullHealthPercent = 100;

    private BossControl? bossControl;

    /// <inheritdoc/>
    /// <remarks>The boss gets its weapons and movements when its first phase begins.</remarks>
    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        InitEnemyShip(row, place, onDied);
        AddListener();
        ShowBossBarIfBoss();
        var team = place.Transform.Parent?.GetComponent<EnemyTeamControl>();
        bossControl = new BossControl(row.id, InitAllWeapon, team is null ? null : team.ReSetMoveAction);
        StartRoutine(BindBossHealth(bossControl));
    }

    public override void ShipDestroy(bool killed)
    {
        StopAllRoutines();
        bossControl?.Clear();
        bossControl = null;
        bvc?.SwitchStateCollider(-1);
        base.ShipDestroy(killed);
    }

    protected override void AddListener()
    {
        MsgDispatcher.AddEventListener(MyGlobalEventType.EA_SwitchStep, OnSwitchStep);
        MsgDispatcher.AddEventListener(MyGlobalEventType.EA_SwitchHPBar, OnSwitchHPBar);
    }

    protected override void RemoveListener()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.EA_SwitchStep, OnSwitchStep);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.EA_SwitchHPBar, OnSwitchHPBar);
    }

    protected override void OnDestroyed() => RemoveListener();

    // Waits a frame, because the team still has to begin its own steps. Then, the steps of the boss's first phase replace them.
    private IEnumerator BindBossHealth(BossControl phases)
    {
        yield return null;
        runTimeShip?.AddOnHPPrecentChangeListener(phases.OnHealthChange);
        phases.OnHealthChange(FullHealthPercent);
    }

    private void OnSwitchStep(object?[]? args)
    {
        var enemy = args.Read<int>(1, MyGlobalEventType.EA_SwitchStep);
        if (enemy <= 0 || enemy == m_EnemyConfig?.id)
            bossControl?.SwitchStep(args.Read<int>(0, MyGlobalEventType.EA_SwitchStep));
    }

    private void OnSwitchHPBar(object?[]? args) => HPSetActive(args.Read<bool>(0, MyGlobalEventType.EA_SwitchHPBar));
}
