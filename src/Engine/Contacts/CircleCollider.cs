namespace Pavik.Engine;

/// <summary>A circle; under an uneven scale it takes the larger one.</summary>
public sealed class CircleCollider : Collider2D
{
    [field: TemplateField]
    public float Radius { get; set => Set(ref field, value); } = 0.5f;

    // Measured without drawing: of thousands of bullets only a few come near anything.
    internal override Extent Measure()
    {
        ref readonly var placement = ref Transform.World;
        return Extent.Around(Place(Vector2.Zero, placement), RadiusIn(placement));
    }

    private protected override void Draw(ContactShape target, in Matrix4x4 placement)
        => target.Draw(1, RadiusIn(placement))[0] = Place(Vector2.Zero, placement);

    private float RadiusIn(in Matrix4x4 placement) => MathF.Abs(Radius) * MathF.Sqrt(MathF.Max(
        placement.X.AsVector3().LengthSquared(), placement.Y.AsVector3().LengthSquared()));
}
