namespace Proj_pavik;

/// <summary>A weapon with a huge blade, which grows, sweeps and hits everything in front of the ship.</summary>
public sealed class VlySlayShot : VlyBaseShot
{
    /// <summary>How fast the blade turns, over the seconds of its sweep. The sweep ends with the last key of the curve.</summary>
    public Curve RotSpeed = new();

    /// <summary>The blade. If it has animation clips, they move it.</summary>
    public SceneObject? SlayObj;

    /// <summary>The effect that is shown on each ship that the blade hits.</summary>
    public SceneObject? AttackEffect;

    public float Speed = 1;

    /// <summary>When the blade hits, as a share of the time until the sweep ends.</summary>
    public float hitMoment = 0.7f;

    private readonly List<Collider2D> targets = [];
    private ClipPlayer? clipPlayer;
    private BulletCallBack? damageRegistry;
    private State state = State.Idle;
    private int hitLayerMask = GlobalConst.EnemyLayerLayerMask;
    private float slashWidth;
    private float slashLength;
    private float growTime;
    private float startAngle;
    private float endAngle;
    private int hitCount;
    private float animSpeed = 1;
    private float playTime;
    private float sweepAngle;
    private bool hasHit;

    private enum State
    {
        Idle,
        Growing,
        Sweeping,
    }

    internal override string? ConfigurationError => RotSpeed.Keys.Length > 0 ? null : "its blade has no RotSpeed";

    private float SweepEndTime => RotSpeed.EndTime / animSpeed;

    /// <param name="mask">The layers of the ships that the blade hits.</param>
    /// <param name="param">The width and length of the blade, the seconds in which it grows, its first and last angle, and how often it hits.</param>
    public void InitShot(int mask, float[] param)
    {
        End();
        hitLayerMask = mask;
        slashWidth = param[0];
        slashLength = param[1];
        growTime = param[2];
        startAngle = param[3];
        endAngle = param[4];
        hitCount = Math.Clamp((int)param[5], 0, MaxBullets);
        animSpeed = Speed;
        clipPlayer = GetComponentInChildren<ClipPlayer>(includeInactive: true);
    }

    public override void Shot()
    {
        if (state == State.Idle)
            state = State.Growing;
        playTime = 0;
        hasHit = false;
        sweepAngle = startAngle;
        SlayObj?.SetActive(true);
        UpdateBladeTransform(0);
        foreach (var clip in clipPlayer?.States ?? [])
            clip.Speed = animSpeed;
    }

    public override void UpdateShotSpeed(float factor) => animSpeed = Speed * factor;

    public override void ReSetShot()
    {
        End();
        base.ReSetShot();
    }

    protected override void OnFrame()
    {
        if (state == State.Idle)
            return;
        if (shotCtrl?.CanContinueShot != true)
        {
            End();
            return;
        }

        if (state == State.Growing)
        {
            if (playTime < growTime)
                playTime += Time.Delta;
            UpdateBladeTransform(growTime > 0 ? MathF.Min(playTime / growTime, 1) : 1);
            if (playTime < growTime)
                return;
            state = State.Sweeping;
            FiredShot();
        }

        UpdateSweep();
    }

    private void UpdateSweep()
    {
        if (playTime >= SweepEndTime)
        {
            End();
            return;
        }

        playTime += Time.Delta;
        // The blade turns faster and faster, so this frame uses the speed that the blade has in the middle of the frame.
        var swept = playTime - growTime - Time.Delta / 2;
        sweepAngle += RotSpeed.Evaluate(swept) * swept * swept * 0.5f * (Time.Delta / VlyTimer.ONE_FRAME_TIME);
        UpdateBladeTransform(1);
        if (hasHit || playTime < SweepEndTime * hitMoment)
            return;
        hasHit = true;
        CollectTargets();
        for (var i = 0; i < hitCount; i++)
            HitTargets();
    }

    private void UpdateBladeTransform(float grown)
    {
        if (SlayObj is null)
            return;
        SlayObj.Transform.LocalScale = clipPlayer is null ? new Vector3(slashWidth, slashLength * grown, slashWidth) : new Vector3(slashWidth);
        SlayObj.Transform.Rotation = clipPlayer is null ? Rotations.AboutZ(sweepAngle) : Quaternion.Identity;
    }

    private void End()
    {
        state = State.Idle;
        SlayObj?.SetActive(false);
    }

    // Finds the ships in a sector that always points straight up, wherever the blade is.
    private void CollectTargets()
    {
        targets.Clear();
        var from = Transform.Position.AsVector2();
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var count = Contacts.OverlapCircle((SlayObj?.Transform ?? Transform).Position.AsVector2(), slashLength, found.array, hitLayerMask);
        foreach (ref readonly var hit in found.array.AsSpan(0, count))
        {
            var way = hit.Collider.Transform.Position.AsVector2() - from;
            if (MathF.Abs(float.RadiansToDegrees(MathF.Atan2(way.X, way.Y))) <= MathF.Abs(startAngle - endAngle) / 2)
                targets.Add(hit.Collider);
        }

        found.Release();
    }

    private void HitTargets()
    {
        if (m_BulletInfo is null)
            return;
        if (damageRegistry?.bulletInfo != m_BulletInfo)
            damageRegistry = new BulletCallBack(m_BulletInfo);
        damageRegistry.Clear();
        foreach (var target in targets)
        {
            if (!target.IsAlive() || damageRegistry.CheckInList(target))
                continue;
            target.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(damageRegistry);
            if (AttackEffect is not null)
                NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(AttackEffect, target.Transform.Position, null);
        }
    }
}
