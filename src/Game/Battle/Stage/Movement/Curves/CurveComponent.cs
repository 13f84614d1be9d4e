namespace Proj_pavik;

/// <summary>Follows a spline for a step of an enemy team: turns its object, and tells the step where the object should be.</summary>
public sealed class CurveComponent : Component
{
    private BezierSpline spline = null!;
    private PathProgress progress;
    private bool lookForward;

    /// <param name="duration">Seconds from one end of the spline to the other.</param>
    public void InitCurve(BezierSpline path, float duration, bool looksForward, SplineWalkerMode mode, bool placesAtStart)
    {
        spline = path;
        lookForward = looksForward;
        progress = new PathProgress(duration, mode);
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

    /// <summary>Returns how far the object has come on its present way, forward or back, from 0 to 1.</summary>
    public float GetProgress() => progress.CurrentPassProgress;
}
