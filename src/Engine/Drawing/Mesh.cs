namespace Pavik.Engine;

/// <summary>A surface in space, made of quads; a triangle repeats its last corner.</summary>
public sealed class Mesh : Asset
{
    public Vector3[] Positions = [];

    /// <summary>The direction outwards at each position; only shaders with light need it.</summary>
    public Vector3[] Normals = [];

    /// <summary>The texture coordinates of each position; (0, 0) is the upper left of the texture.</summary>
    public Vector2[] Uvs = [];

    /// <summary>For each quad, the indices of its four corners in the other lists.</summary>
    public int[] QuadIndices = [];
}
