namespace Proj_pavik;

/// <summary>Where pools make and keep their objects.</summary>
internal static class PoolPlace
{
    /// <summary>Far from everything that a camera sees.</summary>
    public static readonly Vector3 OffCamera = new(500, 500, 0);
}
