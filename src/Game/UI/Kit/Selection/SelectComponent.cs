namespace Proj_pavik;

/// <summary>An object that the player can select by a click. A <see cref="SelectGroup"/> can limit how many are selected at the same time.</summary>
public sealed class SelectComponent : Component, IPointerClickListener
{
    public SelectGroup? selectGroup;

    /// <summary>Whether a click on a selected element selects it again instead of deselecting it.</summary>
    public bool canDoubleClick;

    [TemplateField] private bool selectState;

    public SelectComponent() => OnSelected = DefaultOnSelected;

    public bool IsSelected => selectState;

    /// <summary>Called when the selection changes, with whether the element is selected now.</summary>
    public Action<bool>? OnSelected { get; set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        selectState = canDoubleClick || !selectState;
        RequestSelect(selectState);
    }

    public void RequestSelect(bool state)
    {
        OnSelected ??= DefaultOnSelected;
        if (selectGroup.IsAlive())
            selectGroup.OnSelected(state, this);
        else
            OnSelected(state);
    }

    public void DefaultOnSelected(bool state) => ChangeState(state);

    /// <summary>Sets the state without calling <see cref="OnSelected"/>.</summary>
    public void ChangeState(bool state) => selectState = state;
}
