using System.Globalization;

namespace Proj_pavik;

/// <summary>A chain of curves, drawn once and kept as text.</summary>
public sealed partial class BezierSpline : Component
{
    private const int headerLength = 6;
    private const int PointsInCurve = 3;

    [TemplateField]
    private Vector3[] points = [new(0, 10, 0), new(10, 0, 0), new(0, -10, 0), new(-10, 0, 0)];

    [TemplateField]
    private BezierControlPointMode[] modes = new BezierControlPointMode[2];

    [TemplateField]
    private bool loop;

    public int CurveCount => (points.Length - 1) / PointsInCurve;

    public int ControlPointCount => points.Length;

    /// <summary>A spline on an object of its own.</summary>
    /// <param name="text">See <see cref="Import"/>.</param>
    public static BezierSpline New(string text)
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

    /// <param name="t">The way from start to end, as a share.</param>
    public Vector3 GetPoint(float t)
    {
        var first = FindCurve(ref t);
        return Transform.ToWorldPoint(Bezier.GetPoint(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <inheritdoc cref="GetPoint"/>
    public Vector3 GetVelocity(float t)
    {
        var first = FindCurve(ref t);
        return Transform.ToWorldVector(Bezier.GetFirstDerivative(points[first], points[first + 1], points[first + 2], points[first + 3], t));
    }

    /// <inheritdoc cref="GetPoint"/>
    public Vector3 GetDirection(float t) => Vectors.Normalize(GetVelocity(t));

    /// <summary>Moves only the two ends, by distances in the world.</summary>
    public void ShiftEnds(Vector3 start, Vector3 end)
    {
        points[0] += start / Transform.LocalScale.X;
        points[^1] += end / Transform.LocalScale.X;
    }

    /// <summary>Reads, with "|" between them: whether it is closed, how many points and joints there are, scale, x and y, the points, and the joints' modes from 1.</summary>
    public void Import(string text)
    {
        var entries = text.Split('|');
        var (pointCount, modeCount) = (int.Parse(entries[1], CultureInfo.InvariantCulture), int.Parse(entries[2], CultureInfo.InvariantCulture));
        if (pointCount <= PointsInCurve || modeCount < 0 || entries.Length < headerLength + (long)pointCount * 3 + modeCount)
            throw new FormatException($"a curve of {pointCount} points and {modeCount} joints cannot have {entries.Length} entries");
        loop = entries[0] == "1";
        Transform.LocalScale = new Vector3(NumberAt(3));
        Transform.LocalPosition = new Vector3(NumberAt(4), NumberAt(5), 0);
        points = new Vector3[pointCount];
        for (var i = 0; i < pointCount; i++)
        {
            var place = headerLength + i * 3;
            points[i] = new Vector3(NumberAt(place), NumberAt(place + 1), NumberAt(place + 2));
        }

        modes = new BezierControlPointMode[modeCount];
        for (var i = 0; i < modeCount; i++)
            modes[i] = entries[headerLength + pointCount * 3 + i] switch
            {
                "2" => BezierControlPointMode.Aligned,
                "3" => BezierControlPointMode.Mirrored,
                _ => BezierControlPointMode.Free,
            };

        float NumberAt(int place) => float.Parse(entries[place], CultureInfo.InvariantCulture);
    }

    /// <summary>The text for <see cref="Import"/>, but with the joints' modes from 0: kept texts have them so, and no path depends on them.</summary>
    public string Output()
    {
        var place = Transform.LocalPosition;
        string[] header =
        [
            loop ? "1" : "0", Text(points.Length), Text(modes.Length), Text(Transform.LocalScale.X), Text(place.X), Text(place.Y),
        ];
        return string.Join('|', [
            .. header,
            .. points.SelectMany(static point => new[] { point.X, point.Y, point.Z }).Select(static number => number.ToString("F2", CultureInfo.InvariantCulture)),
            .. modes.Select(static mode => Text((int)mode)),
        ]);

        static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Nobody flies along it any more.</summary>
    public void CanDestroy() => SceneObject.Destroy();

    // The first point of the curve at that share, which becomes the share of that curve.
    private int FindCurve(ref float t)
    {
        if (t >= 1)
        {
            t = 1;
            return points.Length - PointsInCurve - 1;
        }

        t = Math.Max(t, 0) * CurveCount;
        var curve = (int)t;
        t -= curve;
        return curve * PointsInCurve;
    }
}
