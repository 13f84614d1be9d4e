namespace Proj_pavik;

/// <summary>One Bezier curve, whose points are relative to its object.</summary>
public sealed class BezierCurve : Component
{
    private const float DirectionLength = 100;

    public Vector3[] points = [new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0)];

    /// <param name="t">How far along the curve, from 0 to 1.</param>
    public Vector3 GetPoint(float t) => Transform.ToWorldPoint(Bezier.GetPoint(points[0], points[1], points[2], points[3], t));

    /// <inheritdoc cref="GetPoint"/>
    public Vector3 GetVelocity(float t) => Transform.ToWorldVector(Bezier.GetFirstDerivative(points[0], points[1], points[2], points[3], t));

    /// <summary>Returns the direction of the curve, as a vector that is long enough for tools to draw it.</summary>
    public Vector3 GetDirection(float t) => Vectors.Normalize(GetVelocity(t)) * DirectionLength;
}
