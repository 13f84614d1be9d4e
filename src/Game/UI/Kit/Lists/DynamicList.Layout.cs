namespace Proj_pavik;

/// <content>The positions of the entries: lines of equal cells, which follow each other downwards or to the right.</content>
public sealed partial class DynamicList
{
    public Direction m_direction = Direction.Vertical;
    public ColumnAlignment m_ColumnAlignment = ColumnAlignment.Left;

    /// <summary>The distance between columns (X) and between rows (Y).</summary>
    public Vector2 SpacingSize;

    /// <summary>Whether each line gets as many cells as fit into it, instead of <see cref="RowOrColumnCount"/>.</summary>
    public bool AutoAdapt = true;

    public int RowOrColumnCount = 1;

    /// <summary>Additional space before each line, which also moves all lines after it.</summary>
    public float[] SpaceList = [];

    private DynamicItemRect[] itemRects = [];
    private Vector2 itemSize;
    private Vector2 viewSize;
    private int lineItemCount;

    /// <summary>The direction in which the lines of a list follow each other.</summary>
    public enum Direction
    {
        Vertical,
        Horizontal,
    }

    /// <summary>How the entries of a row are aligned.</summary>
    public enum ColumnAlignment
    {
        Left,
        Middle,
        Right,
    }

    private RectTransform Content => SceneObject.RectTransform;

    private bool IsVertical => m_direction == Direction.Vertical;

    private int ScrollAxis => IsVertical ? 1 : 0;

    private Vector2 CellStride => itemSize + SpacingSize;

    public void SetSpaceList(float[] gaps) => SpaceList = gaps;

    public int GetSpaceListLength() => SpaceList.Length;

    private void MeasureLayout()
    {
        viewSize = ((RectTransform)Transform.Parent!).Rect.Size;
        // With a size of 0, GetFittingItemCount might never end.
        if (itemSize == Vector2.Zero)
            itemSize = Vector2.Max(prefabItem!.RectTransform.Rect.Size, Vector2.One);
        lineItemCount = AutoAdapt ? GetFittingItemCount(1 - ScrollAxis) : RowOrColumnCount;
    }

    private int GetFittingItemCount(int across)
    {
        var length = viewSize[across];
        var size = itemSize[across];
        var gap = SpacingSize[across];
        var count = 1;
        while (count * size < length && (count + 1) * size + count * gap <= length)
            count++;
        return count;
    }

    private void CalculateItemRects(int count)
    {
        // If there are fewer entries than fit into a row, the row is aligned by the number of these entries.
        lineItemCount = Math.Clamp(count, 1, lineItemCount);
        var start = IsVertical ? GetRowStartX() : 0;
        itemRects = new DynamicItemRect[count];
        for (var i = 0; i < count; i++)
        {
            var (line, place) = Math.DivRem(i, lineItemCount);
            var corner = IsVertical
                ? new Vector2(start + place * CellStride.X, -line * CellStride.Y - itemSize.Y - ExtraSpaceBefore(line))
                : new Vector2(ExtraSpaceBefore(line) + line * CellStride.X + itemSize.X, place * CellStride.Y);
            itemRects[i] = new DynamicItemRect(new Rect(corner.X, corner.Y, itemSize.X, itemSize.Y), i);
        }
    }

    private float GetRowStartX() => m_ColumnAlignment switch
    {
        ColumnAlignment.Left => 0,
        ColumnAlignment.Right => viewSize.X - lineItemCount * CellStride.X - SpacingSize.X,
        ColumnAlignment.Middle => viewSize.X / 2 - lineItemCount / 2 * CellStride.X + (lineItemCount % 2 == 1 ? -itemSize.X : SpacingSize.X) / 2,
        _ => throw new InvalidOperationException("错误"),
    };

    private float ExtraSpaceBefore(int line)
    {
        var space = 0f;
        for (var i = 0; i < SpaceList.Length && i <= line; i++)
            space += SpaceList[i];
        return space;
    }

    private void ResizeContent(int count)
    {
        var lines = (count + lineItemCount - 1) / lineItemCount;
        var length = ExtraSpaceBefore(lines) + lines * CellStride[ScrollAxis];
        if (IsVertical)
            Content.Height = length;
        else
            Content.Width = length;
        if (mScrollRect is null)
            return;
        var scrolls = keepScroll || length > viewSize[ScrollAxis];
        (mScrollRect.ScrollsHorizontally, mScrollRect.ScrollsVertically) = (!IsVertical && scrolls, IsVertical && scrolls);
        // A list that no longer scrolls would stay where it was scrolled to.
        if (!scrolls)
            JumpTo(GetStartPosition());
    }

    // The visible area in the coordinates of itemRects, whose X is the right edge of the cells if the list is horizontal.
    private Rect GetVisibleArea()
    {
        var position = Content.AnchoredPosition;
        return IsVertical
            ? new Rect(0, -viewSize.Y - position.Y, viewSize.X, viewSize.Y)
            : new Rect(itemSize.X - position.X, 0, viewSize.X, viewSize.Y);
    }
}
