namespace Pavik.Engine;

/// <summary>A collider with the shape of a polygon, which need not be convex.</summary>
public sealed class PolygonCollider : Collider2D
{
    /// <summary>The corners, in the object's own space. Set the whole array to change the shape; single points written into it go unnoticed.</summary>
    [field: TemplateField]
    public Vector2[] Points { get; set => Set(ref field, value); } = [];

    internal override Reach Reach
    {
        get
        {
            // A polygon without points gets NaN as its place and size, so that it touches nothing.
            var (min, max) = Points.Length == 0 ? (new Vector2(float.NaN), new Vector2(float.NaN)) : (Points[0], Points[0]);
            foreach (var point in Points)
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            return new Reach(Offset + (min + max) / 2, (max - min) / 2, 0);
        }
    }

    private protected override void Draw(ContactShape target, in Matrix4x4 placement)
    {
        var corners = target.Draw(Points.Length, isClosed: true);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Place(Points[i], placement);
    }
}
