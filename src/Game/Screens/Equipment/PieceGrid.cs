namespace Proj_pavik.UI.MainMenu;

/// <summary>Pieces of the bag as a window lists them: a few cells that show one after another, and a word when there is none.</summary>
/// <param name="list">The outlet with the <see cref="LoopListView"/>.</param>
/// <param name="content">The outlet that takes the cells.</param>
/// <param name="bind">Tells a new cell whose it is.</param>
internal sealed class PieceGrid(BaseUI window, string list, string content, Action<BagSlotItem> bind)
{
    private readonly List<BagSlotItem> cells = [];
    private readonly LoopListView view = window.Get<LoopListView>(list);

    public void Show(List<EquipmentRunTimeData> pieces)
    {
        if (cells.Count == 0)
            Build(pieces);
        else
            view.ChangeData(pieces, multiple: true);
        window.Get("Empty").SetActive(pieces.Count == 0);
    }

    public void ScrollToTop() => view.mScrollRect.NormalizedPosition = Vector2.UnitY;

    private void Build(List<EquipmentRunTimeData> pieces)
    {
        for (var i = view.GetRenderCount(); i > 0; i--)
        {
            var cell = new BagSlotItem();
            cell.Instantiate(window.Get("BagSlotItem"), window.Get(content).Transform);
            cells.Add(cell);
            cell.gameObject.Name = $"{cells.Count}";
            bind(cell);
        }

        view.UpdateMultipleRect(pieces, view.MultipleOfEmptyCells);
        view.InitLoopList(cells, pieces);
    }
}
