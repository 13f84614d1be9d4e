namespace Proj_pavik.UI.MainMenu;

/// <summary>Cells that stand in a template already, each in a place of its own.</summary>
internal static class PlacedCells
{
    /// <summary>The cells below that object, in order.</summary>
    public static List<TCell> Bind<TCell>(SceneObject parent) where TCell : BaseItem, new()
    {
        var cells = new List<TCell>();
        for (var i = 0; i < parent.Transform.ChildCount; i++)
        {
            var cell = new TCell();
            cell.InstantiateNoNewItem(parent.Transform.GetChild(i).SceneObject);
            cells.Add(cell);
        }

        return cells;
    }
}
