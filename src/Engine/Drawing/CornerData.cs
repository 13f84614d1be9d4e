namespace Pavik.Engine;

/// <summary>What the engine itself writes into a shader's first vector, because only it knows.</summary>
internal enum CornerData : byte
{
    None,

    /// <summary>The lowest and highest texture coordinates of what is drawn, so that a shader knows where in the picture it is.</summary>
    TextureArea,

    /// <summary>Each corner's place: in the world for renderers, on the canvas for graphics.</summary>
    Place,

    /// <summary>Written by the renderer itself, corner by corner.</summary>
    Own,
}
