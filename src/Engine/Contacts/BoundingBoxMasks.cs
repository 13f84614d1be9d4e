using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>
/// Finds quickly which of up to 64 boxes another box may touch.
/// Each box is one bit of a 64-bit number, and combining one such number from each of four small tables gives the answer.
/// </summary>
internal sealed class BoundingBoxMasks
{
    public const int MaxBoxCount = 64;

    private const int StepCount = 256;

    // One bit mask for each step along x and y: the boxes that begin at this step or before it (begun), and those that end at it or after it (open).
    private readonly ulong[] begunBoxMasksByX = new ulong[StepCount];
    private readonly ulong[] begunBoxMasksByY = new ulong[StepCount];
    private readonly ulong[] openBoxMasksByX = new ulong[StepCount];
    private readonly ulong[] openBoxMasksByY = new ulong[StepCount];
    private Vector4 origin;
    private Vector4 stepsPerUnit;

    public void Fill(BoundingBoxTable boxes, int count)
    {
        FitStepsToBoxes(boxes, count);
        Array.Clear(begunBoxMasksByX);
        Array.Clear(begunBoxMasksByY);
        Array.Clear(openBoxMasksByX);
        Array.Clear(openBoxMasksByY);
        for (var i = 0; i < count; i++)
        {
            var steps = QuantizeBox(boxes[i]);
            var bit = 1UL << i;
            begunBoxMasksByX[steps[0]] |= bit;
            begunBoxMasksByY[steps[1]] |= bit;
            openBoxMasksByX[steps[2]] |= bit;
            openBoxMasksByY[steps[3]] |= bit;
        }

        for (var step = 1; step < StepCount; step++)
        {
            begunBoxMasksByX[step] |= begunBoxMasksByX[step - 1];
            begunBoxMasksByY[step] |= begunBoxMasksByY[step - 1];
            openBoxMasksByX[^(step + 1)] |= openBoxMasksByX[^step];
            openBoxMasksByY[^(step + 1)] |= openBoxMasksByY[^step];
        }
    }

    /// <summary>Finds the boxes of a table that may touch a box given to <see cref="Fill"/>, writes their indices in order, and returns their number.</summary>
    public int FindCandidates(BoundingBoxTable boxes, int count, int[] found)
    {
        Span<int> left = stackalloc int[BoundingBoxTable.BatchSize];
        Span<int> bottom = stackalloc int[BoundingBoxTable.BatchSize];
        Span<int> right = stackalloc int[BoundingBoxTable.BatchSize];
        Span<int> top = stackalloc int[BoundingBoxTable.BatchSize];
        var foundCount = 0;
        for (var first = 0; first < count; first += BoundingBoxTable.BatchSize)
        {
            var group = boxes.GetBatch(first);
            QuantizePositions(group.Left, 0).CopyTo(left);
            QuantizePositions(group.Bottom, 1).CopyTo(bottom);
            QuantizePositions(group.Right, 0).CopyTo(right);
            QuantizePositions(group.Top, 1).CopyTo(top);
            var size = Math.Min(BoundingBoxTable.BatchSize, count - first);
            for (var i = 0; i < size; i++)
            {
                // The index is always written, but only counts if the box was found. An "if" would be slower, because the processor can't predict it.
                found[foundCount] = first + i;
                foundCount += (openBoxMasksByX[left[i]] & openBoxMasksByY[bottom[i]] & begunBoxMasksByX[right[i]] & begunBoxMasksByY[top[i]]) == 0 ? 0 : 1;
            }
        }

        return foundCount;
    }

    /// <summary>Returns one bit for each box that touches the given one, and for some that only come near it.</summary>
    public ulong GetNearbyMask(in BoundingBox box)
    {
        var steps = QuantizeBox(box);
        return openBoxMasksByX[steps[0]] & openBoxMasksByY[steps[1]] & begunBoxMasksByX[steps[2]] & begunBoxMasksByY[steps[3]];
    }

    private void FitStepsToBoxes(BoundingBoxTable boxes, int count)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var i = 0; i < count; i++)
        {
            var box = boxes[i];
            (min, max) = (Vector2.MinNumber(min, box.Min), Vector2.MaxNumber(max, box.Max));
        }

        var perUnit = new Vector2(StepCount) / Vector2.Max(max - min, new Vector2(1e-3f));
        origin = new Vector4(min, min.X, min.Y);
        stepsPerUnit = new Vector4(perUnit, perUnit.X, perUnit.Y);
    }

    // This method and the next one must calculate in the same way; otherwise rounding could put equal positions into different steps.
    private Vector128<int> QuantizeBox(in BoundingBox box)
    {
        var steps = (new Vector4(box.Min, box.Max.X, box.Max.Y) - origin) * stepsPerUnit;
        return Vector128.ConvertToInt32Native(Vector4.ClampNative(steps, Vector4.Zero, new Vector4(StepCount - 1)).AsVector128());
    }

    // Returns the steps in which one side (left, right, bottom or top) of eight boxes lies.
    private Vector256<int> QuantizePositions(Vector256<float> places, int axis)
    {
        var steps = (places - Vector256.Create(origin[axis])) * Vector256.Create(stepsPerUnit[axis]);
        return Vector256.ConvertToInt32Native(Vector256.ClampNative(steps, Vector256<float>.Zero, Vector256.Create(StepCount - 1f)));
    }
}
