namespace Pavik.Engine;

/// <summary>
/// The state of touches, mouse and keys in this frame.
/// Also tells all components when the focus changes, the window is minimised or shown again, or the player wants to quit.
/// </summary>
internal sealed class InputState
{
    public const int MouseFingerId = 0;
    private const int NoFingerId = -1;

    private List<InputEvent> waitingEvents = [];
    private List<InputEvent> dueEvents = [];
    private int primaryFingerId = NoFingerId;

    public List<Touch> Touches { get; } = [];

    public List<KeyEvent> KeyEvents { get; } = [];

    public List<string> HeldKeys { get; } = [];

    public bool IsMultiTouchOn { get; set; } = true;

    public Vector2 MousePosition { get; private set; }

    /// <summary>The position of the mouse, never of a finger; far outside the screen until the mouse is first seen.</summary>
    public Vector2 HoverPosition { get; private set; } = new(-1_000_000);

    /// <summary>The phase of the touch that also acts as the mouse; null while nothing is pressed.</summary>
    public TouchPhase? PrimaryTouchPhase => FindTouchIndex(primaryFingerId) is >= 0 and var index ? Touches[index].Phase : null;

    public float WheelDelta { get; private set; }

    public string TypedText { get; private set; } = "";

    /// <summary>Converts the position of an event, which is measured from the screen's upper left, to one from the lower left.</summary>
    public static Vector2 ToLowerLeftOrigin(Vector2 position) => position with { Y = Screen.Height - position.Y };

    /// <summary>Takes in the input since the last frame, and reports changes of focus, pauses and the wish to quit to the components.</summary>
    public void BeginFrame(ReadOnlySpan<InputEvent> events)
    {
        ProcessEvents(events);
        NotifyComponents(events);
    }

    public void ProcessEvents(ReadOnlySpan<InputEvent> events)
    {
        EndLastFrame();
        (waitingEvents, dueEvents) = (dueEvents, waitingEvents);
        foreach (var one in dueEvents)
            ProcessPointerEvent(one);
        dueEvents.Clear();
        foreach (var one in events)
            ProcessEvent(one);
    }

    private void EndLastFrame()
    {
        for (var i = Touches.Count - 1; i >= 0; i--)
        {
            var touch = Touches[i];
            if (!touch.HasEnded)
            {
                Touches[i] = touch with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };
                continue;
            }

            Touches.RemoveAt(i);
            if (touch.FingerId == primaryFingerId)
                primaryFingerId = NoFingerId;
        }

        KeyEvents.Clear();
        WheelDelta = 0;
        TypedText = "";
    }

    private void ProcessEvent(InputEvent one)
    {
        switch (one.Kind)
        {
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp or InputKind.PointerCancel:
                ProcessPointerEvent(one);
                break;
            case InputKind.Wheel:
                WheelDelta += one.Position.Y;
                break;
            case InputKind.KeyDown:
                var isRepeat = HeldKeys.Contains(one.Text);
                KeyEvents.Add(new KeyEvent(one.Text, IsDown: true, isRepeat));
                if (!isRepeat)
                    HeldKeys.Add(one.Text);
                break;
            case InputKind.KeyUp when HeldKeys.Remove(one.Text):
                KeyEvents.Add(new KeyEvent(one.Text, IsDown: false, IsRepeat: false));
                break;
            case InputKind.Text:
                TypedText += one.Text;
                break;
            case InputKind.Focus when !one.IsOn:
                ReleaseKeysAndTouches();
                break;
        }
    }

    private void ProcessPointerEvent(InputEvent one)
    {
        var index = FindTouchIndex(one.FingerId);
        // Events that follow a press or release wait for the next frame; otherwise the game would not see the press or release.
        if (HasWaitingEvents(one.FingerId) || (index >= 0 && Touches[index].Phase is not (TouchPhase.Stationary or TouchPhase.Moved)))
        {
            waitingEvents.Add(one);
            return;
        }

        switch (one.Kind)
        {
            case InputKind.PointerDown when index >= 0:
                // For the game, this finger is still down: its last release was lost, for example in another window.
                // The old touch ends first; the new press follows in the next frame.
                Touches[index] = Touches[index] with { Phase = TouchPhase.Canceled };
                waitingEvents.Add(one);
                break;
            case InputKind.PointerDown:
                BeginTouch(one.FingerId, ToLowerLeftOrigin(one.Position));
                break;
            case InputKind.PointerMove:
                MoveTouch(one.FingerId, index, ToLowerLeftOrigin(one.Position));
                break;
            case InputKind.PointerUp or InputKind.PointerCancel when index >= 0:
                Touches[index] = Touches[index] with { Phase = one.Kind == InputKind.PointerUp ? TouchPhase.Ended : TouchPhase.Canceled };
                break;
        }
    }

    private void BeginTouch(int finger, Vector2 position)
    {
        if (!IsMultiTouchOn && Touches.Exists(static touch => !touch.HasEnded))
            return;
        Touches.Add(new Touch(finger, position, Vector2.Zero, TouchPhase.Began));
        if (primaryFingerId == NoFingerId)
            primaryFingerId = finger;
        UpdateMousePosition(finger, position);
    }

    private void MoveTouch(int finger, int index, Vector2 position)
    {
        UpdateMousePosition(finger, position);
        if (index < 0 || Touches[index].Position == position)
            return;
        var touch = Touches[index];
        Touches[index] = touch with { Position = position, Delta = touch.Delta + position - touch.Position, Phase = TouchPhase.Moved };
    }

    private void UpdateMousePosition(int finger, Vector2 position)
    {
        if (finger == MouseFingerId)
            HoverPosition = position;
        if (finger == primaryFingerId || (finger == MouseFingerId && primaryFingerId == NoFingerId))
            MousePosition = position;
    }

    /// <summary>Releases all keys and touches. Called when the window loses the focus, because their real releases do not arrive then.</summary>
    private void ReleaseKeysAndTouches()
    {
        foreach (var key in HeldKeys)
            KeyEvents.Add(new KeyEvent(key, IsDown: false, IsRepeat: false));
        HeldKeys.Clear();
        for (var i = 0; i < Touches.Count; i++)
            ProcessPointerEvent(new InputEvent(InputKind.PointerCancel, FingerId: Touches[i].FingerId));
    }

    /// <summary>Tells the game about focus, pause and the wish to quit. A minimised window reports focus and pause together; the focus comes first.</summary>
    private static void NotifyComponents(ReadOnlySpan<InputEvent> events)
    {
        foreach (var one in events)
            if (one.Kind == InputKind.Focus)
                NotifyFocusChange(one.IsOn);
        foreach (var one in events)
            if (one.Kind == InputKind.Pause)
                NotifyPauseChange(one.IsOn);
        foreach (var one in events)
            if (one.Kind == InputKind.Quit)
                Runtime.Current.Quit();
    }

    private static void NotifyFocusChange(bool hasFocus)
        => Runtime.Current.CallLists.Notify(ComponentCalls.FocusChanged, component => component.OnFocusChanged(hasFocus));

    private static void NotifyPauseChange(bool isPaused)
        => Runtime.Current.CallLists.Notify(ComponentCalls.PauseChanged, component => component.OnPauseChanged(isPaused));

    private bool HasWaitingEvents(int finger)
    {
        foreach (var one in waitingEvents)
            if (one.FingerId == finger)
                return true;
        return false;
    }

    private int FindTouchIndex(int finger)
    {
        for (var i = 0; i < Touches.Count; i++)
            if (Touches[i].FingerId == finger)
                return i;
        return -1;
    }
}
