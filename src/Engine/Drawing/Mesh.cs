namespace Pavik.Engine;

/// <summary>A surface in space, made of quads; a triangle repeats its last corner.</summary>
public sealed class Mesh : Asset
{
    public Vector3[] Positions = [];

    /// <summary>Outwards, one for each position; only lit shaders need them.</summary>
    public Vector3[] Normals = [];

    /// <summary>One for each position; (0, 0) is the upper left of the texture.</summary>
    public Vector2[] Uvs = [];

    /// <summary>Four places in the other lists for each quad.</summary>
    public int[] Quads = [];
}
