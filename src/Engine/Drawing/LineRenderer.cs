namespace Pavik.Engine;

/// <summary>Draws a line through points, such as a beam.</summary>
public sealed class LineRenderer : RibbonRenderer
{
    [TemplateField] private Vector3[] points = [];
    private Vector3[] worldPoints = [];

    /// <summary>Whether the points are places in the world instead of the object's own space.</summary>
    [field: TemplateField]
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>The number of points. New points get the place of the last one; without points, there is no line.</summary>
    public int PointCount
    {
        get => points.Length;
        set
        {
            var last = points.Length > 0 ? points[^1] : Vector3.Zero;
            var old = points.Length;
            Array.Resize(ref points, value);
            if (value > old)
                points.AsSpan(old).Fill(last);
        }
    }

    public Vector3 GetPoint(int index) => points[index];

    public void SetPoint(int index, Vector3 point) => points[index] = point;

    public void SetPoints(ReadOnlySpan<Vector3> newPoints)
    {
        if (points.Length != newPoints.Length)
            points = new Vector3[newPoints.Length];
        newPoints.CopyTo(points);
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (points.Length < 2)
            return;
        var line = points;
        if (!UsesWorldSpace)
        {
            if (worldPoints.Length != points.Length)
                worldPoints = new Vector3[points.Length];
            line = worldPoints;
            for (var i = 0; i < points.Length; i++)
                line[i] = Vector3.Transform(points[i], world);
        }

        new Ribbon(StartWidth, EndWidth, StartColor, EndColor, TilesPerUnit).Draw(list, line, PackedMaterial);
    }
}
