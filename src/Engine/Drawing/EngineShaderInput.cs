namespace Pavik.Engine;

/// <summary>What the engine writes into the first vector of a shader's values, because materials cannot know it.</summary>
internal enum EngineShaderInput : byte
{
    None,

    /// <summary>The texture coordinates of the lower left and the upper right corner, so that a shader knows where in the picture it is.</summary>
    TextureArea,

    /// <summary>Each corner's place: in the world for renderers, on the canvas for graphics.</summary>
    Position,

    /// <summary>Values that the renderer itself writes for each corner.</summary>
    RendererValues,
}
