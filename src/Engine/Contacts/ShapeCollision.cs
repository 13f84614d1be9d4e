namespace Pavik.Engine;

/// <summary>Calculates whether two shapes overlap, and how far one of them can move until it touches the other.</summary>
internal static class ShapeCollision
{
    public static bool Contains(ContactShape shape, Vector2 point)
    {
        var reach = shape.OutlineRadius * shape.OutlineRadius;
        var isInside = false;
        for (var i = 0; i < shape.SegmentCount; i++)
        {
            var segment = shape.GetSegment(i);
            if (segment.GetDistanceSquared(point) <= reach)
                return true;
            if (shape.IsClosed && CrossesRayToRight(segment, point))
                isInside = !isInside;
        }

        return isInside;
    }

    public static bool Overlap(ContactShape first, ContactShape second)
    {
        var reach = first.OutlineRadius + second.OutlineRadius;
        if (first.Points.Length == 1 && second.Points.Length == 1)
            return Vector2.DistanceSquared(first.Points[0], second.Points[0]) <= reach * reach;

        for (var i = 0; i < first.SegmentCount; i++)
            for (var j = 0; j < second.SegmentCount; j++)
                if (first.GetSegment(i).GetDistanceSquared(second.GetSegment(j)) <= reach * reach)
                    return true;

        // If no edges touch, one shape lies either wholly inside the other or wholly outside.
        return (first.IsClosed && second.Points.Length > 0 && Contains(first, second.Points[0]))
            || (second.IsClosed && first.Points.Length > 0 && Contains(second, first.Points[0]));
    }

    /// <summary>Calculates how far a shape can move until it touches a still one, which it doesn't overlap yet. Returns false if they never touch.</summary>
    /// <param name="direction">Of length 1.</param>
    public static bool Sweep(ContactShape moving, Vector2 direction, ContactShape still, ref float travel, out Vector2 point, out Vector2 normal)
    {
        var reach = moving.OutlineRadius + still.OutlineRadius;
        var touches = false;
        point = normal = default;

        // Two outlines first meet at a corner of one of them.
        foreach (var corner in moving.Points)
        {
            for (var i = 0; i < still.SegmentCount; i++)
            {
                var segment = still.GetSegment(i);
                var way = segment.GetTravelDistanceToContact(corner, direction, reach);
                if (!(way <= travel))
                    continue;
                var arrived = corner + direction * way;
                var nearest = segment.GetNearestPoint(arrived);
                touches = true;
                travel = way;
                normal = GetContactNormal(arrived - nearest, segment, direction);
                point = nearest + normal * still.OutlineRadius;
            }
        }

        foreach (var corner in still.Points)
        {
            for (var i = 0; i < moving.SegmentCount; i++)
            {
                var segment = moving.GetSegment(i);
                var way = segment.GetTravelDistanceToContact(corner, -direction, reach);
                if (!(way < travel))
                    continue;
                touches = true;
                travel = way;
                normal = GetContactNormal(segment.GetNearestPoint(corner - direction * way) + direction * way - corner, segment, direction);
                point = corner + normal * still.OutlineRadius;
            }
        }

        return touches;
    }

    public static Vector2 GetNearestPoint(ContactShape shape, Vector2 point)
    {
        if (Contains(shape, point))
            return point;
        var nearest = shape.GetSegment(0).GetNearestPoint(point);
        for (var i = 1; i < shape.SegmentCount; i++)
        {
            var candidate = shape.GetSegment(i).GetNearestPoint(point);
            if (Vector2.DistanceSquared(candidate, point) < Vector2.DistanceSquared(nearest, point))
                nearest = candidate;
        }

        return nearest + Vector2.Normalize(point - nearest) * shape.OutlineRadius;
    }

    private static Vector2 GetContactNormal(Vector2 apart, Segment segment, Vector2 direction)
    {
        var length = apart.Length();
        if (length > 1e-4f)
            return apart / length;

        // Shapes without rounding touch without a gap between them, so the normal is at right angles to the touched edge, against the movement.
        var along = segment.End - segment.Start;
        var side = along == Vector2.Zero ? -direction : Vector2.Normalize(new Vector2(-along.Y, along.X));
        return Vector2.Dot(side, direction) > 0 ? -side : side;
    }

    private static bool CrossesRayToRight(Segment segment, Vector2 point)
        => segment.Start.Y > point.Y != segment.End.Y > point.Y
            && point.X < segment.Start.X + (segment.End.X - segment.Start.X) * (point.Y - segment.Start.Y) / (segment.End.Y - segment.Start.Y);
}
