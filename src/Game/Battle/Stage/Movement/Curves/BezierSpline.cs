using System.Globalization;

namespace Proj_pavik;

/// <summary>A path that is made of Bezier curves. It can be saved as text, see <see cref="Import"/>.</summary>
public sealed partial class BezierSpline : Component
{
    private const int headerLength = 6;
    private const int PointsPerCurve = 3;

    [TemplateField]
    private Vector3[] points = [new(0, 10, 0), new(10, 0, 0), new(0, -10, 0), new(-10, 0, 0)];

    [TemplateField]
    private BezierControlPointMode[] modes = new BezierControlPointMode[2];

    [TemplateField]
    private bool loop;

    public int CurveCount => (points.Length - 1) / PointsPerCurve;

    public int ControlPointCount => points.Length;

    /// <summary>Creates a spline on an object of its own.</summary>
    /// <param name="text">See <see cref="Import"/>.</param>
    public static BezierSpline CreateFromText(string text)
    {
        var spline = new SceneObject(nameof(BezierSpline)).AddComponent<BezierSpline>();
        try
        {
            spline.Import(text);
            return spline;
        }
        catch
        {
            spline.CanDestroy();
            throw;
        }
    }

    /// <param name="t">How far along the spline, from 0 to 1.</param>
    public Vector3 GetPoint(float t)
    {
        var first = GetCurveStartIndex(ref t);
        return Transform.ToWorldPoint(Bezier.GetPoint(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <inheritdoc cref="GetPoint"/>
    public Vector3 GetVelocity(float t)
    {
        var first = GetCurveStartIndex(ref t);
        return Transform.ToWorldVector(Bezier.GetFirstDerivative(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <inheritdoc cref="GetPoint"/>
    public Vector3 GetDirection(float t) => Vectors.Normalize(GetVelocity(t));

    /// <summary>Moves only the two ends, by distances in the world.</summary>
    public void OffsetEnds(Vector3 start, Vector3 end)
    {
        points[0] += start / Transform.LocalScale.X;
        points[^1] += end / Transform.LocalScale.X;
    }

    /// <summary>
    /// Reads the spline from a text with "|" between its entries: 1 for a closed spline, the number of points, the number of joints,
    /// the scale, x and y, the points, and the modes of the joints, counted from 1.
    /// </summary>
    public void Import(string text)
    {
        var entries = text.Split('|');
        var pointCount = int.Parse(entries[1], CultureInfo.InvariantCulture);
        var modeCount = int.Parse(entries[2], CultureInfo.InvariantCulture);
        if (pointCount <= PointsPerCurve || modeCount < 0 || entries.Length < headerLength + (long)pointCount * 3 + modeCount)
            throw new FormatException($"a curve of {pointCount} points and {modeCount} joints cannot have {entries.Length} entries");
        loop = entries[0] == "1";
        Transform.LocalScale = new Vector3(ParseNumberAt(3));
        Transform.LocalPosition = new Vector3(ParseNumberAt(4), ParseNumberAt(5), 0);
        points = new Vector3[pointCount];
        for (var i = 0; i < pointCount; i++)
        {
            var place = headerLength + i * 3;
            points[i] = new Vector3(ParseNumberAt(place), ParseNumberAt(place + 1), ParseNumberAt(place + 2));
        }

        modes = new BezierControlPointMode[modeCount];
        for (var i = 0; i < modeCount; i++)
            modes[i] = entries[headerLength + pointCount * 3 + i] switch
            {
                "2" => BezierControlPointMode.Aligned,
                "3" => BezierControlPointMode.Mirrored,
                _ => BezierControlPointMode.Free,
            };

        float ParseNumberAt(int place) => float.Parse(entries[place], NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    /// <summary>Returns a text for <see cref="Import"/>, but counts the modes of the joints from 0, as existing texts do. No path depends on them.</summary>
    public string Output()
    {
        var place = Transform.LocalPosition;
        string[] header =
        [
            loop ? "1" : "0",
            FormatNumber(points.Length),
            FormatNumber(modes.Length),
            FormatNumber(Transform.LocalScale.X),
            FormatNumber(place.X),
            FormatNumber(place.Y),
        ];
        var coordinates = points.SelectMany(static point => new[] { point.X, point.Y, point.Z });
        return string.Join('|', [
            .. header,
            .. coordinates.Select(static number => number.ToString("F2", CultureInfo.InvariantCulture)),
            .. modes.Select(static mode => FormatNumber((int)mode)),
        ]);

        static string FormatNumber(float number) => number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Destroys the spline. This must only be called when nothing flies along it any more.</summary>
    public void CanDestroy() => SceneObject.Destroy();

    // Finds the curve that contains t, and returns the index of its first point. Also changes t from a share of the whole spline to a share of this curve.
    private int GetCurveStartIndex(ref float t)
    {
        if (t >= 1)
        {
            t = 1;
            return points.Length - PointsPerCurve - 1;
        }

        t = Math.Max(t, 0) * CurveCount;
        var curve = (int)t;
        t -= curve;
        return curve * PointsPerCurve;
    }
}
