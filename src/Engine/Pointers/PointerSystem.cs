namespace Pavik.Engine;

/// <summary>Turns touches, mouse and keys into calls on the interface, and presses into calls on colliders.</summary>
internal sealed class PointerSystem
{
    private readonly List<EventSystem> eventSystems = [];
    private readonly List<PointerDispatcher> dispatchers = [new PointerDispatcher(InputState.MouseFingerId)];
    private readonly ColliderPressDispatcher colliderPressDispatcher = new();

    public EventSystem? CurrentEventSystem => eventSystems.Count > 0 ? eventSystems[0] : null;

    public DoubleTapFilter DoubleTapFilter { get; } = new();

    public TintFades TintFades { get; } = new();

    private PointerDispatcher MouseDispatcher => dispatchers[0];

    public void AddEventSystem(EventSystem events) => eventSystems.Add(events);

    public void RemoveEventSystem(EventSystem events) => eventSystems.Remove(events);

    public void RunFrame()
    {
        var input = Runtime.Current.InputState;
        if (CurrentEventSystem is { } events)
        {
            // A pressed mouse is one of the touches and is moved with them below, because the handlers of earlier touches may put something in its way.
            if (Runtime.Current.GuiSystem.HasMouseCapture)
                MouseDispatcher.LeaveAllObjects();
            else if (!input.Touches.Exists(static touch => touch.FingerId == InputState.MouseFingerId))
                MouseDispatcher.MoveTo(input.HoverPosition);
            foreach (var touch in input.Touches)
                DispatchTouch(touch, events);
            if (input.WheelDelta != 0)
                MouseDispatcher.TurnWheel(input.WheelDelta);
            SendKeysToSelected(input, events);
        }
        else
        {
            foreach (var dispatcher in dispatchers)
                dispatcher.Cancel();
        }

        foreach (var touch in input.Touches)
            colliderPressDispatcher.HandleTouch(touch);
        TintFades.RunFrame();
    }

    private void DispatchTouch(Touch touch, EventSystem events)
    {
        var dispatcher = GetOrAddDispatcher(touch.FingerId);
        dispatcher.MoveTo(touch.Position);
        if (touch.Phase == TouchPhase.Began)
            dispatcher.Press(events);
        if (touch.Delta != Vector2.Zero)
            dispatcher.UpdateDrag(events.DragThreshold);
        if (!touch.HasEnded)
            return;
        dispatcher.Release(completes: touch.Phase == TouchPhase.Ended);
        // After its release, the mouse is still over the screen, but a finger is not.
        if (dispatcher != MouseDispatcher)
            dispatcher.LeaveAllObjects();
    }

    private static void SendKeysToSelected(InputState input, EventSystem events)
    {
        foreach (var key in input.KeyEvents)
        {
            if (!key.IsDown)
                continue;
            // The return key repeats the click on the selected object, if the last press has clicked it and no window covers it by now.
            if (key.Key == "Return" && !key.IsRepeat && events.SelectedObject is { } selected
                && selected == events.LastClickedObject && InterfaceHitTest.IsClickable(selected))
                EventKinds.Submit.Notify(selected, events);
            var direction = GetDirection(key.Key);
            if (direction != Vector2.Zero)
                EventKinds.Navigate.Notify(events.SelectedObject, direction);
        }

        EventKinds.UpdateSelected.Notify(events.SelectedObject, events);
    }

    private static Vector2 GetDirection(string arrowKey) => arrowKey switch
    {
        "Left" => -Vector2.UnitX,
        "Right" => Vector2.UnitX,
        "Up" => Vector2.UnitY,
        "Down" => -Vector2.UnitY,
        _ => Vector2.Zero,
    };

    private PointerDispatcher GetOrAddDispatcher(int finger)
    {
        foreach (var dispatcher in dispatchers)
            if (dispatcher.FingerId == finger)
                return dispatcher;
        var added = new PointerDispatcher(finger);
        dispatchers.Add(added);
        return added;
    }
}
