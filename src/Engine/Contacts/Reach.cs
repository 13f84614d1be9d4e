namespace Pavik.Engine;

/// <summary>The room that a shape takes about its object, as a box drawn with a round pen: enough to find its place in the world without drawing it.</summary>
internal readonly record struct Reach(Vector2 Middle, Vector2 Half, float Rounding)
{
    /// <summary>The upright box in the world that holds the shape.</summary>
    public Extent Place(in Matrix4x4 placement)
    {
        var middle = Vector2.Transform(Middle, placement);
        var half = Half == Vector2.Zero
            ? Vector2.Zero
            : Vector2.Abs(placement.X.AsVector2()) * Half.X + Vector2.Abs(placement.Y.AsVector2()) * Half.Y;
        half += new Vector2(Rounding * LargestScale(placement));
        return new Extent(middle - half, middle + half);
    }

    public static float LargestScale(in Matrix4x4 placement)
        => MathF.Sqrt(MathF.Max(placement.X.AsVector3().LengthSquared(), placement.Y.AsVector3().LengthSquared()));
}
