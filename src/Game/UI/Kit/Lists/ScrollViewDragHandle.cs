namespace Proj_pavik;

/// <summary>Tells a screen when the player drags the scroll view on the same object.</summary>
public sealed class ScrollViewDragHandle : Component, IBeginDragListener, IDragListener, IEndDragListener
{
    private Action? beginListener;
    private Action? dragListener;
    private Action? endListener;

    public void AddListener(Action? onBegin, Action? onDrag, Action? onEnd)
    {
        beginListener = onBegin;
        dragListener = onDrag;
        endListener = onEnd;
    }

    public void OnBeginDrag(PointerEvent pointer) => beginListener?.Invoke();

    public void OnDrag(PointerEvent pointer) => dragListener?.Invoke();

    public void OnEndDrag(PointerEvent pointer) => endListener?.Invoke();
}
