namespace Proj_pavik;

/// <summary>Moves its object from point to point. Each part of the way takes the same time.</summary>
public sealed class AveCurveComponent : Component
{
    private Vector2[] points = [];
    private PathProgress progress;
    private bool lookForward;

    /// <param name="duration">How many seconds the whole path takes.</param>
    public void InitCurve(Vector2[] path, float duration, bool looksForward, SplineWalkerMode mode)
    {
        points = path;
        lookForward = looksForward;
        progress = new PathProgress(duration, mode);
        Transform.LocalPosition = Vector3.Zero;
        Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>Moves the object relative to its parent, which is at the first point of the path.</summary>
    public void Move(float elapsed)
    {
        progress.Advance(elapsed);
        var target = new Vector3(GetPolylinePoint(progress.Value) - points[0], 0);
        if (lookForward)
        {
            var direction = Rotations.FromTo(-Vector3.UnitY, Vectors.Normalize(target - Transform.LocalPosition));
            Transform.Rotation = Rotations.Lerp(Transform.Rotation, direction, elapsed);
        }

        Transform.LocalPosition = target;
    }

    private Vector2 GetPolylinePoint(float share)
    {
        var place = (points.Length - 1) * share;
        var index = (int)place;
        return index + 1 < points.Length ? Vector2.Lerp(points[index], points[index + 1], place - index) : points[index];
    }
}
