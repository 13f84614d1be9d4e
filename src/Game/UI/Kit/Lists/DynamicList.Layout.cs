namespace Proj_pavik;

/// <content>Where the entries stand: in lines of equal cells, downwards or to the right.</content>
public sealed partial class DynamicList
{
    public Direction m_direction = Direction.Vertical;
    public ColumnAlignment m_ColumnAlignment = ColumnAlignment.Left;

    /// <summary>Between columns, and between rows.</summary>
    public Vector2 SpacingSize;

    /// <summary>Puts as many into a line as there is room for, in place of <see cref="RowOrColumnCount"/>.</summary>
    public bool AutoAdapt = true;

    public int RowOrColumnCount = 1;

    /// <summary>How much further on each line stands than it would, with all behind it.</summary>
    public float[] SpaceList = [];

    private DynamicItemRect[] itemRects = [];
    private Vector2 itemSize;
    private Vector2 viewSize;
    private int lineItemCount;

    /// <summary>Which way the lines of a list follow each other.</summary>
    public enum Direction
    {
        Vertical,
        Horizontal,
    }

    /// <summary>Where the entries of a row stand.</summary>
    public enum ColumnAlignment
    {
        Left,
        Middle,
        Right,
    }

    private RectTransform Content => SceneObject.RectTransform;

    private bool IsVertical => m_direction == Direction.Vertical;

    private int Axis => IsVertical ? 1 : 0;

    private Vector2 Pitch => itemSize + SpacingSize;

    public void SetSpaceList(float[] gaps) => SpaceList = gaps;

    public int GetSpaceListLength() => SpaceList.Length;

    private void Measure()
    {
        viewSize = ((RectTransform)Transform.Parent!).Rect.Size;
        // A template without a size would fit into the view for ever.
        if (itemSize == Vector2.Zero)
            itemSize = Vector2.Max(prefabItem!.RectTransform.Rect.Size, Vector2.One);
        lineItemCount = AutoAdapt ? CountFitting(1 - Axis) : RowOrColumnCount;
    }

    private int CountFitting(int across)
    {
        var (length, size, gap) = (viewSize[across], itemSize[across], SpacingSize[across]);
        var count = 1;
        while (count * size < length && (count + 1) * size + count * gap <= length)
            count++;
        return count;
    }

    private void PlaceItems(int count)
    {
        // A single row that is not full is aligned by what it has.
        lineItemCount = Math.Clamp(count, 1, lineItemCount);
        var start = IsVertical ? RowStart() : 0;
        itemRects = new DynamicItemRect[count];
        for (var i = 0; i < count; i++)
        {
            var (line, place) = Math.DivRem(i, lineItemCount);
            var corner = IsVertical
                ? new Vector2(start + place * Pitch.X, -line * Pitch.Y - itemSize.Y - ExtraSpaceBefore(line))
                : new Vector2(ExtraSpaceBefore(line) + line * Pitch.X + itemSize.X, place * Pitch.Y);
            itemRects[i] = new DynamicItemRect(new Rect(corner.X, corner.Y, itemSize.X, itemSize.Y), i);
        }
    }

    private float RowStart() => m_ColumnAlignment switch
    {
        ColumnAlignment.Left => 0,
        ColumnAlignment.Right => viewSize.X - lineItemCount * Pitch.X - SpacingSize.X,
        ColumnAlignment.Middle => viewSize.X / 2 - lineItemCount / 2 * Pitch.X + (lineItemCount % 2 == 1 ? -itemSize.X : SpacingSize.X) / 2,
        _ => throw new InvalidOperationException("错误"),
    };

    private float ExtraSpaceBefore(int line)
    {
        var space = 0f;
        for (var i = 0; i < SpaceList.Length && i <= line; i++)
            space += SpaceList[i];
        return space;
    }

    private void SizeContent(int count)
    {
        var lines = (count + lineItemCount - 1) / lineItemCount;
        var length = ExtraSpaceBefore(lines) + lines * Pitch[Axis];
        if (IsVertical)
            Content.Height = length;
        else
            Content.Width = length;
        if (mScrollRect is null)
            return;
        var scrolls = keepScroll || length > viewSize[Axis];
        (mScrollRect.Horizontal, mScrollRect.Vertical) = (!IsVertical && scrolls, IsVertical && scrolls);
        // What had been scrolled could never be pulled back.
        if (!scrolls)
            MoveTo(StartOfList());
    }

    // The area that is seen, in the terms of the rectangles: those of columns are measured from their right edges.
    private Rect SeenArea()
    {
        var position = Content.AnchoredPosition;
        return IsVertical
            ? new Rect(0, -viewSize.Y - position.Y, viewSize.X, viewSize.Y)
            : new Rect(itemSize.X - position.X, 0, viewSize.X, viewSize.Y);
    }
}
