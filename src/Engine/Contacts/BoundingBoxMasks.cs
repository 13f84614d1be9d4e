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
    private readonly ulong[] boxesBegunByX = new ulong[StepCount];
    private readonly ulong[] boxesBegunByY = new ulong[StepCount];
    private readonly ulong[] boxesOpenUntilX = new ulong[StepCount];
    private readonly ulong[] boxesOpenUntilY = new ulong[StepCount];
    private Vector4 origin;
    private Vector4 stepsPerUnit;

    public void Fill(BoundingBoxTable boxes, int count)
    {
        FitStepsToBoxes(boxes, count);
        Array.Clear(boxesBegunByX);
        Array.Clear(boxesBegunByY);
        Array.Clear(boxesOpenUntilX);
        Array.Clear(boxesOpenUntilY);
        for (var i = 0; i < count; i++)
        {
            var steps = GetSteps(boxes[i]);
            var bit = 1UL << i;
            boxesBegunByX[steps[0]] |= bit;
            boxesBegunByY[steps[1]] |= bit;
            boxesOpenUntilX[steps[2]] |= bit;
            boxesOpenUntilY[steps[3]] |= bit;
        }

        for (var step = 1; step < StepCount; step++)
        {
            boxesBegunByX[step] |= boxesBegunByX[step - 1];
            boxesBegunByY[step] |= boxesBegunByY[step - 1];
            boxesOpenUntilX[^(step + 1)] |= boxesOpenUntilX[^step];
            boxesOpenUntilY[^(step + 1)] |= boxesOpenUntilY[^step];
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
            GetSteps(group.Left, 0).CopyTo(left);
            GetSteps(group.Bottom, 1).CopyTo(bottom);
            GetSteps(group.Right, 0).CopyTo(right);
            GetSteps(group.Top, 1).CopyTo(top);
            var size = Math.Min(BoundingBoxTable.BatchSize, count - first);
            for (var i = 0; i < size; i++)
            {
                // The index is always written, but only counts if the box was found. An "if" would be slower, because the processor can't predict it.
                found[foundCount] = first + i;
                foundCount += (boxesOpenUntilX[left[i]] & boxesOpenUntilY[bottom[i]] & boxesBegunByX[right[i]] & boxesBegunByY[top[i]]) == 0 ? 0 : 1;
            }
        }

        return foundCount;
    }

    /// <summary>Returns one bit for each box that touches the given one, and for some that only come near it.</summary>
    public ulong GetNearbyMask(in BoundingBox box)
    {
        var steps = GetSteps(box);
        return boxesOpenUntilX[steps[0]] & boxesOpenUntilY[steps[1]] & boxesBegunByX[steps[2]] & boxesBegunByY[steps[3]];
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
    private Vector128<int> GetSteps(in BoundingBox box)
    {
        var steps = (new Vector4(box.Min, box.Max.X, box.Max.Y) - origin) * stepsPerUnit;
        return Vector128.ConvertToInt32Native(Vector4.ClampNative(steps, Vector4.Zero, new Vector4(StepCount - 1)).AsVector128());
    }

    // Returns the steps in which one side (left, right, bottom or top) of eight boxes lies.
    private Vector256<int> GetSteps(Vector256<float> places, int axis)
    {
        var steps = (places - Vector256.Create(origin[axis])) * Vector256.Create(stepsPerUnit[axis]);
        return Vector256.ConvertToInt32Native(Vector256.ClampNative(steps, Vector256<float>.Zero, Vector256.Create(StepCount - 1f)));
    }
}
