namespace Ferrox;

/// <summary>Calls back when its object is dragged or clicked. The click at the end of a drag does not count.</summary>
public sealed class DragEventListener : Component, IDragListener, IBeginDragListener, IEndDragListener, IDropListener, IPointerClickListener
{
    public EventListener.PointerDataDelegate? onDrag;
    public EventListener.PointerDataDelegate? onBeginDrag;
    public EventListener.PointerDataDelegate? onEndDrag;
    public EventListener.PointerDataDelegate? onDrop;
    public EventListener.PointerDataDelegate? onClick;

    /// <summary>Data for the caller of <see cref="Get"/>. The listener itself does not use it.</summary>
    public object? arg;

    private bool isDragging;

    /// <summary>Finds or adds the listener of this object, and sets its argument.</summary>
    public static DragEventListener Get(SceneObject target, object? arg)
    {
        var listener = target.GetComponent<DragEventListener>() ?? target.AddComponent<DragEventListener>();
        listener.arg = arg;
        return listener;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        isDragging = true;
        onBeginDrag?.Invoke(pointer);
    }

    public void OnDrag(PointerEvent pointer) => onDrag?.Invoke(pointer);

    public void OnEndDrag(PointerEvent pointer)
    {
        isDragging = false;
        onEndDrag?.Invoke(pointer);
    }

    public void OnDrop(PointerEvent pointer)
    {
        isDragging = false;
        onDrop?.Invoke(pointer);
    }

    // At the end of a drag there is a click, too, before OnEndDrag. This click is not reported.
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isDragging)
            onClick?.Invoke(pointer);
    }
}
