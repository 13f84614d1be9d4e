/*
 * Pairs each listener interface with the one method to call on it, so that finding a handler and
 * calling it is written once, in EventKind. FindHandler climbs from an object to the nearest one
 * with a running listener, while Notify calls the listeners of just the object it is given. An
 * event meant for a parent therefore needs FindHandler first, and Notify on its result.
 */
namespace Pavik.Engine;

/// <summary>Every kind of event that the interface can tell.</summary>
internal static class EventKinds
{
    public static readonly EventKind<IPointerEnterListener, PointerEvent> Enter = new(static (handler, pointer) => handler.OnPointerEnter(pointer));
    public static readonly EventKind<IPointerExitListener, PointerEvent> Exit = new(static (handler, pointer) => handler.OnPointerExit(pointer));
    public static readonly EventKind<IPointerDownListener, PointerEvent> Down = new(static (handler, pointer) => handler.OnPointerDown(pointer));
    public static readonly EventKind<IPointerUpListener, PointerEvent> Up = new(static (handler, pointer) => handler.OnPointerUp(pointer));
    /// <summary>
    /// If a label without a click listener is hit inside a button that has one, FindHandler returns
    /// the button; IsClickable compares that result with its target.
    /// </summary>
    public static readonly EventKind<IPointerClickListener, PointerEvent> Click = new(static (handler, pointer) => handler.OnPointerClick(pointer));
    public static readonly EventKind<IBeginDragListener, PointerEvent> BeginDrag = new(static (handler, pointer) => handler.OnBeginDrag(pointer));
    public static readonly EventKind<IDragListener, PointerEvent> Drag = new(static (handler, pointer) => handler.OnDrag(pointer));
    public static readonly EventKind<IEndDragListener, PointerEvent> EndDrag = new(static (handler, pointer) => handler.OnEndDrag(pointer));
    public static readonly EventKind<IDropListener, PointerEvent> Drop = new(static (handler, pointer) => handler.OnDrop(pointer));
    public static readonly EventKind<IWheelListener, PointerEvent> Wheel = new(static (handler, pointer) => handler.OnWheel(pointer));
    /// <summary>
    /// The lambda drops the EventSystem, because OnSelect takes no argument. EventSystem.Select
    /// notifies Deselect first, and skips this event if a handler has changed the selection
    /// meanwhile.
    /// </summary>
    public static readonly EventKind<ISelectListener, EventSystem> Select = new(static (handler, _) => handler.OnSelect());
    public static readonly EventKind<IDeselectListener, EventSystem> Deselect = new(static (handler, _) => handler.OnDeselect());
    public static readonly EventKind<IUpdateSelectedListener, EventSystem> UpdateSelected = new(static (handler, _) => handler.OnUpdateSelected());
    public static readonly EventKind<ISubmitListener, EventSystem> Submit = new(static (handler, _) => handler.OnSubmit());
    /// <summary>
    /// Hands on a direction instead of a pointer: (0, 1) arrives as one step up.
    /// </summary>
    public static readonly EventKind<INavigateListener, Vector2> Navigate = new(static (handler, direction) => handler.OnNavigate(direction));
}
