namespace Pavik.Engine;

/// <summary>Quads that were added together and share everything but their corners.</summary>
internal struct QuadRun
{
    public int FirstVertexIndex;
    public int VertexCount;

    /// <summary>The places of both textures in the frame's table of textures; -1 for none.</summary>
    public int TextureIndex;
    public int SecondTextureIndex;

    /// <summary>The shader effect and the share of additive light, as in <see cref="Vertex.Kind"/>.</summary>
    public uint Kind;

    /// <summary>Where the shader's vectors begin in the frame's values, unless each corner has vectors of its own.</summary>
    public uint ValuesIndex;
    public bool HasCornerValues;

    /// <summary>Whether this is a sprite mask. It stands twice in the drawing order: where it begins to apply, and where it ends.</summary>
    public bool IsSpriteMask;

    public DrawState DrawState;
}
