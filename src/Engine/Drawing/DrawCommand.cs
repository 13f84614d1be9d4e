namespace Pavik.Engine;

/// <summary>A run of quads that one draw call can take.</summary>
public struct DrawCommand
{
    public const int MaxTextures = 12;

    public int FirstQuadIndex;
    public int QuadCount;

    /// <summary>Index into the frame's cameras.</summary>
    public int CameraIndex;

    /// <summary>Where the command's textures begin in the frame's list of texture ids, one for each slot.</summary>
    public int FirstTextureIndex;
    public int TextureCount;

    public StencilMode StencilMode;

    /// <summary>The value that the stencil buffer is compared with, or that is written into it.</summary>
    public byte StencilReference;

    /// <summary>The bits of the stencil that the draw reads and writes.</summary>
    public byte StencilMask;

    public DepthMode DepthMode;
}
