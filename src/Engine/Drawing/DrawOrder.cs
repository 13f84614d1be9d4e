namespace Pavik.Engine;

/// <summary>The one order for everything that a camera sees, as numbers that are lower for what is drawn earlier.</summary>
internal readonly struct DrawOrder(Vector3 axis, Vector3 eye)
{
    private const int RankBits = 20;
    private const int DistanceBits = 24;
    private const float StepsPerUnit = 4096;

    // Distance 0. Alternating bits keep what stands near it from differing in the high ones, as 0111 and 1000 do.
    private const int Middle = 0x555555;

    private readonly float origin = Vector3.Dot(axis, eye);

    /// <summary>Sorting layer and order in one number.</summary>
    public static uint Priority(string layer, int order)
        => (uint)(SortingLayers.RankOf(layer) << 16 | (Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue));

    /// <summary>Behind everything of a higher priority and before everything of this one.</summary>
    public static ulong After(uint priority) => (priority + 1UL) << (DistanceBits + RankBits);

    /// <summary>What is farther along the axis is drawn earlier, then what comes first in the hierarchy.</summary>
    public ulong KeyOf(uint priority, Vector3 place, int rank)
    {
        // Whole steps, so that the rounding of matrices does not part what stands on one plane.
        var distance = (Vector3.Dot(axis, place) - origin) * StepsPerUnit;
        var steps = (ulong)(Middle - (int)MathF.Round(Math.Clamp(distance, -Middle, Middle)));
        return (ulong)priority << (DistanceBits + RankBits) | steps << RankBits | (uint)rank;
    }
}
