namespace Pavik.Engine;

/// <summary>The area inside a closed run of points, hollows included.</summary>
public sealed class PolygonCollider : PointsCollider
{
    private protected override bool IsArea => true;
}
