namespace Proj_pavik.UI.MainMenu;

/// <summary>Pieces of the bag as a window lists them: a few cells that show one after another, and a word when there is none.</summary>
/// <param name="list">The outlet with the <see cref="LoopListView"/>.</param>
/// <param name="bind">Tells a new cell whose it is.</param>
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

    /// <summary>Something stands over the list up to that height, none for 0: the last pieces can be pulled above it.</summary>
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
