namespace Proj_pavik;

/// <summary>Lets a screen use its own cells in a <see cref="LoopListView"/>: it calls the screen's code when a cell has to show another entry.</summary>
public class RenderItem : Component, IRenderItem
{
    private MyRect? displayedRect;
    private Action<object?>? onSetData;
    private Action? onRemoveData;
    private bool needActive = true;

    public virtual SceneObject go => SceneObject;

    public virtual MyRect? rect
    {
        get => displayedRect;
        set
        {
            onRemoveData?.Invoke();
            if (needActive)
                SceneObject.SetActive(value is not null);
            displayedRect = value;
        }
    }

    /// <param name="onData">Called with the entry that the cell has to show.</param>
    /// <param name="onRemove">Called when the cell has to become empty.</param>
    public void AddListener(Action<object?> onData, Action? onRemove)
    {
        onSetData = onData;
        onRemoveData = onRemove;
    }

    public virtual void SetNeedActive(bool flag) => needActive = flag;

    public virtual void SetData(object?[] data) => onSetData?.Invoke(data[0]);

    public virtual bool IsOverlap(Rect other) => displayedRect?.IsOverlap(other) == true;

    public virtual void RemoveData() => onRemoveData?.Invoke();
}
