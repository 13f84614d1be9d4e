namespace Pavik.Engine;

/// <summary>A round collider. If its object has different scales along x and y, it stays a circle, and the larger of the two scales counts.</summary>
public sealed class CircleCollider : Collider2D
{
    [field: TemplateField]
    public float Radius { get; set => SetAndInvalidateShape(ref field, value); } = 0.5f;

    internal override RoundedBox LocalBounds => new(Offset, Vector2.Zero, MathF.Abs(Radius), IsCircle: true);

    private protected override void WriteShape(ContactShape target, in Matrix4x4 placement)
    {
        var circle = LocalBounds.GetWorldCenterAndCornerRadius(placement);
        target.ResetPoints(1, circle.Radius)[0] = circle.Center;
    }
}
