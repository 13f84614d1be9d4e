namespace Proj_pavik.UI.MainMenu;

/// <summary>The list of the bag's pieces in a window. It has only as many cells as are in sight, and reuses them while the player scrolls.</summary>
/// <param name="list">The outlet with the <see cref="LoopListView"/>.</param>
/// <param name="bind">Tells a new cell which window it belongs to.</param>
internal sealed class EquipmentGrid(BaseUI window, string list, Action<BagSlotItem> bind)
{
    private const float RingMargin = 24;
    private const float ScrollSeconds = 0.2f;

    private readonly Cells<BagSlotItem> cells = window.Cells<BagSlotItem>(list);
    private readonly LoopListView listView = window.Get<LoopListView>(list);

    public void Show(List<EquipmentRunTimeData> pieces)
    {
        if (cells.Count == 0)
            Build(pieces);
        else
            listView.ChangeData(pieces, multiple: true);
        window.Get("Empty").SetActive(pieces.Count == 0);
    }

    /// <summary>Adds room below the last pieces, so that they can be scrolled above a window that covers the list up to this height; 0 for none.</summary>
    public void ReserveBottomSpace(float height)
        => listView.bottomPadding = height > 0 ? height - listView.SceneObject.RectTransform.OffsetMin.Y + RingMargin : 0;

    public void ScrollIntoView(EquipmentRunTimeData piece) => listView.ScrollIntoView(piece, ScrollSeconds);

    public void ScrollToTop() => listView.mScrollRect.NormalizedPosition = Vector2.UnitY;

    private void Build(List<EquipmentRunTimeData> pieces)
    {
        cells.Show(Enumerable.Range(0, listView.GetRenderCount()), (cell, _) => bind(cell));
        listView.UpdateMultipleRect(pieces, listView.CellCountMultiple);
        listView.InitLoopList(cells, pieces);
    }
}
