using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>How quads use the stencil and the depth buffer. Only quads for which this is the same can share a draw call.</summary>
internal readonly record struct DrawState(StencilMode StencilMode, byte StencilReference, byte StencilMask, DepthMode DepthMode)
{
    // All fields as one number, so that two states are compared quickly: this happens for every picture.
    private uint Bits => Unsafe.BitCast<DrawState, uint>(this);

    public static DrawState ForInsideMasks(byte levels) => new(StencilMode.DrawWhereEqual, levels, levels, DepthMode.None);

    public static DrawState ForOutsideMasks(byte levels) => new(StencilMode.DrawWhereDifferent, levels, levels, DepthMode.None);

    public bool Equals(DrawState other) => Bits == other.Bits;

    public override int GetHashCode() => (int)Bits;
}
