/*
 * Describes the capsule twice from Size: as a local reach, and as two placed end points with a
 * radius, where the longer side is chosen only after placement.
 */
namespace Pavik.Engine;

/// <summary>A rectangle with half circles at both ends of its longer side.</summary>
public sealed class CapsuleCollider : Collider2D
{
    [field: TemplateField]
    public Vector2 Size { get; set => Set(ref field, value); } = new(1, 2);

    internal override Reach Reach
    {
        get
        {
            var half = Vector2.Abs(Size) / 2;
            var rounding = MathF.Min(half.X, half.Y);
            // The default Size (1, 2) gives half (0.5, 1) and rounding 0.5, which leaves a core of
            // (0, 0.5).
            return new Reach(Offset, half - new Vector2(rounding), rounding);
        }
    }

    private protected override void Draw(ContactShape target, in Matrix4x4 placement)
    {
        var middle = Place(Vector2.Zero, placement);
        var across = Place(new Vector2(Size.X / 2, 0), placement) - middle;
        var along = Place(new Vector2(0, Size.Y / 2), placement) - middle;
        if (across.LengthSquared() > along.LengthSquared())
            (across, along) = (along, across);
        var radius = across.Length();
        var length = along.Length();
        // Stops short of the tip by the radius; a length of zero would otherwise divide by zero.
        var toEnd = length > 0 ? along * ((length - radius) / length) : Vector2.Zero;
        var ends = target.Draw(2, radius);
        ends[0] = middle - toEnd;
        ends[1] = middle + toEnd;
    }
}
