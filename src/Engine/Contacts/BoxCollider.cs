/*
 * Builds the four placed corners for exact tests and an unrotated local box for coarse ones, both
 * from the same signed Size.
 */
namespace Pavik.Engine;

/// <summary>A rectangular collider, which turns with its object.</summary>
public sealed class BoxCollider : Collider2D
{
    [field: TemplateField]
    public Vector2 Size { get; set => SetAndInvalidateShape(ref field, value); } = Vector2.One;

    /// <summary>
    /// Size may be negative, so its absolute value keeps the half extents from being negative: (2,
    /// -4) gives (1, 2).
    /// </summary>
    internal override RoundedBox LocalBounds => new(Offset, Vector2.Abs(Size) / 2, 0);

    private protected override void WriteShape(ContactShape target, in Matrix4x4 placement)
    {
        var half = Size / 2;
        var corners = target.ResetPoints(4, isClosed: true);
        corners[0] = ToWorldPoint(-half, placement);
        corners[1] = ToWorldPoint(new Vector2(half.X, -half.Y), placement);
        corners[2] = ToWorldPoint(half, placement);
        corners[3] = ToWorldPoint(new Vector2(-half.X, half.Y), placement);
    }
}
