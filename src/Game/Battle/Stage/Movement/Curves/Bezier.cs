namespace Proj_pavik;

/// <summary>Calculates points on Bezier curves. A curve begins at its first point and ends at its last one; the control points between them bend it.</summary>
public static class Bezier
{
    /// <param name="t">How far along the curve, from 0 to 1.</param>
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

    /// <summary>Returns the derivative of the curve: a vector in the direction of the curve, whose length is the speed.</summary>
    public static Vector3 GetFirstDerivative(Vector3 start, Vector3 control, Vector3 secondControl, Vector3 end, float t)
    {
        t = Math.Clamp(t, 0, 1);
        var rest = 1 - t;
        return 3 * rest * rest * (control - start) + 6 * rest * t * (secondControl - control) + 3 * t * t * (end - secondControl);
    }
}
