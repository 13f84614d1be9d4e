namespace Proj_pavik;

/// <summary>A bullet that sets off blasts at regular intervals, and where it hits a ship if parameter 4 is 1. Each blast uses up a hit.</summary>
public sealed class VlyBullet_Range : VlyBullet
{
    /// <summary>The path of the effect that is shown with each blast, below "Effect/"; empty for none.</summary>
    public string TriggerEffect = "";

    public RangeType rangeType;

    /// <summary>The size of the box in which a blast hits.</summary>
    public Vector2 BoxRange;

    /// <summary>The middle of the blast, relative to the bullet.</summary>
    public Vector2 offset;

    private BulletCallBack? hitTracker;
    private string effectPath = "";
    private float radius = 10;
    private IntervalTimer blastTimer;
    private bool explodesOnHit = true;

    public enum RangeType
    {
        Circle = 0,
        Box = 1,
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (TriggerEffect.Length > 0)
            effectPath = "Effect/" + TriggerEffect;
    }

    protected override void OnShot()
    {
        base.OnShot();
        radius = bulletInfo.GetParam(0);
        blastTimer = new IntervalTimer { Seconds = bulletInfo.GetParam(3) };
        explodesOnHit = bulletInfo.GetParam(4) == 1;
    }

    protected override void UpdateMove(float elapsed)
    {
        Accelerate(elapsed);
        if (blastTimer.Tick(elapsed))
        {
            RangeDamage();
            if (TriggerTime < 2)
            {
                End();
                return;
            }

            TriggerTime--;
        }

        Position += Direction * (m_speed * elapsed);
        ApplyToTransform();
    }

    protected override void OnTriggerEnter(Collider2D other)
    {
        if (!CheckDamage(other))
            return;
        if (explodesOnHit)
            RangeDamage();
        TriggerOnce(other);
    }

    private void RangeDamage()
    {
        var middle = Position + Vector3.Transform(new Vector3(offset, 0), Rotations.AboutZ(Heading));
        if (effectPath.Length > 0)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(effectPath, middle, new Vector3(Transform.LocalScale.X), null);
        hitTracker ??= new BulletCallBack(bulletInfo);
        var mask = BattleHelper.GetTargetLayerMask(bulletInfo.IsPlayer());
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var count = rangeType == RangeType.Box
            ? Contacts.OverlapBox(middle.AsVector2(), BoxRange, Heading, found.array, mask)
            : Contacts.OverlapCircle(middle.AsVector2(), radius, found.array, mask);
        hitTracker.HitAllShips(found.array.AsSpan(0, count));
        found.Release();
    }
}
