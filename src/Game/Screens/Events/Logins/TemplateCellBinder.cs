namespace Proj_pavik.UI.MainMenu;

/// <summary>Binds items to cells that are already in a window's template, each at its own position.</summary>
internal static class TemplateCellBinder
{
    /// <summary>Returns an item for each child of the object, in order.</summary>
    public static List<TCell> BindChildren<TCell>(SceneObject parent) where TCell : BaseItem, new()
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
