namespace Proj_pavik;

/// <summary>The base of the state of all enemies and obstacles in battle. It makes sure that their end is reported only once.</summary>
public abstract class EnemyShipData : RunTimeShipData
{
    private readonly ShipView_Enemy shipView;
    private OnHeroZeroEvent? dieCallback;
    private bool isKillReported;

    /// <param name="onDied">Called once when the ship ends. Its last argument says whether a hit has killed the ship.</param>
    protected EnemyShipData(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied)
    {
        shipView = view;
        dieCallback = onDied;
        InitAttribute(row);
        InitBuff();
        OnHPChange(0);
    }

    protected bool IsEnding { get; private set; }

    public override ShipView_Enemy GetShipView() => shipView;

    public override BulletAttackInfo GetBulletAttackInfo() => new(this, GetAttackValue());

    public override void OnKillSelf() => End(isKill: false, isSeen: false);

    public override void Clear()
    {
        dieCallback = null;
        base.Clear();
    }

    /// <summary>Calculates the damage that a hit does to this enemy.</summary>
    protected int GetDamage(in BulletAttackInfo hit, bool isCrit, bool isBoss)
        => GetDamage(hit.ATK, isCrit, isBoss, hit.ATKPerPlus, hit.EnemyPlus, hit.BossPlus, hit.FixPlus, hit.CritPlus, DefensePer.GetValueMax(), fixDef: 0);

    // The callbacks below may call this method again, so IsEnding lets it run only once.
    protected void End(bool isKill, bool isSeen)
    {
        if (IsEnding)
            return;
        IsEnding = true;
        shipAlive = ShipAliveEnum.Dieing;
        dieCallback?.Invoke(this, isKill);
        DiePos = shipView.GetPos();
        shipView.ShipDestroy(isSeen);
        Clear();
        shipAlive = ShipAliveEnum.Dead;
    }

    // Every hit on an enemy counts as the player's, whichever ship dealt it. A kill is reported only once.
    protected void NotifyPlayerOfHitAndKill(bool isCrit)
    {
        if (StageDataManager.RuntimePlayer is not { } player)
            return;
        player.TriggerListener(EventEnum.Attack, this);
        if (isCrit)
            player.TriggerListener(EventEnum.Crited, this);
        if (isKillReported || HP.GetValueCur() > 0)
            return;
        isKillReported = true;
        player.TriggerListener(EventEnum.Kill, this);
    }

    private void InitAttribute(EnemyConfig row)
    {
        ShipID = row.id;
        ImpactAttack = row.ImpactAttack;
        InitEnemyHPAndATK(row);
        HP.SetEvent(OnHPChange, null, OnHPZero);
    }
}
