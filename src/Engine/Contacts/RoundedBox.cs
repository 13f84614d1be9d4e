namespace Pavik.Engine;

/// <summary>
/// The room that a collider's shape takes around its object, as a box with rounded corners.
/// The bounding box in the world is calculated from this box, which is faster than from the shape's points.
/// </summary>
/// <param name="IsCircle">Whether the shape is a circle, whose radius is then the rounding.</param>
internal readonly record struct RoundedBox(Vector2 Center, Vector2 HalfSize, float CornerRadius, bool IsCircle = false)
{
    public Circle GetWorldCenterAndCornerRadius(in Matrix4x4 placement) => new(Vector2.Transform(Center, placement), CornerRadius * GetMaxScale(placement));

    /// <summary>The bounding box of the shape in the world.</summary>
    public BoundingBox GetWorldBoundingBox(in Matrix4x4 placement)
    {
        var (middle, rounding) = GetWorldCenterAndCornerRadius(placement);
        var half = Vector2.Abs(placement.X.AsVector2()) * HalfSize.X + Vector2.Abs(placement.Y.AsVector2()) * HalfSize.Y + new Vector2(rounding);
        return new BoundingBox(middle - half, middle + half);
    }

    /// <summary>
    /// Returns the larger of the matrix's scales along x and y, so that a circle stays a circle.
    /// Doesn't call Length on the matrix's vectors, which would take longer for thousands of bullets.
    /// </summary>
    private static float GetMaxScale(in Matrix4x4 placement)
        => MathF.Sqrt(float.MaxNative(
            placement.M11 * placement.M11 + placement.M12 * placement.M12 + placement.M13 * placement.M13,
            placement.M21 * placement.M21 + placement.M22 * placement.M22 + placement.M23 * placement.M23));
}
