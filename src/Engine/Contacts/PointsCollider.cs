namespace Pavik.Engine;

/// <summary>A shape given by points in the object's own space.</summary>
public abstract class PointsCollider : Collider2D
{
    /// <summary>Set the whole array to change the shape; single points written into it go unnoticed.</summary>
    [field: TemplateField]
    public Vector2[] Points { get; set => Set(ref field, value); } = [];

    private protected abstract bool IsArea { get; }

    private protected override void Draw(ContactShape target, in Matrix4x4 placement)
    {
        var corners = target.Draw(Points.Length, isClosed: IsArea);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Place(Points[i], placement);
    }
}
