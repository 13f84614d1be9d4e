namespace Proj_pavik;

/// <summary>Lets the player drag an object. The object is hidden during the drag, and the listener has to show what is being dragged.</summary>
public sealed class ImgDragControl : Component, IBeginDragListener, IDragListener, IEndDragListener
{
    /// <summary>Objects that are hidden during a drag.</summary>
    public SceneObject[] onDragStateLst = [];

    private Action? beginListener;
    private Action? dragListener;
    private Action? endListener;

    /// <summary>Whether a drag is running. Still true while the listener for its end is called, so that a click that ends a drag can be recognised.</summary>
    public bool IsOnDrag { get; private set; }

    public void AddListener(Action? onBegin, Action? onDrag, Action? onEnd)
    {
        beginListener = onBegin;
        dragListener = onDrag;
        endListener = onEnd;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        Show(false);
        IsOnDrag = true;
        beginListener?.Invoke();
    }

    public void OnDrag(PointerEvent pointer) => dragListener?.Invoke();

    public void OnEndDrag(PointerEvent pointer)
    {
        Show(true);
        endListener?.Invoke();
        IsOnDrag = false;
    }

    private void Show(bool isShown)
    {
        foreach (var part in onDragStateLst)
            part.SetActive(isShown);
        GetComponent<Image>()?.SetAlpha(isShown ? 1 : 0);
    }
}
