namespace Ferrox;

/// <summary>Passes the events of its object to callbacks, one for each kind. It ignores drags, so that lists can be scrolled by their cells.</summary>
public sealed class EventListener : Component,
    IPointerClickListener, IPointerDownListener, IPointerEnterListener, IPointerExitListener, IPointerUpListener,
    ISelectListener, IUpdateSelectedListener, INavigateListener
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

    /// <summary>Called for an event without data, such as a selection.</summary>
    public delegate void BaseDataDelegate();

    /// <summary>Called with the direction of one step: x to the right, y up.</summary>
    public delegate void AxisDataDelegate(Vector2 direction);

    /// <summary>Finds or adds the listener of a scene object, or of a component's object.</summary>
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

    public void OnNavigate(Vector2 direction) => onMove?.Invoke(direction);
}
