namespace Pavik.Engine;

/// <summary>Every kind of event that the interface can tell.</summary>
internal static class EventKinds
{
    public static readonly EventKind<IPointerEnter, PointerEvent> Enter = new(static (handler, pointer) => handler.OnPointerEnter(pointer));
    public static readonly EventKind<IPointerExit, PointerEvent> Exit = new(static (handler, pointer) => handler.OnPointerExit(pointer));
    public static readonly EventKind<IPointerDown, PointerEvent> Down = new(static (handler, pointer) => handler.OnPointerDown(pointer));
    public static readonly EventKind<IPointerUp, PointerEvent> Up = new(static (handler, pointer) => handler.OnPointerUp(pointer));
    public static readonly EventKind<IPointerClick, PointerEvent> Click = new(static (handler, pointer) => handler.OnPointerClick(pointer));
    public static readonly EventKind<IBeginDrag, PointerEvent> BeginDrag = new(static (handler, pointer) => handler.OnBeginDrag(pointer));
    public static readonly EventKind<IDrag, PointerEvent> Drag = new(static (handler, pointer) => handler.OnDrag(pointer));
    public static readonly EventKind<IEndDrag, PointerEvent> EndDrag = new(static (handler, pointer) => handler.OnEndDrag(pointer));
    public static readonly EventKind<IDrop, PointerEvent> Drop = new(static (handler, pointer) => handler.OnDrop(pointer));
    public static readonly EventKind<IWheel, PointerEvent> Wheel = new(static (handler, pointer) => handler.OnWheel(pointer));
    public static readonly EventKind<ISelect, EventSystem> Select = new(static (handler, _) => handler.OnSelect());
    public static readonly EventKind<IDeselect, EventSystem> Deselect = new(static (handler, _) => handler.OnDeselect());
    public static readonly EventKind<IUpdateSelected, EventSystem> UpdateSelected = new(static (handler, _) => handler.OnUpdateSelected());
    public static readonly EventKind<ISubmit, EventSystem> Submit = new(static (handler, _) => handler.OnSubmit());
    public static readonly EventKind<INavigate, Vector2> Navigate = new(static (handler, direction) => handler.OnNavigate(direction));
}
