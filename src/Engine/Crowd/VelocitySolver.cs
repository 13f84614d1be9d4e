namespace Pavik.Engine;

/// <summary>Finds the best velocity that a set of half-planes and a top speed allow: a linear program in the plane.</summary>
internal static class VelocitySolver
{
    private const float Tolerance = 1e-5f;

    /// <summary>Finds the velocity nearest to the preferred one that keeps all limits, or else the one that misses the soft limits by the least.</summary>
    /// <param name="hardCount">The number of hard limits, which come first and are never given up; the others are soft.</param>
    public static Vector2 FindNearestVelocity(ReadOnlySpan<HalfPlane> limits, int hardCount, Vector2 preferred, float maxSpeed)
    {
        var start = preferred.LengthSquared() > maxSpeed * maxSpeed ? Vector2.Normalize(preferred) * maxSpeed : preferred;
        var kept = ApplyLimits(limits, preferred, isDirection: false, maxSpeed, start, out var velocity);
        return kept == limits.Length ? velocity : MinimizeShortfall(limits, hardCount, kept, maxSpeed, velocity);
    }

    /// <summary>Adds the limits one by one, and returns how many of them could be kept.</summary>
    private static int ApplyLimits(ReadOnlySpan<HalfPlane> limits, Vector2 goal, bool isDirection, float maxSpeed, Vector2 start, out Vector2 velocity)
    {
        velocity = start;
        for (var i = 0; i < limits.Length; i++)
            if (limits[i].GetShortfall(velocity) > Tolerance && !OptimizeOnBorder(limits[i], limits[..i], goal, isDirection, maxSpeed, ref velocity))
                return i;
        return limits.Length;
    }

    /// <summary>Finds the best velocity on the border of a limit that also keeps the earlier limits. If there is none, the velocity stays as it is.</summary>
    private static bool OptimizeOnBorder(HalfPlane limit, ReadOnlySpan<HalfPlane> earlier, Vector2 goal, bool isDirection, float maxSpeed, ref Vector2 velocity)
    {
        var halfChordSquared = maxSpeed * maxSpeed - limit.MinSpeed * limit.MinSpeed;
        if (halfChordSquared < 0)
            return false;
        var foot = limit.Normal * limit.MinSpeed;
        var along = new Vector2(-limit.Normal.Y, limit.Normal.X);
        var high = MathF.Sqrt(halfChordSquared);
        var low = -high;
        foreach (var other in earlier)
        {
            var slope = Vector2.Dot(other.Normal, along);
            var shortfall = other.GetShortfall(foot);
            if (MathF.Abs(slope) <= Tolerance)
            {
                if (shortfall > Tolerance)
                    return false;
                continue;
            }

            if (slope > 0)
                low = MathF.Max(low, shortfall / slope);
            else
                high = MathF.Min(high, shortfall / slope);
            if (low > high)
                return false;
        }

        var wanted = Vector2.Dot(goal, along);
        var farthest = wanted > 0 ? high : low;
        velocity = foot + along * (isDirection ? farthest : Math.Clamp(wanted, low, high));
        return true;
    }

    private static Vector2 MinimizeShortfall(ReadOnlySpan<HalfPlane> limits, int hardCount, int firstBroken, float maxSpeed, Vector2 velocity)
    {
        Span<HalfPlane> lessLacking = stackalloc HalfPlane[limits.Length];
        limits[..hardCount].CopyTo(lessLacking);
        var most = 0f;
        for (var i = Math.Max(firstBroken, hardCount); i < limits.Length; i++)
        {
            var worst = limits[i];
            if (worst.GetShortfall(velocity) <= most + Tolerance)
                continue;

            // Allows only velocities that miss no earlier soft limit by more than they miss this one.
            var count = hardCount;
            for (var j = hardCount; j < i; j++)
            {
                var normal = limits[j].Normal - worst.Normal;
                var length = normal.Length();
                if (length > Tolerance)
                    lessLacking[count++] = new HalfPlane(normal / length, (limits[j].MinSpeed - worst.MinSpeed) / length);
            }

            if (ApplyLimits(lessLacking[..count], worst.Normal, isDirection: true, maxSpeed, worst.Normal * maxSpeed, out var better) == count)
                velocity = better;
            most = worst.GetShortfall(velocity);
        }

        return velocity;
    }
}
