/*
 * Measures distances and contacts for single edges, which ShapeCollision combines into whole
 * shapes. Distances rest on the nearest point, clamped to the two ends. Travel treats the edge as
 * widened by the radius, with a circle around each end, and takes the earliest hit. A miss gives
 * infinity and not NaN, which MathF.Min would pass on.
 */
namespace Pavik.Engine;

/// <summary>A straight piece of a shape; both ends may be the same point.</summary>
internal readonly record struct Segment(Vector2 Start, Vector2 End)
{
    public Vector2 GetNearestPoint(Vector2 point)
    {
        var along = End - Start;
        var length = along.LengthSquared();
        // Equal ends would divide 0 by 0, so Start is returned.
        return length == 0 ? Start : Start + along * Math.Clamp(Vector2.Dot(point - Start, along) / length, 0, 1);
    }

    public float GetDistanceSquared(Vector2 point) => Vector2.DistanceSquared(point, GetNearestPoint(point));

    /// <summary>The squared distance between two segments; 0 when they cross.</summary>
    public float GetDistanceSquared(Segment other) => Crosses(other) ? 0 : MathF.Min(
        MathF.Min(GetDistanceSquared(other.Start), GetDistanceSquared(other.End)),
        MathF.Min(other.GetDistanceSquared(Start), other.GetDistanceSquared(End)));

    /// <summary>How far a point must move until its distance to this segment is the radius; infinite if it never is. The direction has length 1.</summary>
    public float GetTravelDistanceToContact(Vector2 point, Vector2 direction, float radius)
    {
        var along = End - Start;
        var length = along.Length();
        var travel = float.PositiveInfinity;
        if (length > 0)
        {
            along /= length;
            var side = new Vector2(-along.Y, along.X);
            var height = Vector2.Dot(point - Start, side);
            // The radius takes the sign of this height, so the near side is used: height 5, radius
            // 2 and a head-on approach give (2 - 5) / -1 = 3. Parallel movement divides by 0 and
            // fails the range check below.
            var toSide = (MathF.CopySign(radius, height) - height) / Vector2.Dot(direction, side);
            var place = Vector2.Dot(point + direction * toSide - Start, along);
            if (toSide >= 0 && place >= 0 && place <= length)
                travel = toSide;
        }

        return radius > 0
            ? MathF.Min(travel, MathF.Min(GetTravelDistanceToCircle(point, direction, Start, radius), GetTravelDistanceToCircle(point, direction, End, radius)))
            : travel;
    }

    private static float GetTravelDistanceToCircle(Vector2 point, Vector2 direction, Vector2 center, float radius)
    {
        var toCenter = center - point;
        var nearest = Vector2.Dot(toCenter, direction);
        var depth = radius * radius - (toCenter - direction * nearest).LengthSquared();
        // If the path misses the circle, depth is negative and the root NaN, which fails the
        // comparison and becomes infinity.
        var travel = nearest - MathF.Sqrt(depth);
        return travel >= 0 ? travel : float.PositiveInfinity;
    }

    /// <summary>
    /// Segments that merely touch give a product of 0 and don't count; the end distances cover
    /// them.
    /// </summary>
    private bool Crosses(Segment other)
        => GetSide(other.Start) * GetSide(other.End) < 0 && other.GetSide(Start) * other.GetSide(End) < 0;

    private float GetSide(Vector2 point)
        => (End.X - Start.X) * (point.Y - Start.Y) - (End.Y - Start.Y) * (point.X - Start.X);
}
