namespace Proj_pavik;

/// <summary>Leads its object along a spline, for the step that placed it there.</summary>
public sealed class CurveComponent : Component
{
    private BezierSpline spline = null!;
    private PathProgress progress;
    private bool lookForward;

    /// <param name="duration">Seconds from end to end.</param>
    public void InitCurve(BezierSpline path, float duration, bool looksForward, SplineWalkerMode mode, bool placesAtStart)
    {
        (spline, lookForward, progress) = (path, looksForward, new PathProgress(duration, mode));
        if (placesAtStart)
            Transform.Position = path.GetPoint(0);
    }

    /// <summary>Turns the object and returns where it should be now, in the world.</summary>
    public Vector3 Move(float elapsed)
    {
        progress.Advance(elapsed);
        if (lookForward)
            Transform.Rotation = Rotations.FromTo(-Vector3.UnitY, spline.GetDirection(progress.Value));
        return spline.GetPoint(progress.Value);
    }

    /// <summary>1 at the end of the way there, and again at the end of the way back.</summary>
    public float GetProgress() => progress.OfThisWay;
}
