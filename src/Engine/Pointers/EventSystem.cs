namespace Pavik.Engine;

/// <summary>Passes pointers and keys to the interface. While no event system is running, the interface does not react to them.</summary>
public sealed class EventSystem : Component
{
    private SceneObject? selectedObject;

    /// <summary>The event system that is running; null while its object is switched off.</summary>
    public static EventSystem? Current => Runtime.Current.PointerSystem.CurrentEventSystem;

    /// <summary>How far a press must move to become a drag, in screen units.</summary>
    [field: TemplateField]
    public float DragThreshold { get; set; } = 20;

    /// <summary>The object that gets the keys: the last one pressed that can be selected.</summary>
    public SceneObject? SelectedObject
    {
        get
        {
            // An object that is switched off loses the selection for good; otherwise an object from a pool would still be selected when it is used again.
            if (!selectedObject.IsAlive() || !selectedObject.ActiveInHierarchy)
                selectedObject = null;
            return selectedObject;
        }
    }

    /// <summary>The object that the last press has clicked; null while that press is held, or if it did not end as a click.</summary>
    internal SceneObject? LastClickedObject { get; set; }

    /// <summary>Calls the click handlers of an object as if it had been clicked.</summary>
    public static void Click(SceneObject target, PointerEvent pointer)
    {
        Runtime.Current.PointerSystem.DoubleTapFilter.RememberTap(target, pointer.Position);
        EventKinds.Click.Notify(target, pointer);
    }

    /// <summary>Selects an object; null ends the selection.</summary>
    public void Select(SceneObject? target)
    {
        var previous = SelectedObject;
        if (previous == target)
            return;
        selectedObject = target;
        EventKinds.Deselect.Notify(previous, this);
        if (selectedObject == target)
            EventKinds.Select.Notify(target, this);
    }

    /// <summary>Whether any part of the interface, panels of <see cref="Gui"/> included, takes pointers at this point of the screen.</summary>
    public bool IsOverInterface(Vector2 point) => Runtime.Current.GuiSystem.Covers(point) || InterfaceHitTest.FindFrontmost(point) is not null;

    public bool IsOverCanvas(Vector2 point, Canvas canvas) => InterfaceHitTest.FindFrontmost(point, canvas) is not null;

    /// <summary>Adds all objects of the interface that take pointers at this point of the screen, front first.</summary>
    public void FindHits(Vector2 point, List<SceneObject> hits) => InterfaceHitTest.FindAll(point, hits);

    internal override void RegisterWithEngine() => Runtime.Current.PointerSystem.AddEventSystem(this);

    internal override void UnregisterFromEngine() => Runtime.Current.PointerSystem.RemoveEventSystem(this);
}
