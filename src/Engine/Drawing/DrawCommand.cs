namespace Pavik.Engine;

/// <summary>A run of quads that one draw call can take.</summary>
public struct DrawCommand
{
    public const int MostTextures = 12;

    public int FirstQuad;
    public int QuadCount;

    /// <summary>Index into the frame's cameras.</summary>
    public int Camera;

    /// <summary>The draw's textures stand here in the frame's texture ids, slot after slot.</summary>
    public int FirstTexture;
    public int TextureCount;

    public StencilUse Stencil;

    /// <summary>The level compared with or written.</summary>
    public byte StencilReference;

    /// <summary>The bits of the stencil that the draw reads and writes.</summary>
    public byte StencilMask;

    public DepthUse Depth;
}
