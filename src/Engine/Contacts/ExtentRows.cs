namespace Pavik.Engine;

/// <summary>The boxes of a layer with many colliders, sorted into rows by height, so that another box is compared only with the boxes in the rows around it.</summary>
internal sealed class ExtentRows
{
    private const int RowCount = 128;

    private readonly ExtentTable sorted = new();
    private readonly int[] rowEnds = new int[RowCount];
    private int[] slots = [];
    private int[] rows = [];
    private float bottom;
    private float rowsPerUnit;
    private float tallest;

    public void Fill(ExtentTable extents, int count)
    {
        if (slots.Length < count)
        {
            slots = new int[count * 2];
            rows = new int[count * 2];
        }

        sorted.MakeRoom(count);
        Measure(extents, count);

        Array.Clear(rowEnds);
        for (var i = 0; i < count; i++)
            rowEnds[rows[i] = RowOf(extents[i].Min.Y)]++;
        for (var row = 1; row < RowCount; row++)
            rowEnds[row] += rowEnds[row - 1];
        for (var i = count - 1; i >= 0; i--)
        {
            // Fills each row from its end, so after the loop rowEnds holds where each row starts. Each row starts where the one before ends, so moving these numbers by one place turns them into ends again.
            var place = --rowEnds[rows[i]];
            slots[place] = i;
            sorted[place] = extents[i];
        }

        rowEnds.AsSpan(1).CopyTo(rowEnds);
        rowEnds[^1] = count;
    }

    /// <summary>Finds the same boxes as <see cref="ExtentTable.Find"/>, in another order.</summary>
    public int Find(in Extent extent, Span<int> found)
    {
        var firstRow = RowOf(extent.Min.Y - tallest);
        var count = sorted.Find(extent, firstRow == 0 ? 0 : rowEnds[firstRow - 1], rowEnds[RowOf(extent.Max.Y)], found);
        for (var i = 0; i < count; i++)
            found[i] = slots[found[i]];
        return count;
    }

    private void Measure(ExtentTable extents, int count)
    {
        bottom = float.PositiveInfinity;
        tallest = 0;
        var highest = float.NegativeInfinity;
        for (var i = 0; i < count; i++)
        {
            // The box of a polygon without points is NaN. Comparisons with < and > ignore it, but Math.Min would return NaN.
            var extent = extents[i];
            bottom = extent.Min.Y < bottom ? extent.Min.Y : bottom;
            highest = extent.Min.Y > highest ? extent.Min.Y : highest;
            tallest = extent.Max.Y - extent.Min.Y > tallest ? extent.Max.Y - extent.Min.Y : tallest;
        }

        rowsPerUnit = highest > bottom ? RowCount / (highest - bottom) : 0;
    }

    private int RowOf(float height) => Math.Clamp((int)((height - bottom) * rowsPerUnit), 0, RowCount - 1);
}
