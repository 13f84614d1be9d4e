namespace Proj_pavik;

/// <summary>An enemy that helps other enemies: one after another with its beam, or all in its reach at once.</summary>
public sealed class ShipView_E_Buff : ShipView_Enemy
{
    private const int MaxTargets = 99;
    private const float FullHealthPercent = 100;

    /// <summary>The template of the beam between this enemy and the one that it helps.</summary>
    public SceneObject? effectPre;

    /// <summary>The point where the beam begins; if it is null, the beam begins in the middle.</summary>
    public Transform? effectParent;

    public float laserWidth = 1;

    /// <summary>How far away other enemies can be to get help.</summary>
    public float radius;

    /// <summary>Seconds between two uses of the high action.</summary>
    public float interval;

    /// <summary>The high action that this enemy runs on the enemies that it helps.</summary>
    public int buffID;

    /// <summary>Whether the beam only helps enemies that have lost health.</summary>
    public bool IsNeedSwitchEnemyByHPFool;

    /// <summary>Whether this enemy helps all enemies in its reach at once, without a beam.</summary>
    public bool IsMultiple;

    private readonly List<ShipView_Enemy> targets = [];
    private SceneObject? laserObject;
    private LaserRenderCtr? laserCtl;
    private float timer;

    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        base.InitShipView(row, place, onDied);
        targets.Clear();
        timer = 0;
        if (IsMultiple || effectPre is null || laserObject is not null)
            return;
        laserObject = effectPre.Clone(effectParent ?? Transform);
        laserCtl = laserObject.GetComponentInChildren<LaserRenderCtr>(includeInactive: true);
        if (laserCtl is null)
            Utils_Log.LogError("laserCtl = null");
    }

    public override void ShipDestroy(bool killed)
    {
        timer = 0;
        base.ShipDestroy(killed);
    }

    // This also runs while the death animation plays, so a dying enemy still helps others.
    protected override void OnFrame()
    {
        if (timer < interval)
            timer += Time.Delta;
        else
            CastBuff();
        if (IsMultiple)
            return;
        if (targets.Count == 0 || IsTargetLost(targets[0]))
            FindTarget(1);
        if (targets.Count > 0)
            DrawLaser(targets[0]);
        else
            laserCtl?.SceneObject.SetActive(false);
    }

    private static void ApplyBuff(ShipView_Enemy target, HighAction? buff)
    {
        if (target.runTimeShip is not { } ship)
            return;
        BattleActionInterpreter.InterpreterHighAction(ship, buff);
        if (Utils_Log.OpenBattleLog)
            Utils_Log.Log(LogEnum.BattleEnemy, $"{target}  +buff");
    }

    private static bool HasFullHealth(ShipView_Enemy enemy) => enemy.runTimeShip?.GetHPPer() >= FullHealthPercent;

    private void CastBuff()
    {
        timer = 0;
        if (IsMultiple)
            FindTarget(MaxTargets);
        if (targets.Count == 0)
            return;
        var buff = HighActionDictionary.GetParam(buffID);
        foreach (var target in targets)
            ApplyBuff(target, buff);
    }

    private void FindTarget(int count)
    {
        targets.Clear();
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            if (enemy == this || !IsInRange(enemy) || !IsMultiple && IsNeedSwitchEnemyByHPFool && HasFullHealth(enemy))
                continue;
            targets.Add(enemy);
            if (targets.Count == count)
                return;
        }
    }

    private bool IsTargetLost(ShipView_Enemy target)
        => target.runTimeShip is null || !IsInRange(target) || IsNeedSwitchEnemyByHPFool && HasFullHealth(target);

    private bool IsInRange(ShipView_Enemy enemy) => Vector3.Distance(GetPos(), enemy.GetPos()) <= radius;

    private void DrawLaser(ShipView_Enemy target)
    {
        if (laserCtl is null)
            return;
        var (from, to) = (GetPos(), target.GetPos());
        laserCtl.SceneObject.SetActive(true);
        laserCtl.Transform.Rotation = Rotations.AboutZ(VlyUtil.GetAngle(from, to, VlyUtil.AXIS.X_AND_Y));
        laserCtl.SetScale(new Vector3(laserWidth, Vector3.Distance(from, to) / Transform.LocalScale.X, 1));
    }
}
