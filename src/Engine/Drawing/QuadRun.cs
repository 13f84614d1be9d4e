namespace Pavik.Engine;

/// <summary>Quads that were added together and share everything but their corners.</summary>
internal struct QuadRun
{
    public int FirstVertex;
    public int VertexCount;

    /// <summary>Places in the frame's table of textures, -1 for none.</summary>
    public int Texture;
    public int SecondTexture;

    /// <summary>Effect and additive share as in <see cref="Vertex.Kind"/>.</summary>
    public uint Kind;

    /// <summary>Where the shader's vectors begin in the frame's values, unless every corner says so itself.</summary>
    public uint Values;
    public bool HasCornerValues;

    /// <summary>A sprite mask: it stands twice in the order, where it begins to count and where it ends.</summary>
    public bool IsMask;

    public DrawState State;
}
