using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>Finds quickly which of up to 64 boxes another box may touch. Each box is one bit of a 64-bit number, and combining one such number from each of four small tables gives the answer.</summary>
internal sealed class ExtentMasks
{
    public const int Most = 64;

    private const int StepCount = 256;

    // One bit mask for each step along x and y: the boxes that begin at this step or before it (begun), and those that end at it or after it (open).
    private readonly ulong[] begunX = new ulong[StepCount];
    private readonly ulong[] begunY = new ulong[StepCount];
    private readonly ulong[] openX = new ulong[StepCount];
    private readonly ulong[] openY = new ulong[StepCount];
    private Vector4 origin;
    private Vector4 stepsPerUnit;

    public void Fill(ExtentTable extents, int count)
    {
        Measure(extents, count);
        Array.Clear(begunX);
        Array.Clear(begunY);
        Array.Clear(openX);
        Array.Clear(openY);
        for (var i = 0; i < count; i++)
        {
            var steps = StepsOf(extents[i]);
            var bit = 1UL << i;
            begunX[steps[0]] |= bit;
            begunY[steps[1]] |= bit;
            openX[steps[2]] |= bit;
            openY[steps[3]] |= bit;
        }

        for (var step = 1; step < StepCount; step++)
        {
            begunX[step] |= begunX[step - 1];
            begunY[step] |= begunY[step - 1];
            openX[^(step + 1)] |= openX[^step];
            openY[^(step + 1)] |= openY[^step];
        }
    }

    /// <summary>Finds all boxes of a table that may touch one of the boxes given to <see cref="Fill"/>, writes their indices in order, and returns their number.</summary>
    public int Find(ExtentTable extents, int count, int[] found)
    {
        Span<int> left = stackalloc int[ExtentTable.Stride];
        Span<int> bottom = stackalloc int[ExtentTable.Stride];
        Span<int> right = stackalloc int[ExtentTable.Stride];
        Span<int> top = stackalloc int[ExtentTable.Stride];
        var foundCount = 0;
        for (var first = 0; first < count; first += ExtentTable.Stride)
        {
            var group = extents.Group(first);
            StepsOf(group.Left, 0).CopyTo(left);
            StepsOf(group.Bottom, 1).CopyTo(bottom);
            StepsOf(group.Right, 0).CopyTo(right);
            StepsOf(group.Top, 1).CopyTo(top);
            var size = Math.Min(ExtentTable.Stride, count - first);
            for (var i = 0; i < size; i++)
            {
                // The index is always written, but it only counts if the box was found. An "if" would be slower here, because the processor could not predict it.
                found[foundCount] = first + i;
                foundCount += (openX[left[i]] & openY[bottom[i]] & begunX[right[i]] & begunY[top[i]]) == 0 ? 0 : 1;
            }
        }

        return foundCount;
    }

    /// <summary>Returns one bit for each box that touches the given one, and for some that only come near it.</summary>
    public ulong Near(in Extent extent)
    {
        var steps = StepsOf(extent);
        return openX[steps[0]] & openY[steps[1]] & begunX[steps[2]] & begunY[steps[3]];
    }

    private void Measure(ExtentTable extents, int count)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var i = 0; i < count; i++)
        {
            var extent = extents[i];
            (min, max) = (Vector2.MinNumber(min, extent.Min), Vector2.MaxNumber(max, extent.Max));
        }

        var perUnit = new Vector2(StepCount) / Vector2.Max(max - min, new Vector2(1e-3f));
        origin = new Vector4(min, min.X, min.Y);
        stepsPerUnit = new Vector4(perUnit, perUnit.X, perUnit.Y);
    }

    // This method and the next one must calculate in the same way; otherwise rounding could put equal positions into different steps.
    private Vector128<int> StepsOf(in Extent extent)
    {
        var steps = (new Vector4(extent.Min, extent.Max.X, extent.Max.Y) - origin) * stepsPerUnit;
        return Vector128.ConvertToInt32Native(Vector4.ClampNative(steps, Vector4.Zero, new Vector4(StepCount - 1)).AsVector128());
    }

    // Returns the steps in which one side (left, right, bottom or top) of eight boxes lies.
    private Vector256<int> StepsOf(Vector256<float> places, int axis)
    {
        var steps = (places - Vector256.Create(origin[axis])) * Vector256.Create(stepsPerUnit[axis]);
        return Vector256.ConvertToInt32Native(Vector256.ClampNative(steps, Vector256<float>.Zero, Vector256.Create(StepCount - 1f)));
    }
}
