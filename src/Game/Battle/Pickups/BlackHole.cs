/*
 * Each frame counts down the remaining duration, pulls in the enemies within the pull radius and,
 * once per hit interval, triggers the effect on colliders within the hit radius. The set
 * heldEnemies carries over from frame to frame the enemies whose moving and shooting are switched
 * off, so that those who leave the circle, or are still held when the hole is destroyed, get them
 * switched on again. InitBlackHole has to run before the first frame, because a duration of 0 ends
 * the hole at once.
 */
namespace Proj_pavik;

/// <summary>Pulls in the enemies around it, so that they can neither fly nor shoot, and hits them again and again.</summary>
public sealed class BlackHole : Component
{
    private readonly HashSet<ShipView_Enemy> heldEnemies = [];
    private readonly HashSet<ShipView_Enemy> nearbyEnemies = [];
    private int pullRadius;
    private int hitRadius;
    private float pullSpeed;
    private float duration;
    private int effectId;
    private float hitInterval;
    private float hitTimer;

    /// <param name="effectId">The high action that runs on enemies with each hit; with 0, no enemy is hit.</param>
    public void InitBlackHole(int pullRadius, int hitRadius, float pullSpeed, float duration, float effectScale, int effectId, float hitInterval)
    {
        this.pullRadius = pullRadius;
        this.hitRadius = hitRadius;
        this.pullSpeed = pullSpeed;
        this.duration = duration;
        this.effectId = effectId;
        this.hitInterval = hitInterval;
        NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async("Effect/Scene/PaVik_eff_Hole", Vector3.Zero, new Vector3(effectScale), Transform);
    }

    protected override void OnFrame()
    {
        duration -= Time.Delta;
        if (duration <= 0)
        {
            // The effect is a child of this object, so it has to go back to its pool first, or it
            // would be destroyed along with the hole.
            foreach (var effect in SceneObject.GetComponentsInChildren<EffectPoolObject>(includeInactive: true))
                effect.Release();
            SceneObject.Destroy();
            return;
        }

        Pull();
        hitTimer += Time.Delta;
        if (effectId <= 0 || hitTimer <= hitInterval)
            return;
        // Keeps the excess, so that the rate stays even: with an interval of 0.5, a timer of 0.52
        // goes on from 0.02.
        hitTimer -= hitInterval;
        Strike();
    }

    protected override void OnDestroyed()
    {
        foreach (var enemy in heldEnemies)
            ReleaseEnemy(enemy);
    }

    private static void ReleaseEnemy(ShipView_Enemy enemy)
    {
        if (enemy.IsAlive() && !enemy.GetPoolState())
            enemy.SwitchMoveAndShot(true);
    }

    private void Pull()
    {
        nearbyEnemies.Clear();
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        foreach (var hit in FindEnemyHits(pullRadius, found))
            if (hit.Collider.GetComponentInParent<ShipView_Enemy>() is { } enemy)
                nearbyEnemies.Add(enemy);
        found.Release();

        foreach (var enemy in nearbyEnemies)
        {
            heldEnemies.Add(enemy);
            enemy.SwitchMoveAndShot(false);
            enemy.m_moveEnemy?.EnemyMoveToTargetPoint(Transform.Position, pullSpeed);
        }

        // Bosses are not pulled in, so they can fly out of the hole again. From then on, they may shoot again.
        foreach (var enemy in heldEnemies)
            if (!nearbyEnemies.Contains(enemy))
                ReleaseEnemy(enemy);
        // Has to come after the loop above, which finds those who have left by comparing with the
        // previous frame.
        heldEnemies.IntersectWith(nearbyEnemies);
    }

    private void Strike()
    {
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        foreach (var hit in FindEnemyHits(hitRadius, found))
            hit.Collider.GetComponent<BulletTriggerAgency>()?.TriggerEffect(effectId);
        found.Release();
    }

    /// <summary>
    /// The result is a view into the pooled array, so callers release that array only after their
    /// loop.
    /// </summary>
    private ReadOnlySpan<ContactHit> FindEnemyHits(float radius, RaycastHit2DArray found)
    {
        var place = Transform.Position;
        return found.array.AsSpan(0, Contacts.OverlapCircle(new Vector2(place.X, place.Y), radius, found.array, GlobalConst.EnemyLayerLayerMask));
    }
}
