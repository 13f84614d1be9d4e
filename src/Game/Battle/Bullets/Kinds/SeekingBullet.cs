namespace Proj_pavik;

/// <summary>The base of missiles. They steer towards a target, and fly on to another one after each hit.</summary>
public abstract class SeekingBullet : VlyBullet
{
    // When a missile needs no more than so many seconds to finish its turn, its speed decides how sharply it turns: a faster missile turns more sharply.
    private const float ShortTurn = 0.1f;

    /// <summary>How many seconds the missile steers at its turning speed. For the same time after that, it turns more and more sharply, until it points straight at its target.</summary>
    public float SearchMaxTime = 1;

    /// <summary>How many seconds a missile may need to fly 1 unit. A missile that is at least this fast stops steering as soon as it points straight at its target.</summary>
    public float ApproachTime = 1;

    private Collider2D? lastStruck;
    private float searchRadius = 50;
    private float homingTime;
    private bool hasArrived;

    /// <summary>The target. If this is null, the missile flies straight on.</summary>
    public Transform? targetTrans { get; protected set; }

    public override void SetActive(bool isShown)
    {
        base.SetActive(isShown);
        lastStruck = null;
        targetTrans = null;
    }

    protected override void OnShot()
    {
        base.OnShot();
        if (TriggerTime > 1)
            searchRadius = bulletInfo.GetParam(0);
        Turn(m_angle);
        homingTime = 0;
        hasArrived = false;
    }

    /// <summary>Turns to the target, and flies on.</summary>
    protected void Seek(float elapsed)
    {
        if (!hasArrived && VlyUtil.IsInPlay(targetTrans))
        {
            Steer(targetTrans.Position, elapsed);
        }
        else
        {
            targetTrans = null;
            hasArrived = false;
        }

        Fly(elapsed);
    }

    protected void Fly(float elapsed)
    {
        Position += Direction * (m_speed * elapsed);
        Settle();
    }

    protected override void TriggerOnce(Collider2D collider)
    {
        if (TriggerTime > 1)
        {
            TriggerTime--;
            bulletInfo.TriggerOnce();
            targetTrans = FindNextTarget(collider);
            if (targetTrans is not null)
                return;
        }

        End();
    }

    private static bool IsSameShip(Collider2D one, Collider2D? other) => one == other || one.Body is { } body && body == other?.Body;

    private void Steer(Vector3 target, float elapsed)
    {
        homingTime += elapsed;
        var way = WayTo(target);
        var turnTime = MathF.Abs(way / m_accelTurn);
        if (turnTime == 0 && m_speed * ApproachTime >= 1)
            hasArrived = true;
        if (way != 0)
            Turn(Heading + way * Math.Clamp(ShareOfTurn(turnTime, elapsed), 0, 1));
    }

    // Returns how much of the remaining turn the missile makes in this frame; 1 or more for all of it.
    private float ShareOfTurn(float turnTime, float elapsed)
    {
        if (turnTime <= ShortTurn)
            return m_speed * elapsed;
        if (homingTime > SearchMaxTime && homingTime <= 2 * SearchMaxTime)
            return (homingTime - SearchMaxTime) / SearchMaxTime;
        return elapsed / turnTime;
    }

    // Finds the next target after a hit. The missile only flies back to the ship that it hit before this one if no other ship is in reach.
    private Transform? FindNextTarget(Collider2D struck)
    {
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var mask = BattleHelper.GetBulletDamageLayerMask(m_collider2ds.Length > 0 ? m_collider2ds[0].SceneObject.Layer : SceneObject.Layer);
        var count = Contacts.OverlapCircle(Position.AsVector2(), searchRadius, found.array, mask);
        Transform? next = null;
        foreach (ref readonly var hit in found.array.AsSpan(0, count))
        {
            if (IsSameShip(hit.Collider, struck))
                continue;
            next = hit.Collider.Transform;
            if (IsSameShip(hit.Collider, lastStruck))
                continue;
            lastStruck = struck;
            break;
        }

        found.Release();
        return next;
    }
}
