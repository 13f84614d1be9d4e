namespace Pavik.Engine;

/// <summary>What must be the same for quads to share a draw call, textures apart.</summary>
internal readonly record struct DrawState(StencilUse Stencil, byte Reference, byte Mask, bool TestsDepth)
{
    public static DrawState Inside(byte levels) => new(StencilUse.WhereEqual, levels, levels, false);

    public static DrawState Outside(byte levels) => new(StencilUse.WhereDifferent, levels, levels, false);
}
