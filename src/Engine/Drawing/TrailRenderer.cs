namespace Pavik.Engine;

/// <summary>Draws a trail along the path that its object has taken. The start of the trail is where the object is now.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    // The points of the trail, the oldest first.
    private readonly List<(Vector3 Place, float Birth)> points = [];
    private Vector3[] linePoints = new Vector3[16];
    private int lastAdvancedFrame;

    /// <summary>Scaled seconds after which a piece of the trail is gone.</summary>
    [field: TemplateField]
    public float Duration { get; set; } = 0.5f;

    /// <summary>How far the object must move before the trail gets another point.</summary>
    [field: TemplateField]
    public float MinPointDistance { get; set; } = 0.1f;

    /// <summary>Whether the object leaves a trail. If this is switched off, the present trail fades out behind the object.</summary>
    [field: TemplateField]
    public bool IsEmitting { get; set; } = true;

    /// <summary>Removes the trail; switching the renderer off does so, too.</summary>
    public void Clear() => points.Clear();

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Clear();
    }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (lastAdvancedFrame != Time.FrameNumber)
            Advance(world.Translation);
        var count = 0;
        if (linePoints.Length < points.Count + 1)
            Array.Resize(ref linePoints, points.Count * 2);
        if (IsEmitting)
            linePoints[count++] = world.Translation;
        for (var i = points.Count - 1; i >= 0; i--)
            linePoints[count++] = points[i].Place;
        if (count > 1)
            new Ribbon(StartWidth, EndWidth, StartColor, EndColor, TilesPerUnit).Draw(list, linePoints.AsSpan(0, count), PackedMaterial);
    }

    // Runs once in each frame, even if several cameras draw the trail.
    private void Advance(Vector3 place)
    {
        lastAdvancedFrame = Time.FrameNumber;
        var gone = 0;
        while (gone < points.Count && points[gone].Birth + Duration <= Time.ScaledSeconds)
            gone++;
        points.RemoveRange(0, gone);
        if (IsEmitting && (points.Count == 0 || Vector3.Distance(points[^1].Place, place) >= MinPointDistance))
            points.Add((place, Time.ScaledSeconds));
    }
}
