namespace Pavik.Engine;

/// <summary>Calculations with directions and positions that .NET's own vectors lack, with fixed rules for nearly equal and nearly zero values.</summary>
public static class Vectors
{
    /// <summary>Whether two places are the same but for rounding.</summary>
    public static bool AreNearlyEqual(Vector3 one, Vector3 other) => Vector3.DistanceSquared(one, other) < 1e-10f;

    /// <summary>The same direction with length 1, or zero if the vector is too short to have a direction.</summary>
    public static Vector3 Normalize(Vector3 vector)
    {
        var length = vector.Length();
        return length > 1e-5f ? vector / length : Vector3.Zero;
    }

    /// <summary>Moves a point towards another one by this distance at most, and not beyond it.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        var distance = way.Length();
        return distance <= most || distance == 0 ? to : from + way / distance * most;
    }

    /// <summary>The angle between two directions, in degrees from 0 to 180; 0 when one of the two has no length.</summary>
    public static float Angle(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)));
    }

    /// <summary>The angle from one direction to the other, in degrees from -180 to 180; positive counter-clockwise as seen from the axis's tip.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
        => Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -Angle(from, to) : Angle(from, to);
}
