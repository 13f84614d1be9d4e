namespace Pavik.Engine;

/// <summary>The boxes of a crowded layer, sorted into rows by height, so that another box is only compared with those in the rows around it.</summary>
internal sealed class BoundingBoxRows
{
    private const int RowCount = 128;

    private readonly BoundingBoxTable sortedBoxes = new();
    private readonly int[] rowEnds = new int[RowCount];
    private int[] boxIndices = [];
    private int[] rowByBox = [];
    private float bottom;
    private float rowsPerUnit;
    private float maxBoxHeight;

    public void Fill(BoundingBoxTable boxes, int count)
    {
        if (boxIndices.Length < count)
        {
            boxIndices = new int[count * 2];
            rowByBox = new int[count * 2];
        }

        sortedBoxes.EnsureCapacity(count);
        FitRowsToBoxes(boxes, count);

        Array.Clear(rowEnds);
        for (var i = 0; i < count; i++)
            rowEnds[rowByBox[i] = GetRowIndex(boxes[i].Min.Y)]++;
        for (var row = 1; row < RowCount; row++)
            rowEnds[row] += rowEnds[row - 1];
        for (var i = count - 1; i >= 0; i--)
        {
            // Fills each row from its end, so after the loop rowEnds holds where each row starts.
            // Each row starts where the one before ends, so moving these numbers by one place turns them into ends again.
            var place = --rowEnds[rowByBox[i]];
            boxIndices[place] = i;
            sortedBoxes[place] = boxes[i];
        }

        rowEnds.AsSpan(1).CopyTo(rowEnds);
        rowEnds[^1] = count;
    }

    /// <summary>Finds the same boxes as <see cref="BoundingBoxTable.FindOverlapping"/>, in another order.</summary>
    public int FindOverlapping(in BoundingBox box, Span<int> found)
    {
        var firstRow = GetRowIndex(box.Min.Y - maxBoxHeight);
        var count = sortedBoxes.FindOverlapping(box, firstRow == 0 ? 0 : rowEnds[firstRow - 1], rowEnds[GetRowIndex(box.Max.Y)], found);
        for (var i = 0; i < count; i++)
            found[i] = boxIndices[found[i]];
        return count;
    }

    private void FitRowsToBoxes(BoundingBoxTable boxes, int count)
    {
        bottom = float.PositiveInfinity;
        maxBoxHeight = 0;
        var highest = float.NegativeInfinity;
        for (var i = 0; i < count; i++)
        {
            // The box of a polygon without points is NaN. Comparisons with < and > ignore it, but Math.Min would return NaN.
            var box = boxes[i];
            bottom = box.Min.Y < bottom ? box.Min.Y : bottom;
            highest = box.Min.Y > highest ? box.Min.Y : highest;
            maxBoxHeight = box.Max.Y - box.Min.Y > maxBoxHeight ? box.Max.Y - box.Min.Y : maxBoxHeight;
        }

        rowsPerUnit = highest > bottom ? RowCount / (highest - bottom) : 0;
    }

    private int GetRowIndex(float height) => Math.Clamp((int)((height - bottom) * rowsPerUnit), 0, RowCount - 1);
}
