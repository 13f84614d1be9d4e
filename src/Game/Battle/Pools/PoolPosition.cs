namespace Proj_pavik;

/// <summary>The place in the world where pools create and keep their objects.</summary>
internal static class PoolPosition
{
    /// <summary>A position far away from everything that a camera sees.</summary>
    public static readonly Vector3 OffCamera = new(500, 500, 0);
}
