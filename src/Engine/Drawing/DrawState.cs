using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>How quads use the stencil and the depth buffer. Only quads for which this is the same can share a draw call.</summary>
internal readonly record struct DrawState(StencilUse Stencil, byte Reference, byte Mask, DepthUse Depth)
{
    // All fields as one number, so that two states are compared quickly: this happens for every picture.
    private uint Bits => Unsafe.BitCast<DrawState, uint>(this);

    public static DrawState Inside(byte levels) => new(StencilUse.WhereEqual, levels, levels, DepthUse.None);

    public static DrawState Outside(byte levels) => new(StencilUse.WhereDifferent, levels, levels, DepthUse.None);

    public bool Equals(DrawState other) => Bits == other.Bits;

    public override int GetHashCode() => (int)Bits;
}
