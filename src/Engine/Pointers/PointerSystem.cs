namespace Pavik.Engine;

/// <summary>Turns touches, mouse and keys into calls on the interface, and presses into calls on colliders.</summary>
internal sealed class PointerSystem
{
    private readonly List<EventSystem> eventSystems = [];
    private readonly List<PointerTrack> tracks = [new PointerTrack(InputState.MouseFinger)];
    private readonly ColliderPresses colliderPresses = new();

    public EventSystem? Current => eventSystems.Count > 0 ? eventSystems[0] : null;

    public DoubleTaps DoubleTaps { get; } = new();

    public TintFades Tints { get; } = new();

    private PointerTrack Mouse => tracks[0];

    public void Add(EventSystem events) => eventSystems.Add(events);

    public void Remove(EventSystem events) => eventSystems.Remove(events);

    public void RunFrame()
    {
        var input = Runtime.Current.Input;
        if (Current is { } events)
        {
            // A pressed mouse is one of the touches and is moved with them below, because the handlers of earlier touches may put something in its way.
            if (Runtime.Current.Gui.HoldsMouse)
                Mouse.Leave();
            else if (!input.Touches.Exists(static touch => touch.Finger == InputState.MouseFinger))
                Mouse.MoveTo(input.HoverPosition);
            foreach (var touch in input.Touches)
                Follow(touch, events);
            if (input.Wheel != 0)
                Mouse.Turn(input.Wheel);
            TellSelected(input, events);
        }
        else
        {
            foreach (var track in tracks)
                track.Abandon();
        }

        foreach (var touch in input.Touches)
            colliderPresses.Follow(touch);
        Tints.RunFrame();
    }

    private void Follow(Touch touch, EventSystem events)
    {
        var track = TrackOf(touch.Finger);
        track.MoveTo(touch.Position);
        if (touch.Phase == TouchPhase.Began)
            track.Press(events);
        if (touch.Delta != Vector2.Zero)
            track.Drag(events.DragThreshold);
        if (!touch.IsOver)
            return;
        track.Release(completes: touch.Phase == TouchPhase.Ended);
        // After its release, the mouse is still over the screen, but a finger is not.
        if (track != Mouse)
            track.Leave();
    }

    private static void TellSelected(InputState input, EventSystem events)
    {
        foreach (var key in input.Keys)
        {
            if (!key.IsDown)
                continue;
            // The return key repeats the click on the selected object, if the last press has clicked it and no window covers it by now.
            if (key.Key == "Return" && !key.IsRepeat && events.Selected is { } selected && selected == events.Clicked && InterfaceHits.IsInReach(selected))
                EventKinds.Submit.Tell(selected, events);
            var direction = DirectionOf(key.Key);
            if (direction != Vector2.Zero)
                EventKinds.Move.Tell(events.Selected, direction);
        }

        EventKinds.UpdateSelected.Tell(events.Selected, events);
    }

    private static Vector2 DirectionOf(string arrowKey) => arrowKey switch
    {
        "Left" => -Vector2.UnitX,
        "Right" => Vector2.UnitX,
        "Up" => Vector2.UnitY,
        "Down" => -Vector2.UnitY,
        _ => Vector2.Zero,
    };

    private PointerTrack TrackOf(int finger)
    {
        foreach (var track in tracks)
            if (track.Finger == finger)
                return track;
        var added = new PointerTrack(finger);
        tracks.Add(added);
        return added;
    }
}
