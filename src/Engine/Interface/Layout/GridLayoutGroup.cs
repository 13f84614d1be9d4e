namespace Pavik.Engine;

/// <summary>Places the children in cells of one size, row by row from the upper left.</summary>
public sealed class GridLayoutGroup : LayoutGroup
{
    [field: TemplateField]
    public Vector2 CellSize { get; set => SetAndInvalidateLayout(ref field, value); } = new(100, 100);

    [field: TemplateField]
    public Vector2 Spacing { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>The number of columns. If this is 0, it follows from <see cref="RowCount"/>; if both are 0, from the room that the grid has.</summary>
    [field: TemplateField]
    public int ColumnCount { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public int RowCount { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>Whether the cells are filled column by column, not row by row.</summary>
    [field: TemplateField]
    public bool FillsColumnsFirst { get; set => SetAndInvalidateLayout(ref field, value); }

    internal override bool ControlsSize(int axis) => true;

    internal override void Arrange(int axis)
    {
        if (axis == 0)
        {
            // The number of columns may depend on the height, which is not known yet. Only the children's width is set here; their places follow later.
            foreach (ref readonly var item in Items)
                item.Child.PlaceByLayout(0, PaddingLeft, CellSize.X);
            return;
        }

        var main = FillsColumnsFirst ? 1 : 0;
        var lineLength = GetLineCount(main, CountFittingCells(main));
        var used = Vector2.Zero;
        used[main] = Math.Min(lineLength, Items.Length);
        used[1 - main] = CountNeededLines(Items.Length, lineLength);
        var start = new Vector2(GetCellsStart(0, used.X), GetCellsStart(1, used.Y));
        for (var i = 0; i < Items.Length; i++)
        {
            var (line, place) = Math.DivRem(i, lineLength);
            var cell = main == 0 ? new Vector2(place, line) : new Vector2(line, place);
            var at = start + cell * (CellSize + Spacing);
            Items[i].Child.PlaceByLayout(0, at.X, CellSize.X);
            Items[i].Child.PlaceByLayout(1, at.Y, CellSize.Y);
        }
    }

    private protected override SizeRequest MeasureItems(int axis)
    {
        // If neither columns nor rows are set, the grid prefers to be about square.
        var wanted = axis == 0 ? (int)MathF.Ceiling(MathF.Sqrt(Items.Length)) : CountNeededLines(Items.Length, CountFittingCells(0));
        var isFree = axis == 0 && ColumnCount <= 0 && RowCount <= 0;
        var preferred = GetCellsLength(axis, GetLineCount(axis, wanted)) + GetTotalPadding(axis);
        return new SizeRequest(isFree ? GetCellsLength(axis, 1) + GetTotalPadding(axis) : preferred, preferred, 0);
    }

    /// <summary>
    /// Returns the number of columns (axis 0) or rows (axis 1). If it is not set, it follows from the other one;
    /// if neither is set, it is <paramref name="free"/>.
    /// </summary>
    private int GetLineCount(int axis, int free)
    {
        var (own, other) = axis == 0 ? (ColumnCount, RowCount) : (RowCount, ColumnCount);
        if (own > 0)
            return own;
        return other > 0 ? Math.Max(1, CountNeededLines(Items.Length, other)) : free;
    }

    private int CountFittingCells(int axis)
    {
        var step = CellSize[axis] + Spacing[axis];
        // The small extra makes up for rounding errors; without it, a cell that just fits could be left out.
        var room = RectTransform.Rect.Size[axis] - GetTotalPadding(axis) + Spacing[axis] + 0.001f;
        return step > 0 ? Math.Max(1, (int)(room / step)) : Math.Max(1, Items.Length);
    }

    private float GetCellsLength(int axis, float cells) => cells > 0 ? cells * (CellSize[axis] + Spacing[axis]) - Spacing[axis] : 0;

    private float GetCellsStart(int axis, float cells)
        => GetLeadingPadding(axis) + (RectTransform.Rect.Size[axis] - GetTotalPadding(axis) - GetCellsLength(axis, cells)) * GetLeadingSpaceShare(axis);

    private static int CountNeededLines(int cells, int lineLength) => (cells + lineLength - 1) / lineLength;
}
