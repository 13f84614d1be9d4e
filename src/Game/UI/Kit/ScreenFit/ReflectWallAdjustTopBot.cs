namespace Proj_pavik;

/// <summary>Places two walls just above and below the visible area of a battle.</summary>
public sealed class ReflectWallAdjustTopBot : Component
{
    public Collider2D colliderTop = null!;
    public Collider2D colliderBot = null!;
    public float halfColldierThickness = 10;

    /// <summary>The distance between the edge of the visible area and a wall.</summary>
    public float offset = 5;

    protected override void OnStarted()
    {
        var middle = (Camera.Main?.OrthographicSize ?? 0) + halfColldierThickness + offset;
        colliderTop.Offset = colliderTop.Offset with { Y = middle };
        colliderBot.Offset = colliderBot.Offset with { Y = -middle };
    }
}
