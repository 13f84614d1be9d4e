namespace Pavik.Engine;

/// <summary>A thin line through its points, without an inside.</summary>
public sealed class EdgeCollider : PointsCollider
{
    private protected override bool IsArea => false;
}
