namespace Pavik.Engine;

/// <summary>Calculates the keys by which everything that a camera sees is sorted: what has a lower key is drawn earlier.</summary>
/// <param name="hasRanks">Whether the keys contain the ranks. Keys without them sort faster, and things that are added by rank keep their order anyway.</param>
internal readonly struct SortKeyCalculator(Vector3 axis, Vector3 eye, bool hasRanks)
{
    private const int RankBitCount = 20;
    private const int DistanceBitCount = 24;
    private const float DistanceStepsPerUnit = 4096;

    // The key of distance 0. Around this number, keys of similar distances differ only in their low bits, which makes sorting faster.
    // Around a power of two they would differ in nearly all bits, as 0111 and 1000 do.
    private const int ZeroDistanceKey = 0x555555;

    private readonly uint rankMask = hasRanks ? (1u << RankBitCount) - 1 : 0;

    // The dot product of this vector and a position gives the position's distance from the eye along the axis, in steps.
    private readonly Vector4 distanceVector = new Vector4(axis, -Vector3.Dot(axis, eye)) * DistanceStepsPerUnit;

    /// <summary>Combines a sorting layer and the order within it in one number; what has a higher number is drawn later.</summary>
    public static uint GetPriority(string layer, int order)
        => (uint)(SortingLayers.GetRank(layer) << 16 | (Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue));

    /// <summary>The place in the order after everything of this priority, and before everything of a higher one.</summary>
    public static ulong GetSortKeyAfter(uint priority) => (priority + 1UL) << (DistanceBitCount + RankBitCount);

    /// <summary>The place in the drawing order. Within a priority, what is farther along the axis comes first, and then the first in the hierarchy.</summary>
    public ulong GetSortKey(uint priority, in Matrix4x4 world, int rank)
    {
        // Rounded to whole steps; otherwise rounding errors in the matrices could give objects on one plane different distances.
        var steps = MathF.Round(float.ClampNative(Vector4.Dot(distanceVector, world.W), -ZeroDistanceKey, ZeroDistanceKey));
        return (ulong)priority << (DistanceBitCount + RankBitCount)
            | (ulong)(ZeroDistanceKey - float.ConvertToIntegerNative<int>(steps)) << RankBitCount
            | (uint)rank & rankMask;
    }
}
