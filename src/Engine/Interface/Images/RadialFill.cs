namespace Pavik.Engine;

/// <summary>Builds the part of a picture that a clock's hand would sweep over; the angles are stretched with the rectangle.</summary>
internal static class RadialFill
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    // For each fill origin: its place as a share of the rectangle, and its direction from the middle in quarter turns
    // (0 right, 1 up, 2 left, 3 down; for corners, the number is rounded down).
    private static readonly (Vector2 Place, int Turn)[] FillOrigins =
    [
        (new(0, 0.5f), 2), (new(0.5f, 0), 3), (new(1, 0.5f), 0), (new(0.5f, 1), 1),
        (new(0, 0), 2), (new(1, 0), 3), (new(1, 1), 0), (new(0, 1), 1),
    ];

    public static void BuildMesh(UiMesh mesh, ImageBand column, ImageBand row, ImageShape shape)
    {
        var quarters = shape.FillMethod switch { ImageFillMethod.Radial90 => 1, ImageFillMethod.Radial180 => 2, _ => 4 };
        // A quarter turn begins at a corner, every other fill at a side. If the origin is of the other kind, the one in the same column of the table is used.
        var (center, start) = FillOrigins[(int)shape.FillOrigin % 4 + (quarters == 1 ? 4 : 0)];
        if (quarters == 4)
            center = Middle;
        else
            start--;
        var step = shape.IsClockwise ? -1 : 1;
        if (!shape.IsClockwise)
            start -= quarters;
        for (var i = 0; i < quarters && shape.FillAmount * quarters > i; i++)
        {
            var part = Math.Min(1, shape.FillAmount * quarters - i);
            var from = start + step * i;
            var corners = mesh.AddCorners(4);
            corners[0] = CreateVertex(center);
            corners[1] = CreateVertex(GetEdgePoint(center, from));
            corners[2] = CreateVertex(GetEdgePoint(center, from + step * Math.Min(part, 0.5f)));
            corners[3] = CreateVertex(GetEdgePoint(center, from + step * part));
        }

        UiVertex CreateVertex(Vector2 share) => new()
        {
            Position = new Vector3(shape.Area.Min + shape.Area.Size * share, 0),
            Uv = new Vector2(float.Lerp(column.UvStart, column.UvEnd, share.X), float.Lerp(row.UvStart, row.UvEnd, share.Y)),
            Color = shape.Color.PackedRgba,
        };
    }

    // Where a ray from the center leaves the rectangle; the turn counts quarters from the right, counter-clockwise.
    private static Vector2 GetEdgePoint(Vector2 center, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * (MathF.PI / 2));
        var reach = new Vector2(cos > 0 ? 1 - center.X : center.X, sin > 0 ? 1 - center.Y : center.Y);
        return center + new Vector2(cos, sin) / Math.Max(MathF.Abs(cos), MathF.Abs(sin)) * reach;
    }
}
