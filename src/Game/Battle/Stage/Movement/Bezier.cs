namespace Proj_pavik;

/// <summary>Points on curves that begin and end at their first and last point.</summary>
public static class Bezier
{
    /// <param name="t">The way from start to end, as a share.</param>
    public static Vector3 GetPoint(Vector3 start, Vector3 control, Vector3 end, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var rest = 1 - t;
        return rest * rest * start + 2 * rest * t * control + t * t * end;
    }
}
