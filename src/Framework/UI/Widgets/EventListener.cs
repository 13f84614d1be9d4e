namespace Ferrox;

/// <summary>Hands what happens to its object in the interface to one callback for each kind; drags pass it by, so that lists can be pulled by their cells.</summary>
public sealed class EventListener : Component,
    IPointerClick, IPointerDown, IPointerEnter, IPointerExit, IPointerUp, ISelect, IUpdateSelected, IMove
{
    public PointerDataDelegate? onClick;
    public PointerDataDelegate? onDown;
    public PointerDataDelegate? onEnter;
    public PointerDataDelegate? onExit;
    public PointerDataDelegate? onUp;
    public BaseDataDelegate? onSelect;
    public BaseDataDelegate? onUpdateSelect;
    public AxisDataDelegate? onMove;

    public delegate void PointerDataDelegate(PointerEvent pointer);

    /// <summary>Being selected has no data of its own.</summary>
    public delegate void BaseDataDelegate();

    /// <summary>Takes one step: x right, y up.</summary>
    public delegate void AxisDataDelegate(Vector2 direction);

    /// <summary>The listener of a scene object or of a component's object, added when there is none.</summary>
    public static EventListener Get(EngineObject target)
    {
        var owner = target as SceneObject ?? ((Component)target).SceneObject;
        return owner.GetComponent<EventListener>() ?? owner.AddComponent<EventListener>();
    }

    public void OnPointerClick(PointerEvent pointer) => onClick?.Invoke(pointer);

    public void OnPointerDown(PointerEvent pointer) => onDown?.Invoke(pointer);

    public void OnPointerEnter(PointerEvent pointer) => onEnter?.Invoke(pointer);

    public void OnPointerExit(PointerEvent pointer) => onExit?.Invoke(pointer);

    public void OnPointerUp(PointerEvent pointer) => onUp?.Invoke(pointer);

    public void OnSelect() => onSelect?.Invoke();

    public void OnUpdateSelected() => onUpdateSelect?.Invoke();

    public void OnMove(Vector2 direction) => onMove?.Invoke(direction);
}
