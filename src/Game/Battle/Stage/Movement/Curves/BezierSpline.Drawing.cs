namespace Proj_pavik;

/// <content>Functions for tools that edit a spline; battles do not use them.</content>
public sealed partial class BezierSpline
{
    /// <summary>Whether the spline is closed, so that it ends where it starts.</summary>
    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (!value)
                return;
            modes[^1] = modes[0];
            SetControlPoint(0, points[0]);
        }
    }

    public Vector3 GetControlPoint(int index) => points[index];

    public BezierControlPointMode GetControlPointMode(int index) => modes[GetJointIndex(index)];

    /// <summary>Moves a point of the spline. If the point is a joint, its handles move along.</summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        if (index % PointsPerCurve == 0)
            MoveHandles(index, point - points[index], point);
        points[index] = point;
        EnforceMode(index);
    }

    public void SetControlPointMode(int index, BezierControlPointMode mode)
    {
        var joint = GetJointIndex(index);
        modes[joint] = mode;
        if (loop && joint == 0)
            modes[^1] = mode;
        else if (loop && joint == modes.Length - 1)
            modes[0] = mode;
        EnforceMode(index);
    }

    /// <summary>Adds a curve that leads to the right from the end of the spline.</summary>
    public void AddCurve()
    {
        var end = points[^1];
        points = [.. points, end + new Vector3(1, 0, 0), end + new Vector3(2, 0, 0), end + new Vector3(3, 0, 0)];
        modes = [.. modes, modes[^1]];
        EnforceMode(points.Length - PointsPerCurve - 1);
        if (!loop)
            return;
        points[^1] = points[0];
        modes[^1] = modes[0];
        EnforceMode(0);
    }

    private static int GetJointIndex(int index) => (index + 1) / PointsPerCurve;

    private void MoveHandles(int joint, Vector3 step, Vector3 point)
    {
        var last = points.Length - 1;
        if (loop && (joint == 0 || joint == last))
        {
            points[1] += step;
            points[last - 1] += step;
            points[joint == 0 ? last : 0] = point;
            return;
        }

        if (joint > 0)
            points[joint - 1] += step;
        if (joint < last)
            points[joint + 1] += step;
    }

    // Moves the opposite handle of the joint along, unless the joint's mode is Free.
    private void EnforceMode(int index)
    {
        var joint = GetJointIndex(index);
        if (modes[joint] == BezierControlPointMode.Free || (!loop && (joint == 0 || joint == modes.Length - 1)))
            return;
        var middle = joint * PointsPerCurve;
        var before = middle > 0 ? middle - 1 : points.Length - 2;
        var after = middle < points.Length - 1 ? middle + 1 : 1;
        var (kept, follower) = index <= middle ? (before, after) : (after, before);
        var tangent = points[middle] - points[kept];
        if (modes[joint] == BezierControlPointMode.Aligned)
            tangent = Vectors.Normalize(tangent) * Vector3.Distance(points[middle], points[follower]);
        points[follower] = points[middle] + tangent;
    }
}
