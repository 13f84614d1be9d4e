using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>What must be the same for quads to share a draw call, textures apart.</summary>
internal readonly record struct DrawState(StencilUse Stencil, byte Reference, byte Mask, DepthUse Depth)
{
    // Compared for every picture, so as the one number that it fits into.
    private uint Bits => Unsafe.BitCast<DrawState, uint>(this);

    public static DrawState Inside(byte levels) => new(StencilUse.WhereEqual, levels, levels, DepthUse.None);

    public static DrawState Outside(byte levels) => new(StencilUse.WhereDifferent, levels, levels, DepthUse.None);

    public bool Equals(DrawState other) => Bits == other.Bits;

    public override int GetHashCode() => (int)Bits;
}
