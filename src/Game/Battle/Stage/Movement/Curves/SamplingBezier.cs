/*
 * BakeCurveText samples the spline densely at even steps of t, which are not even in distance.
 * Resample then adds up the distances between samples and keeps one each time a full step has been
 * covered. Only x and y reach the log.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Turns the spline on the same object into points at equal distances, so that teams can fly along it at an even speed.</summary>
public sealed class SamplingBezier : Component
{
    private const int SamplesPerPoint = 50;
    private const float RoundingTolerance = 0.01f;

    public int needPosCount;

    private BezierSpline? spline
    {
        get
        {
            if (!field.IsAlive())
                field = GetComponent<BezierSpline>();
            if (field is null)
                Utils_Log.LogError("当前物体上未挂载BezierSpline脚本");
            return field;
        }
    }

    /// <summary>Writes the points to the log, in the form in which tables need them.</summary>
    public void BakeCurveText()
    {
        if (needPosCount == 0)
            Utils_Log.LogError("坐标点个数不可为0");
        else if (spline is { } curve)
            Utils_Log.LogError(string.Join('|', Resample(Sample(curve)).SelectMany(static point => new[] { point.X, point.Y })
                .Select(static number => number.ToString("F1", CultureInfo.InvariantCulture))));
    }

    private Vector3[] Sample(BezierSpline curve)
    {
        var samples = new Vector3[needPosCount * SamplesPerPoint];
        // Dividing by one less than the number of samples makes the last one fall on t = 1, the
        // end of the spline.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = curve.GetPoint(i / (samples.Length - 1f));
        return samples;
    }

    private List<Vector3> Resample(Vector3[] samples)
    {
        var length = 0f;
        for (var i = 1; i < samples.Length; i++)
            length += Vector3.Distance(samples[i - 1], samples[i]);
        // The start is a point too, so 5 points on a length of 10 leave 4 gaps of 2.5, and a
        // sample is taken once the way reaches 2.49.
        var step = length / (needPosCount - 1);
        var chosen = new List<Vector3> { samples[0] };
        var way = 0f;
        for (var i = 1; i < samples.Length; i++)
        {
            way += Vector3.Distance(samples[i - 1], samples[i]);
            if (way < step - RoundingTolerance)
                continue;
            chosen.Add(samples[i]);
            way = 0;
        }

        // Each reset of the way drops what went beyond the step, so the last gap may come out too
        // short to be taken; the end then fills the list.
        if (chosen.Count < needPosCount)
            chosen.Add(samples[^1]);
        return chosen;
    }
}
