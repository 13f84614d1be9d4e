namespace Proj_pavik;

/// <summary>The pool of arrays for the results of searches for colliders.</summary>
public sealed class RaycastHit2DArrayPool : ObjectPool<RaycastHit2DArray>;
