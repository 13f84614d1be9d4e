namespace Pavik.Engine;

/// <summary>
/// Calculates how an agent must change its velocity so as not to hit an obstacle within a given time.
/// The forbidden velocities form a cone with a round tip.
/// </summary>
internal static class VelocityObstacle
{
    /// <summary>The shortest change that brings a velocity to the border of the forbidden ones; its length is negative if the velocity is allowed.</summary>
    /// <param name="obstacle">The obstacle, relative to the agent's position. For another agent, both ends of the segment are that agent's position.</param>
    /// <param name="reach">How near the agent's middle may come to the obstacle.</param>
    /// <param name="horizon">The time to look ahead.</param>
    /// <param name="step">The time within which two agents that touch already should part.</param>
    public static (Vector2 Direction, float Length) GetMinCorrection(Segment obstacle, float reach, Vector2 velocity, float horizon, float step)
    {
        var nearestNow = obstacle.GetNearestPoint(Vector2.Zero);
        var distance = nearestNow.Length();
        if (distance <= reach)
        {
            var away = distance > 0 ? nearestNow / -distance : GetDirection(velocity);
            return (away, (reach - distance) / step - Vector2.Dot(velocity, away));
        }

        // Divided by the time horizon, the obstacle's shape shows the velocities with which the agent would reach it exactly at that time.
        var nearest = new Segment(obstacle.Start / horizon, obstacle.End / horizon).GetNearestPoint(velocity);
        var radius = reach / horizon;
        var apart = velocity - nearest;
        var gap = apart.Length();
        if (Vector2.Dot(nearest, apart) < -radius * gap)
            return (apart / gap, radius - gap);

        var (left, right) = GetTangents(obstacle.Start, reach);
        var (otherLeft, otherRight) = GetTangents(obstacle.End, reach);
        if (CrossProduct(left, otherLeft) > 0)
            left = otherLeft;
        if (CrossProduct(right, otherRight) < 0)
            right = otherRight;
        var toLeft = new Vector2(-left.Y, left.X);
        var toRight = new Vector2(right.Y, -right.X);
        var (leftSpeed, rightSpeed) = (Vector2.Dot(velocity, toLeft), Vector2.Dot(velocity, toRight));
        return leftSpeed > rightSpeed ? (toLeft, -leftSpeed) : (toRight, -rightSpeed);
    }

    private static Vector2 GetDirection(Vector2 velocity) => velocity == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(velocity);

    /// <summary>The directions that just pass a circle on its left and on its right.</summary>
    private static (Vector2 Left, Vector2 Right) GetTangents(Vector2 center, float radius)
    {
        var distanceSquared = center.LengthSquared();
        var length = MathF.Sqrt(distanceSquared - radius * radius);
        var along = center * (length / distanceSquared);
        var across = new Vector2(-center.Y, center.X) * (radius / distanceSquared);
        return (along + across, along - across);
    }

    private static float CrossProduct(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;
}
