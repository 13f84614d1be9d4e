namespace Pavik.Engine;

/// <summary>The one order for everything that a camera sees, as numbers that are lower for what is drawn earlier.</summary>
/// <param name="hasRanks">Whether keys tell ranks apart. What is added by rank needs none, for equal keys keep their order, and short ones sort quicker.</param>
internal readonly struct DrawOrder(Vector3 axis, Vector3 eye, bool hasRanks)
{
    private const int RankBits = 20;
    private const int DistanceBits = 24;
    private const float StepsPerUnit = 4096;

    // Distance 0. Alternating bits keep what stands near it from differing in the high ones, as 0111 and 1000 do.
    private const int Middle = 0x555555;

    private readonly uint rankMask = hasRanks ? (1u << RankBits) - 1 : 0;

    // Multiplied with a place it gives the steps from the eye.
    private readonly Vector4 distance = new Vector4(axis, -Vector3.Dot(axis, eye)) * StepsPerUnit;

    /// <summary>Sorting layer and order in one number.</summary>
    public static uint Priority(string layer, int order)
        => (uint)(SortingLayers.RankOf(layer) << 16 | (Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue));

    /// <summary>Behind everything of a higher priority and before everything of this one.</summary>
    public static ulong After(uint priority) => (priority + 1UL) << (DistanceBits + RankBits);

    /// <summary>What is farther along the axis is drawn earlier, then what comes first in the hierarchy.</summary>
    public ulong KeyOf(uint priority, in Matrix4x4 world, int rank)
    {
        // Whole steps, so that the rounding of matrices does not part what stands on one plane.
        var steps = MathF.Round(float.ClampNative(Vector4.Dot(distance, world.W), -Middle, Middle));
        return (ulong)priority << (DistanceBits + RankBits) | (ulong)(Middle - float.ConvertToIntegerNative<int>(steps)) << RankBits | (uint)rank & rankMask;
    }
}
