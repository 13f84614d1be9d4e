namespace Pavik.Engine;

/// <summary>Follows one finger or the mouse over the interface and turns what it does into calls.</summary>
internal sealed class PointerDispatcher(int finger)
{
    private readonly PointerEvent pointer = new() { FingerId = finger };
    private readonly List<SceneObject> enteredObjects = [];
    private SceneObject? clickTarget;
    private SceneObject? dragTarget;

    public int FingerId => pointer.FingerId;

    /// <summary>To be called in every frame, before anything else that the pointer did.</summary>
    public void MoveTo(Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.PressedObject = KeepIfActive(pointer.PressedObject);
        pointer.DraggedObject = KeepIfActive(pointer.DraggedObject);
        clickTarget = KeepIfActive(clickTarget);
        dragTarget = KeepIfActive(dragTarget);
        SetHitObjectAndNotify(Runtime.Current.GuiSystem.Covers(position) ? null : InterfaceHitTest.FindFrontmost(position));
    }

    public void Press(EventSystem events)
    {
        pointer.PressPosition = pointer.Position;
        pointer.Delta = Vector2.Zero;
        pointer.Camera = pointer.HitObject?.GetComponentInParent<Canvas>()?.ViewingCamera;
        events.LastClickedObject = null;
        if (EventKinds.Select.FindHandler(pointer.HitObject) != events.SelectedObject)
            events.Select(null);
        clickTarget = EventKinds.Click.FindHandler(pointer.HitObject);
        dragTarget = EventKinds.Drag.FindHandler(pointer.HitObject);
        if (Runtime.Current.PointerSystem.DoubleTapFilter.IsAccidentalSecondTap(clickTarget, pointer.Position))
        {
            // The second half of a double tap presses and clicks nothing, but it may still become a drag.
            pointer.PressedObject = clickTarget = null;
            return;
        }

        pointer.PressedObject = EventKinds.Down.FindHandler(pointer.HitObject) ?? clickTarget;
        EventKinds.Down.Notify(pointer.PressedObject, pointer);
    }

    public void UpdateDrag(float threshold)
    {
        if (pointer.DraggedObject is null)
        {
            if (dragTarget is null || Vector2.Distance(pointer.Position, pointer.PressPosition) < threshold)
                return;
            BeginDrag();
        }

        EventKinds.Drag.Notify(pointer.DraggedObject, pointer);
    }

    /// <param name="completes">Whether the press ended normally. If it was cancelled, it neither clicks nor drops anything.</param>
    public void Release(bool completes)
    {
        EventKinds.Up.Notify(pointer.PressedObject, pointer);
        if (completes && EventKinds.Click.FindHandler(pointer.HitObject) == clickTarget)
        {
            // Remembered before the handler is called, because the handler may pass the click on to another object, which is then remembered instead.
            Runtime.Current.PointerSystem.DoubleTapFilter.RememberTap(clickTarget, pointer.Position);
            EventSystem.Current?.LastClickedObject = clickTarget;
            EventKinds.Click.Notify(clickTarget, pointer);
        }

        if (completes && pointer.DraggedObject is not null)
            EventKinds.Drop.Notify(EventKinds.Drop.FindHandler(pointer.HitObject), pointer);
        EventKinds.EndDrag.Notify(pointer.DraggedObject, pointer);
        pointer.PressedObject = pointer.DraggedObject = clickTarget = dragTarget = null;
    }

    public void TurnWheel(float wheel)
    {
        pointer.WheelDelta = wheel;
        EventKinds.Wheel.Notify(EventKinds.Wheel.FindHandler(pointer.HitObject), pointer);
        pointer.WheelDelta = 0;
    }

    public void LeaveAllObjects() => SetHitObjectAndNotify(null);

    /// <summary>Cancels the press, and leaves the objects under the pointer.</summary>
    public void Cancel()
    {
        Release(completes: false);
        LeaveAllObjects();
    }

    private void BeginDrag()
    {
        pointer.DraggedObject = dragTarget;
        EventKinds.BeginDrag.Notify(dragTarget, pointer);
        // A drag ends the press on any other object, so that a player can pull a list by one of its buttons without clicking the button.
        if (pointer.PressedObject != dragTarget)
        {
            EventKinds.Up.Notify(pointer.PressedObject, pointer);
            pointer.PressedObject = null;
        }

        if (clickTarget != dragTarget)
            clickTarget = null;
    }

    // The parents of the hit object count as entered, too, so that moving between two children does not leave their parent.
    private void SetHitObjectAndNotify(SceneObject? hit)
    {
        if (pointer.HitObject == hit)
            return;
        pointer.HitObject = hit;
        while (enteredObjects.Count > 0 && !IsSameOrAncestor(enteredObjects[^1], hit))
        {
            var left = enteredObjects[^1];
            enteredObjects.RemoveAt(enteredObjects.Count - 1);
            EventKinds.Exit.Notify(left, pointer);
        }

        EnterAncestorsFirst(hit?.Transform);
    }

    private void EnterAncestorsFirst(Transform? at)
    {
        if (at is null || enteredObjects.Contains(at.SceneObject))
            return;
        EnterAncestorsFirst(at.Parent);
        enteredObjects.Add(at.SceneObject);
        EventKinds.Enter.Notify(at.SceneObject, pointer);
    }

    private static bool IsSameOrAncestor(SceneObject above, SceneObject? target)
    {
        for (var at = target?.Transform; at is not null; at = at.Parent)
            if (at.SceneObject == above)
                return true;
        return false;
    }

    // Forgets an object that was switched off during the press; otherwise it would get the rest of the press if a pool reuses it meanwhile.
    private static SceneObject? KeepIfActive(SceneObject? target) => target.IsAlive() && target.ActiveInHierarchy ? target : null;
}
