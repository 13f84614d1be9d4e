namespace Proj_pavik;

/// <summary>Tells a screen when the player drags the scroll view on the same object.</summary>
public sealed class ScrollViewDragHandle : Component, IBeginDrag, IDrag, IEndDrag
{
    private Action? begin;
    private Action? drag;
    private Action? end;

    public void AddListener(Action? onBegin, Action? onDrag, Action? onEnd)
    {
        begin = onBegin;
        drag = onDrag;
        end = onEnd;
    }

    public void OnBeginDrag(PointerEvent pointer) => begin?.Invoke();

    public void OnDrag(PointerEvent pointer) => drag?.Invoke();

    public void OnEndDrag(PointerEvent pointer) => end?.Invoke();
}
