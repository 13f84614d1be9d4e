using System.Collections;

namespace Proj_pavik;

/// <summary>
/// Shows a long grid with a few cells, which are reused while the player scrolls. The screen creates <see cref="GetRenderCount"/> of them for
/// <see cref="InitLoopList"/>. The content's pivot has to be in the middle of its upper edge, that of the cells in the middle of their left edge.
/// </summary>
public class LoopListView : Component
{
    public RectTransform maskRectTrans = null!;
    public RectTransform Content = null!;
    public ScrollView mScrollRect = null!;
    public float topPadding;
    public float leftPadding;

    /// <summary>Empty space below the last row, so that buttons over the lower end of the list don't cover it.</summary>
    public float bottomPadding;

    public Vector2 CellSize;
    public Vector2 SpacingSize;
    public int ColumnCount = 1;

    /// <summary>If the list has empty cells, the number of all cells is a multiple of this.</summary>
    public int CellCountMultiple = 3;

    /// <summary>The number of cells. <see cref="LocateRenderItemAtIndex"/> needs it, so as not to scroll beyond the last row.</summary>
    public int mRendererCount;

    private readonly List<IRenderItem> itemLst = [];
    private readonly object?[] itemArguments = new object?[1];
    private MyRect[] cellRects = [];
    private IList dataLst = Array.Empty<object>();
    private Vector2 viewSize;
    private bool hasScrollListener;
    private Tween? scrollTween;

    private Vector2 CellStride => CellSize + SpacingSize;

    /// <summary>Returns the number of cells that the list needs: enough to fill the visible area, and one more row.</summary>
    public int GetRenderCount()
    {
        viewSize = maskRectTrans.Rect.Size;
        if (!hasScrollListener)
            mScrollRect.Changed.Add(_ => ShowVisibleCells());
        hasScrollListener = true;
        return ColumnCount * ((int)MathF.Ceiling(viewSize.Y / CellStride.Y) + 1);
    }

    /// <summary>Calculates the position of each entry. To be called before <see cref="InitLoopList"/>.</summary>
    public void UpdateRect(IList data)
    {
        dataLst = data;
        CalculateCellRects(data.Count);
    }

    /// <summary>Calculates the position of each entry, and adds empty cells that fill the visible area and the last row.</summary>
    public void UpdateMultipleRect(IList data, int multiple)
    {
        dataLst = data;
        var count = Math.Max(data.Count, GetRenderCount());
        CalculateCellRects((count + multiple - 1) / multiple * multiple);
    }

    /// <param name="views">The cells. Each must have an <see cref="IRenderItem"/> on its object.</param>
    public void InitLoopList(IReadOnlyList<UIObject> views, IList data)
    {
        itemLst.Clear();
        for (var i = 0; i < views.Count; i++)
        {
            var item = views[i].gameObject.GetComponent<IRenderItem>()!;
            item.rect = i < cellRects.Length ? cellRects[i] : null;
            PlaceItem(item, i);
            itemLst.Add(item);
            if (i < data.Count)
                SetItemData(item, data[i]);
        }
    }

    /// <param name="multiple">Whether empty cells are added, see <see cref="UpdateMultipleRect"/>.</param>
    public void ChangeData(IList data, bool multiple)
    {
        if (multiple)
            UpdateMultipleRect(data, CellCountMultiple);
        else
            UpdateRect(data);
        RefreshVisibleCells();
    }

    /// <summary>Scrolls to that row at once, so that it is at the top.</summary>
    public void SetIndex(int index)
    {
        Content.AnchoredPosition = new Vector2(0, CellSize.Y * index + SpacingSize.Y * (index - 1));
        ShowVisibleCells();
    }

    /// <summary>Scrolls just far enough to show the whole row of that entry, above the padding at the bottom.</summary>
    public void ScrollIntoView(object data, float duration)
    {
        var index = dataLst.IndexOf(data);
        if (index < 0)
            return;
        var top = topPadding + CellStride.Y * (index / ColumnCount);
        var nearest = Math.Min(Content.AnchoredPosition.Y, top - topPadding);
        ScrollTo(Math.Max(nearest, top + CellSize.Y + bottomPadding - viewSize.Y), duration);
    }

    public void RemoveData(object data)
    {
        if (!dataLst.Contains(data))
        {
            Utils_Log.LogError($"移除数据错误，当前数据列表中不存在该数据：{data}");
            return;
        }

        dataLst.Remove(data);
        CalculateCellRects(dataLst.Count);
        RefreshVisibleCells();
    }

    public virtual void LocateRenderItemAtTarget(object data, float duration) => LocateRenderItemAtIndex(dataLst.IndexOf(data), duration);

    /// <summary>Scrolls until the row of that entry is at the top.</summary>
    public virtual void LocateRenderItemAtIndex(int index, float duration)
    {
        if (index < 0 || index > dataLst.Count - 1)
            Utils_Log.LogError("要查询的数据不存在");
        // Not below 0, because a list that fits into the view doesn't scroll.
        index = Math.Max(0, Math.Min(index, dataLst.Count - mRendererCount + 2));
        ScrollTo(topPadding + CellStride.Y * (index / ColumnCount), duration);
    }

    private void ScrollTo(float position, float duration)
    {
        scrollTween?.Kill();
        scrollTween = Content.TweenAnchoredPosition(Content.AnchoredPosition with { Y = position }, duration).EndWhenDestroyed(this);
    }

    private void CalculateCellRects(int count)
    {
        cellRects = new MyRect[count];
        for (var i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, ColumnCount);
            cellRects[i] = new MyRect(leftPadding + column * CellStride.X, -row * CellStride.Y - CellSize.Y - topPadding, CellSize.X, CellSize.Y, i);
        }

        Content.Height = (count + ColumnCount - 1) / ColumnCount * CellStride.Y + bottomPadding;
    }

    private void RefreshVisibleCells()
    {
        foreach (var item in itemLst)
            item.rect = null;
        ShowVisibleCells();
    }

    private void ShowVisibleCells()
    {
        var view = new Rect(0, -viewSize.Y - Content.AnchoredPosition.Y, viewSize.X, viewSize.Y);
        foreach (var item in itemLst)
            if (item.rect is not null && !item.IsOverlap(view))
                item.rect = null;
        foreach (var cell in cellRects)
            if (cell.IsOverlap(view) && !IsShown(cell.Index))
                Show(cell);
    }

    private bool IsShown(int index)
    {
        foreach (var item in itemLst)
            if (item.rect?.Index == index)
                return true;
        return false;
    }

    private void Show(MyRect cell)
    {
        var item = itemLst.Find(static item => item.rect is null) ?? throw new InvalidOperationException("未找到空渲染格");
        item.rect = cell;
        PlaceItem(item, cell.Index);
        if (cell.Index < dataLst.Count)
            SetItemData(item, dataLst[cell.Index]);
    }

    private void SetItemData(IRenderItem item, object? data)
    {
        itemArguments[0] = data;
        item.SetData(itemArguments);
    }

    private void PlaceItem(IRenderItem item, int index)
    {
        var (row, column) = Math.DivRem(index, ColumnCount);
        item.go.Transform.LocalPosition = new Vector3(
            leftPadding + column * CellStride.X - Content.Rect.Width / 2, -CellSize.Y / 2 - row * CellStride.Y - topPadding, 0);
    }
}
