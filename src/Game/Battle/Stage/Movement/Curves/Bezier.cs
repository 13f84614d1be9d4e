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

    /// <inheritdoc cref="GetPoint(Vector3, Vector3, Vector3, float)"/>
    public static Vector3 GetPoint(Vector3 start, Vector3 control, Vector3 secondControl, Vector3 end, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var rest = 1 - t;
        return rest * rest * rest * start + 3 * rest * rest * t * control + 3 * rest * t * t * secondControl + t * t * t * end;
    }

    /// <summary>Where the curve goes at that point, the longer the faster.</summary>
    public static Vector3 GetFirstDerivative(Vector3 start, Vector3 control, Vector3 secondControl, Vector3 end, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var rest = 1 - t;
        return 3 * rest * rest * (control - start) + 6 * rest * t * (secondControl - control) + 3 * t * t * (end - secondControl);
    }
}
