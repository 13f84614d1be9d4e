namespace Pavik.Engine;

/// <summary>A flat shape of any kind: a line through points, drawn with a round pen. A circle is a single point, a polygon a closed line.</summary>
internal sealed class ContactShape
{
    // Enough for circles and boxes, so that their first contact allocates no memory.
    private Vector2[] points = new Vector2[4];
    private int count;

    /// <summary>The radius of the round pen that draws the shape.</summary>
    public float OutlineRadius { get; private set; }

    /// <summary>Whether the points form a closed line; the shape then also covers the area inside.</summary>
    public bool IsClosed { get; private set; }

    public ReadOnlySpan<Vector2> Points => points.AsSpan(0, count);

    public int SegmentCount => IsClosed || count == 1 ? count : count - 1;

    public BoundingBox BoundingBox
    {
        get
        {
            if (count == 0)
                return new BoundingBox(new Vector2(float.NaN), new Vector2(float.NaN));
            var (min, max) = (points[0], points[0]);
            for (var i = 1; i < count; i++)
            {
                min = Vector2.Min(min, points[i]);
                max = Vector2.Max(max, points[i]);
            }

            return new BoundingBox(min - new Vector2(OutlineRadius), max + new Vector2(OutlineRadius));
        }
    }

    /// <summary>Replaces the shape by one with so many points, which the caller must then fill in.</summary>
    public Span<Vector2> ResetPoints(int pointCount, float rounding = 0, bool isClosed = false)
    {
        if (points.Length < pointCount)
            points = new Vector2[pointCount];
        count = pointCount;
        OutlineRadius = rounding;
        IsClosed = isClosed;
        return points.AsSpan(0, pointCount);
    }

    /// <summary>The segment from a point to the next, or from a single point to itself.</summary>
    public Segment GetSegment(int index) => new(points[index], points[index + 1 == count ? 0 : index + 1]);
}
