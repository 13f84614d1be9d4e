namespace Ferrox;

/// <summary>Hands drags of its object to callbacks, and clicks that do not end a drag.</summary>
public sealed class DragEventListener : Component, IDrag, IBeginDrag, IEndDrag, IDrop, IPointerClick
{
    public EventListener.PointerDataDelegate? onDrag;
    public EventListener.PointerDataDelegate? onBeginDrag;
    public EventListener.PointerDataDelegate? onEndDrag;
    public EventListener.PointerDataDelegate? onDrop;
    public EventListener.PointerDataDelegate? onClick;

    /// <summary>For whoever asked for the listener; it never reads this itself.</summary>
    public object? arg;

    private bool isDragging;

    /// <summary>The object's listener, added when there is none; it takes over the argument each time.</summary>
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

    // The click that ends a drag comes before the drag's end.
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isDragging)
            onClick?.Invoke(pointer);
    }
}
