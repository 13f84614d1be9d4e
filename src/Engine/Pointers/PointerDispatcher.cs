namespace Pavik.Engine;

/// <summary>Follows one finger or the mouse over the interface and turns what it does into calls.</summary>
internal sealed class PointerDispatcher(int finger)
{
    private readonly PointerEvent pointer = new() { Finger = finger };
    private readonly List<SceneObject> entered = [];
    private SceneObject? clickTarget;
    private SceneObject? dragTarget;

    public int Finger => pointer.Finger;

    /// <summary>To be called in every frame, before anything else that the pointer did.</summary>
    public void MoveTo(Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.Pressed = KeepIfActive(pointer.Pressed);
        pointer.DraggedObject = KeepIfActive(pointer.DraggedObject);
        clickTarget = KeepIfActive(clickTarget);
        dragTarget = KeepIfActive(dragTarget);
        Enter(Runtime.Current.Gui.Covers(position) ? null : InterfaceHitTest.FindFrontmost(position));
    }

    public void Press(EventSystem events)
    {
        pointer.PressPosition = pointer.Position;
        pointer.Delta = Vector2.Zero;
        pointer.Camera = pointer.Hit?.GetComponentInParent<Canvas>()?.ViewingCamera;
        events.Clicked = null;
        if (EventKinds.Select.FindHandler(pointer.Hit) != events.Selected)
            events.Select(null);
        clickTarget = EventKinds.Click.FindHandler(pointer.Hit);
        dragTarget = EventKinds.Drag.FindHandler(pointer.Hit);
        if (Runtime.Current.Pointers.DoubleTapFilter.IsSecondTap(clickTarget, pointer.Position))
        {
            // The second half of a double tap presses and clicks nothing, but it may still become a drag.
            pointer.Pressed = clickTarget = null;
            return;
        }

        pointer.Pressed = EventKinds.Down.FindHandler(pointer.Hit) ?? clickTarget;
        EventKinds.Down.Tell(pointer.Pressed, pointer);
    }

    public void Drag(float threshold)
    {
        if (pointer.DraggedObject is null)
        {
            if (dragTarget is null || Vector2.Distance(pointer.Position, pointer.PressPosition) < threshold)
                return;
            BeginDrag();
        }

        EventKinds.Drag.Tell(pointer.DraggedObject, pointer);
    }

    /// <param name="completes">Whether the press ended normally. If it was cancelled, it neither clicks nor drops anything.</param>
    public void Release(bool completes)
    {
        EventKinds.Up.Tell(pointer.Pressed, pointer);
        if (completes && EventKinds.Click.FindHandler(pointer.Hit) == clickTarget)
        {
            // Remembered before the handler is called, because the handler may pass the click on to another object, which is then remembered instead.
            Runtime.Current.Pointers.DoubleTapFilter.RememberTap(clickTarget, pointer.Position);
            EventSystem.Current?.Clicked = clickTarget;
            EventKinds.Click.Tell(clickTarget, pointer);
        }

        if (completes && pointer.DraggedObject is not null)
            EventKinds.Drop.Tell(EventKinds.Drop.FindHandler(pointer.Hit), pointer);
        EventKinds.EndDrag.Tell(pointer.DraggedObject, pointer);
        pointer.Pressed = pointer.DraggedObject = clickTarget = dragTarget = null;
    }

    public void Turn(float wheel)
    {
        pointer.Wheel = wheel;
        EventKinds.Wheel.Tell(EventKinds.Wheel.FindHandler(pointer.Hit), pointer);
        pointer.Wheel = 0;
    }

    public void Leave() => Enter(null);

    /// <summary>Cancels the press, and leaves the objects under the pointer.</summary>
    public void Cancel()
    {
        Release(completes: false);
        Leave();
    }

    private void BeginDrag()
    {
        pointer.DraggedObject = dragTarget;
        EventKinds.BeginDrag.Tell(dragTarget, pointer);
        // A drag ends the press on any other object, so that a player can pull a list by one of its buttons without clicking the button.
        if (pointer.Pressed != dragTarget)
        {
            EventKinds.Up.Tell(pointer.Pressed, pointer);
            pointer.Pressed = null;
        }

        if (clickTarget != dragTarget)
            clickTarget = null;
    }

    // The parents of the hit object count as entered, too, so that moving between two children does not leave their parent.
    private void Enter(SceneObject? hit)
    {
        if (pointer.Hit == hit)
            return;
        pointer.Hit = hit;
        while (entered.Count > 0 && !IsSameOrAncestor(entered[^1], hit))
        {
            var left = entered[^1];
            entered.RemoveAt(entered.Count - 1);
            EventKinds.Exit.Tell(left, pointer);
        }

        EnterAncestorsFirst(hit?.Transform);
    }

    private void EnterAncestorsFirst(Transform? at)
    {
        if (at is null || entered.Contains(at.SceneObject))
            return;
        EnterAncestorsFirst(at.Parent);
        entered.Add(at.SceneObject);
        EventKinds.Enter.Tell(at.SceneObject, pointer);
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
