namespace Proj_pavik;

/// <summary>Lets an object of a scene move along a spline by itself.</summary>
public sealed class SplineWalker : Component
{
    public BezierSpline? spline;

    /// <summary>How many seconds the whole spline takes.</summary>
    public float duration;

    /// <summary>Whether the object turns in the direction in which it moves.</summary>
    public bool lookForward;

    public SplineWalkerMode mode;

    private PathProgress progress;

    protected override void OnStarted() => progress = new PathProgress(duration, mode);

    protected override void OnFrame()
    {
        if (!spline.IsAlive())
            return;
        progress.Advance(Time.Delta);
        var place = spline.GetPoint(progress.Value);
        Transform.LocalPosition = place;
        if (lookForward)
            Transform.Forward = place + spline.GetDirection(progress.Value) - Transform.Position;
    }
}
