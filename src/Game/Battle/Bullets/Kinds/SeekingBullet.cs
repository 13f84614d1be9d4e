namespace Proj_pavik;

/// <summary>The base of missiles. They steer towards a target, and fly on to another one after each hit.</summary>
public abstract class SeekingBullet : VlyBullet
{
    // When a missile needs no more than so many seconds to finish its turn, its speed decides how sharply it turns: a faster missile turns more sharply.
    private const float ShortTurnSeconds = 0.1f;

    /// <summary>How many seconds the missile steers at its turning speed. For as long again, it then turns more and more sharply to its target.</summary>
    public float SearchMaxTime = 1;

    /// <summary>A missile that flies 1 unit in this many seconds or fewer stops steering as soon as it points straight at its target.</summary>
    public float ApproachTime = 1;

    private Collider2D? lastHitCollider;
    private float searchRadius = 50;
    private float homingSeconds;
    private bool isAimedAtTarget;

    /// <summary>The target. If this is null, the missile flies straight on.</summary>
    public Transform? targetTrans { get; protected set; }

    public override void SetActive(bool isShown)
    {
        base.SetActive(isShown);
        lastHitCollider = null;
        targetTrans = null;
    }

    protected override void OnShot()
    {
        base.OnShot();
        if (TriggerTime > 1)
            searchRadius = bulletInfo.GetParam(0);
        SetHeading(m_angle);
        homingSeconds = 0;
        isAimedAtTarget = false;
    }

    /// <summary>Turns to the target, and flies on.</summary>
    protected void FlyToTarget(float elapsed)
    {
        if (!isAimedAtTarget && VlyUtil.IsTargetable(targetTrans))
        {
            Steer(targetTrans.Position, elapsed);
        }
        else
        {
            targetTrans = null;
            isAimedAtTarget = false;
        }

        FlyStraight(elapsed);
    }

    protected void FlyStraight(float elapsed)
    {
        Position += Direction * (m_speed * elapsed);
        ApplyToTransform();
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
        homingSeconds += elapsed;
        var angle = GetTurnAngleTo(target);
        var turnTime = MathF.Abs(angle / m_accelTurn);
        if (turnTime == 0 && m_speed * ApproachTime >= 1)
            isAimedAtTarget = true;
        if (angle != 0)
            SetHeading(Heading + angle * Math.Clamp(GetTurnFraction(turnTime, elapsed), 0, 1));
    }

    // Returns how much of the remaining turn the missile makes in this frame; 1 or more for all of it.
    private float GetTurnFraction(float turnTime, float elapsed)
    {
        if (turnTime <= ShortTurnSeconds)
            return m_speed * elapsed;
        if (homingSeconds > SearchMaxTime && homingSeconds <= 2 * SearchMaxTime)
            return (homingSeconds - SearchMaxTime) / SearchMaxTime;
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
            if (IsSameShip(hit.Collider, lastHitCollider))
                continue;
            lastHitCollider = struck;
            break;
        }

        found.Release();
        return next;
    }
}
