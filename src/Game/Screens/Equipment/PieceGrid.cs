namespace Proj_pavik.UI.MainMenu;

/// <summary>The list of the bag's pieces in a window. It has only as many cells as are in sight, and fills them with other pieces while the player scrolls.</summary>
/// <param name="list">The outlet with the <see cref="LoopListView"/>.</param>
/// <param name="bind">Tells a new cell which window it belongs to.</param>
internal sealed class PieceGrid(BaseUI window, string list, Action<BagSlotItem> bind)
{
    private const float RoomForRing = 24;
    private const float GlideSeconds = 0.2f;

    private readonly Cells<BagSlotItem> cells = window.Cells<BagSlotItem>(list);
    private readonly LoopListView view = window.Get<LoopListView>(list);

    public void Show(List<EquipmentRunTimeData> pieces)
    {
        if (cells.Count == 0)
            Build(pieces);
        else
            view.ChangeData(pieces, multiple: true);
        window.Get("Empty").SetActive(pieces.Count == 0);
    }

    /// <summary>Adds room below the last pieces, so that they can be scrolled above a window that covers the list up to this height; 0 for none.</summary>
    public void LeaveRoom(float height) => view.bottomPadding = height > 0 ? height - view.SceneObject.RectTransform.OffsetMin.Y + RoomForRing : 0;

    public void BringIntoSight(EquipmentRunTimeData piece) => view.BringIntoSight(piece, GlideSeconds);

    public void ScrollToTop() => view.mScrollRect.NormalizedPosition = Vector2.UnitY;

    private void Build(List<EquipmentRunTimeData> pieces)
    {
        cells.Show(Enumerable.Range(0, view.GetRenderCount()), (cell, _) => bind(cell));
        view.UpdateMultipleRect(pieces, view.MultipleOfEmptyCells);
        view.InitLoopList(cells, pieces);
    }
}
