namespace Pavik.Engine;

/// <summary>A strip along a row of points that always turns its flat side to the viewer.</summary>
/// <param name="TilesPerUnit">How often the texture repeats in each unit of length; 0 stretches one copy of the texture over the whole strip.</param>
internal readonly record struct Ribbon(float StartWidth, float EndWidth, Color StartColor, Color EndColor, float TilesPerUnit)
{
    // The largest factor by which a bend widens the ribbon; without this limit, a sharp bend would reach far beyond its point.
    private const float MaxBendStretch = 3;

    public void Draw(DrawList list, ReadOnlySpan<Vector3> points, PackedMaterial material)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector3.Distance(points[i - 1], points[i]);
        if (length <= 0)
            return;
        var quads = list.AddQuads(points.Length - 1, null, material);
        var way = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            if (i > 0)
                way += Vector3.Distance(points[i - 1], points[i]);
            var share = way / length;
            var side = GetSideDirection(points, i, list.Camera) * (float.Lerp(StartWidth, EndWidth, share) / 2);
            var u = TilesPerUnit > 0 ? way * TilesPerUnit : share;
            var color = Color.Lerp(StartColor, EndColor, share).PackedRgba;
            var right = new Vertex { Position = points[i] - side, Uv = new Vector2(u, 1), Color = color };
            var left = new Vertex { Position = points[i] + side, Uv = new Vector2(u, 0), Color = color };

            // Each point ends one quad and begins the next.
            if (i > 0)
                (quads[i * 4 - 1], quads[i * 4 - 2]) = (right, left);
            if (i < points.Length - 1)
                (quads[i * 4], quads[i * 4 + 1]) = (right, left);
        }
    }

    // The direction from the middle of the ribbon to its left edge, as the camera sees it; at a bend, it halves the angle between the two pieces.
    private static Vector3 GetSideDirection(ReadOnlySpan<Vector3> points, int index, Camera? camera)
    {
        var before = index > 0 ? GetDirection(points[index - 1], points[index]) : Vector3.Zero;
        var after = index < points.Length - 1 ? GetDirection(points[index], points[index + 1]) : Vector3.Zero;
        // At an end of the ribbon, one of the two is zero, and the other decides alone.
        var along = before + after;
        var side = Vector3.Cross(GetViewDirection(points[index], camera), along);
        if (side.LengthSquared() < 1e-12f)
            return Vector3.Zero;
        side = Vector3.Normalize(side);
        var bend = before == Vector3.Zero || after == Vector3.Zero ? 1 : along.Length() / 2;
        return side * Math.Min(1 / bend, MaxBendStretch);
    }

    // The direction in which the camera sees the point.
    private static Vector3 GetViewDirection(Vector3 point, Camera? camera)
    {
        if (camera is null)
            return Vector3.UnitZ;
        return camera.IsOrthographic ? camera.Transform.Forward : point - camera.Transform.Position;
    }

    private static Vector3 GetDirection(Vector3 from, Vector3 to)
    {
        var way = to - from;
        return way.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(way);
    }
}
