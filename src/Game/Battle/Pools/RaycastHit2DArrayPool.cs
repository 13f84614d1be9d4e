namespace Proj_pavik;

/// <summary>Lends buffers to ships, bullets and weapons that search for colliders.</summary>
public sealed class RaycastHit2DArrayPool : ObjectPool<RaycastHit2DArray>;
