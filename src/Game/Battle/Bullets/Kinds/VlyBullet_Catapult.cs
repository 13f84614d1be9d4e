/*
 * Flies like a normal bullet until its first hit, then in straight legs at the speed it was fired
 * with. Each hit that doesn't end the bullet uses up one from TriggerTime and turns it at once
 * towards another enemy in range.
 */
namespace Proj_pavik;

/// <summary>A bullet that bounces from one enemy to the next.</summary>
public sealed class VlyBullet_Catapult : VlyBullet
{
    private float searchRange = 100;
    private float startSpeed;
    private bool hasBounced;

    protected override void OnShot()
    {
        base.OnShot();
        if (TriggerTime > 1)
            searchRange = bulletInfo.GetParam(0);
        SetHeading(m_angle);
        startSpeed = m_speed;
        hasBounced = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        if (!hasBounced)
        {
            NormalUpdateMove(elapsed);
            return;
        }

        Position += Direction * (startSpeed * elapsed);
        ApplyToTransform();
    }

    protected override void TriggerOnce(Collider2D collider)
    {
        hasBounced = true;
        if (TriggerTime < 2)
        {
            End();
            return;
        }

        TriggerTime--;
        // The body's transform is preferred because it is compared with the enemy's own transform.
        // Without a next enemy, the heading stays.
        if (FindNextTarget(collider.Body?.Transform ?? collider.Transform) is { } next)
            SetHeading(Heading + GetTurnAngleTo(next.Position));
    }

    /// <summary>
    /// Takes the first enemy in range in list order, not the nearest; only the ship just struck is
    /// excluded.
    /// </summary>
    private Transform? FindNextTarget(Transform struck)
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
            if (enemy.Transform != struck && Vector3.DistanceSquared(enemy.Transform.Position, struck.Position) <= searchRange * searchRange)
                return enemy.Transform;
        return null;
    }
}
