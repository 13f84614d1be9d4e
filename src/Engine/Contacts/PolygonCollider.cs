namespace Pavik.Engine;

/// <summary>A collider with the shape of a polygon, which need not be convex.</summary>
public sealed class PolygonCollider : Collider2D
{
    /// <summary>The corners, in the object's own space. Set the whole array to change the shape; single points written into it go unnoticed.</summary>
    [field: TemplateField]
    public Vector2[] Points { get; set => SetAndInvalidateShape(ref field, value); } = [];

    internal override RoundedBox LocalBounds
    {
        get
        {
            // A polygon without points gets NaN as its place and size, so that it touches nothing.
            var (min, max) = Points.Length == 0 ? (new Vector2(float.NaN), new Vector2(float.NaN)) : (Points[0], Points[0]);
            foreach (var point in Points)
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            return new RoundedBox(Offset + (min + max) / 2, (max - min) / 2, 0);
        }
    }

    private protected override void WriteShape(ContactShape target, in Matrix4x4 placement)
    {
        var corners = target.ResetPoints(Points.Length, isClosed: true);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = ToWorldPoint(Points[i], placement);
    }
}
