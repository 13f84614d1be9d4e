/*
 * Keeps the selection as a flag in the entries themselves and passes changes on to their cells.
 * SetSelect and KillSelect go through the entries by way of SetSelected, which works through the
 * cell if the entry has one and otherwise only sets the flag. A cell bound later reads the flag in
 * Render, so scrolling doesn't lose the selection.
 */
namespace UIComponent;

/// <summary>The data of a list in which one entry is selected at a time. The cells have to implement <see cref="IDynamicRenderSelect"/>.</summary>
public class DynamicListProviderSelection<D> : DynamicListProvider<D> where D : ISelectData
{
    public override DynamicRenderItem CreateRenderItem()
        => new DynamicRenderItemSeletion { dynamicListProvider = this, dynamicListProviderSelection = this };

    /// <summary>Selects that entry and deselects all others.</summary>
    public void SetSelect(int index, bool centre, float duration)
    {
        if (index < 0)
            return;
        var chosen = GetData(index);
        SetSelected(index, isChosen: true);
        // Compared by reference, so an object that is in the list twice stays selected.
        for (var i = 0; i < GetListCount(); i++)
            if (!ReferenceEquals(GetData(i), chosen))
                SetSelected(i, isChosen: false);
        if (centre)
            CenteredWithIndex(index, duration);
    }

    public void KillSelect()
    {
        for (var i = 0; i < GetListCount(); i++)
            SetSelected(i, isChosen: false);
    }

    private void SetSelected(int index, bool isChosen)
    {
        var data = GetData(index);
        if (data.Selected == isChosen)
            return;
        // No cell is found for an entry out of view, nor between UpdateList and the next binding
        // of cells.
        if (_dynamicList.GetItem(index) is not DynamicRenderItemSeletion seen)
            data.Selected = isChosen;
        else if (isChosen)
            seen.Select(data);
        else
            seen.Deselect(data);
    }

    /// <summary>Binds a cell to its entry, and also tells the cell whether the entry is selected.</summary>
    public class DynamicRenderItemSeletion : DynamicRenderItem
    {
        public IDynamicRenderSelect? dynamicRenderSelect { get; private set; }

        public required DynamicListProviderSelection<D> dynamicListProviderSelection { get; init; }

        public override void Render()
        {
            base.Render();
            // An unselected entry causes no call here, so a reused cell has to clear its selected
            // look in OnRenderer.
            if (rect is not null && dynamicListProviderSelection.GetData(rect.Index).Selected)
                OnSelect();
        }

        public void Select(D data)
        {
            if (data.Selected)
                return;
            data.Selected = true;
            OnSelect();
        }

        public void Deselect(D data)
        {
            if (!data.Selected)
                return;
            data.Selected = false;
            OnDeSelect();
        }

        public void OnSelect() => dynamicRenderSelect?.OnSelect();

        public void OnDeSelect() => dynamicRenderSelect?.OnDeSelect();

        /// <summary>
        /// Runs when baseItem is set; without the interface this is null, and OnSelect and
        /// OnDeSelect do nothing.
        /// </summary>
        protected override void OnBaseItemSet() => dynamicRenderSelect = baseItem as IDynamicRenderSelect;
    }
}
