namespace Pavik.Engine;

/// <summary>A rectangular collider, which turns with its object.</summary>
public sealed class BoxCollider : Collider2D
{
    [field: TemplateField]
    public Vector2 Size { get; set => Set(ref field, value); } = Vector2.One;

    internal override Reach Reach => new(Offset, Vector2.Abs(Size) / 2, 0);

    private protected override void Draw(ContactShape target, in Matrix4x4 placement)
    {
        var half = Size / 2;
        var corners = target.Draw(4, isClosed: true);
        corners[0] = Place(-half, placement);
        corners[1] = Place(new Vector2(half.X, -half.Y), placement);
        corners[2] = Place(half, placement);
        corners[3] = Place(new Vector2(-half.X, half.Y), placement);
    }
}
