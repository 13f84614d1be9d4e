namespace Pavik.Engine;

/// <summary>The room that a shape takes about its object, as a box drawn with a round pen: enough to find its place in the world without drawing it.</summary>
/// <param name="IsCircle">There is nothing more to the shape than the pen.</param>
internal readonly record struct Reach(Vector2 Middle, Vector2 Half, float Rounding, bool IsCircle = false)
{
    public Circle CircleIn(in Matrix4x4 placement) => new(Vector2.Transform(Middle, placement), Rounding * LargestScale(placement));

    /// <summary>An upright box that holds the shape.</summary>
    public Extent ExtentIn(in Matrix4x4 placement)
    {
        var (middle, rounding) = CircleIn(placement);
        var half = Vector2.Abs(placement.X.AsVector2()) * Half.X + Vector2.Abs(placement.Y.AsVector2()) * Half.Y + new Vector2(rounding);
        return new Extent(middle - half, middle + half);
    }

    /// <summary>A circle stays one under an uneven scale. Number by number, because the vectors' own lengths take longer for thousands of bullets.</summary>
    private static float LargestScale(in Matrix4x4 placement)
        => MathF.Sqrt(float.MaxNative(
            placement.M11 * placement.M11 + placement.M12 * placement.M12 + placement.M13 * placement.M13,
            placement.M21 * placement.M21 + placement.M22 * placement.M22 + placement.M23 * placement.M23));
}
