namespace Proj_pavik;

/// <summary>Something that can be chosen by a click; a <see cref="SelectGroup"/> may decide how many at a time.</summary>
public sealed class SelectComponent : Component, IPointerClick
{
    public SelectGroup? selectGroup;

    /// <summary>A click on what is chosen chooses it again, and never lets go.</summary>
    public bool canDoubleClick;

    [TemplateField] private bool selectState;

    public SelectComponent() => OnSelected = DefaultOnSelected;

    public bool IsSelected => selectState;

    /// <summary>Told whether it is chosen now.</summary>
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

    /// <summary>Tells nobody.</summary>
    public void ChangeState(bool state) => selectState = state;
}
