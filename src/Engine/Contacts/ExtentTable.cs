using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>Boxes in flat arrays, so that one can be compared with many at a time.</summary>
internal sealed class ExtentTable
{
    /// <summary>How many boxes are looked at together.</summary>
    public const int Stride = 8;

    private float[] left = [];
    private float[] bottom = [];
    private float[] right = [];
    private float[] top = [];

    public Extent this[int slot]
    {
        get => new(new Vector2(left[slot], bottom[slot]), new Vector2(right[slot], top[slot]));
        set
        {
            (left[slot], bottom[slot]) = (value.Min.X, value.Min.Y);
            (right[slot], top[slot]) = (value.Max.X, value.Max.Y);
        }
    }

    /// <summary>Holds at least so many boxes, and room behind them for the last group to be read whole.</summary>
    public void MakeRoom(int count)
    {
        if (count + Stride <= left.Length)
            return;
        var length = Math.Max(64, count * 2) + Stride;
        Array.Resize(ref left, length);
        Array.Resize(ref bottom, length);
        Array.Resize(ref right, length);
        Array.Resize(ref top, length);
    }

    /// <summary>The sides of one stride of boxes; those behind the last mean nothing.</summary>
    public (Vector256<float> Left, Vector256<float> Bottom, Vector256<float> Right, Vector256<float> Top) Group(int from)
    {
        var at = (nuint)from;
        return (Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(left), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(bottom), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(right), at),
            Vector256.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(top), at));
    }

    /// <summary>Writes the slots in a range whose boxes touch the given one, in order, and answers how many there are.</summary>
    public int Find(in Extent extent, int from, int to, Span<int> found)
    {
        // Taken out of the loop, which runs through thousands for each target; the room behind the last box makes it safe.
        ref var lefts = ref MemoryMarshal.GetArrayDataReference(left);
        ref var rights = ref MemoryMarshal.GetArrayDataReference(right);
        ref var bottoms = ref MemoryMarshal.GetArrayDataReference(bottom);
        ref var tops = ref MemoryMarshal.GetArrayDataReference(top);
        var count = 0;
        var (minX, minY) = (Vector256.Create(extent.Min.X), Vector256.Create(extent.Min.Y));
        var (maxX, maxY) = (Vector256.Create(extent.Max.X), Vector256.Create(extent.Max.Y));
        for (var i = from; i < to; i += Stride)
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
