using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>Boxes in flat arrays, so that a box can be compared with eight of them at a time.</summary>
internal sealed class BoundingBoxTable
{
    /// <summary>How many boxes are compared at the same time.</summary>
    public const int BatchSize = 8;

    private float[] leftEdges = [];
    private float[] bottomEdges = [];
    private float[] rightEdges = [];
    private float[] topEdges = [];

    public BoundingBox this[int slot]
    {
        get => new(new Vector2(leftEdges[slot], bottomEdges[slot]), new Vector2(rightEdges[slot], topEdges[slot]));
        set
        {
            (leftEdges[slot], bottomEdges[slot]) = (value.Min.X, value.Min.Y);
            (rightEdges[slot], topEdges[slot]) = (value.Max.X, value.Max.Y);
        }
    }

    /// <summary>Makes room for so many boxes, and for some more behind them, because boxes are always read in groups of eight.</summary>
    public void EnsureCapacity(int count)
    {
        if (count + BatchSize <= leftEdges.Length)
            return;
        var length = Math.Max(64, count * 2) + BatchSize;
        Array.Resize(ref leftEdges, length);
        Array.Resize(ref bottomEdges, length);
        Array.Resize(ref rightEdges, length);
        Array.Resize(ref topEdges, length);
    }

    /// <summary>The sides of eight boxes, beginning with the given one; values behind the last box mean nothing.</summary>
    public (Vector256<float> Left, Vector256<float> Bottom, Vector256<float> Right, Vector256<float> Top) GetBatch(int from)
    {
        var at = (nuint)from;
        return (Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(leftEdges), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(bottomEdges), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(rightEdges), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(topEdges), at));
    }

    /// <summary>Finds the boxes of a range that touch the given one, writes their indices in order, and returns their number.</summary>
    public int FindOverlapping(in BoundingBox box, int from, int to, Span<int> found)
    {
        // These references are taken once before the loop, because it may run through thousands of boxes.
        // Reading eight boxes at a time is safe, because the arrays have room behind the last box.
        ref var lefts = ref MemoryMarshal.GetArrayDataReference(leftEdges);
        ref var rights = ref MemoryMarshal.GetArrayDataReference(rightEdges);
        ref var bottoms = ref MemoryMarshal.GetArrayDataReference(bottomEdges);
        ref var tops = ref MemoryMarshal.GetArrayDataReference(topEdges);
        var count = 0;
        var (minX, minY) = (Vector256.Create(box.Min.X), Vector256.Create(box.Min.Y));
        var (maxX, maxY) = (Vector256.Create(box.Max.X), Vector256.Create(box.Max.Y));
        for (var i = from; i < to; i += BatchSize)
        {
            var at = (nuint)i;
            var touching = Vector256.LessThanOrEqual(Vector256.LoadUnsafe(ref lefts, at), maxX)
                & Vector256.GreaterThanOrEqual(Vector256.LoadUnsafe(ref rights, at), minX)
                & Vector256.LessThanOrEqual(Vector256.LoadUnsafe(ref bottoms, at), maxY)
                & Vector256.GreaterThanOrEqual(Vector256.LoadUnsafe(ref tops, at), minY);
            for (var bits = touching.ExtractMostSignificantBits(); bits != 0; bits &= bits - 1)
            {
                var slot = i + BitOperations.TrailingZeroCount(bits);
                if (slot >= to)
                    return count;
                found[count++] = slot;
            }
        }

        return count;
    }
}
