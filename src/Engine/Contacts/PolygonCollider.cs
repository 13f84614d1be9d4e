namespace Pavik.Engine;

/// <summary>The area inside a closed run of points, hollows included.</summary>
public sealed class PolygonCollider : Collider2D
{
    /// <summary>In the object's own space. Set the whole array to change the shape; single points written into it go unnoticed.</summary>
    [field: TemplateField]
    public Vector2[] Points { get; set => Set(ref field, value); } = [];

    internal override Reach Reach
    {
        get
        {
            // Without points it takes no room and touches nothing.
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
