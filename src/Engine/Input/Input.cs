namespace Pavik.Engine;

/// <summary>What the player does, as of this frame; positions run from the screen's lower left.</summary>
/// <remarks>
/// Touches and mouse are two views of the same presses, so that game code needs only one of them on any device:
/// a pressed mouse is listed as a touch, and the finger that was put down first moves and presses the mouse.
/// </remarks>
public static class Input
{
    /// <summary>All touches, in the order in which they began.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>Whether several fingers can touch at the same time; if not, further fingers are ignored while one is down.</summary>
    public static bool IsMultiTouchOn
    {
        get => State.IsMultiTouchOn;
        set => State.IsMultiTouchOn = value;
    }

    public static Vector2 MousePosition => State.MousePosition;

    public static bool IsMouseDown => State.PrimaryTouchPhase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary;

    public static bool MouseWentDown => State.PrimaryTouchPhase is TouchPhase.Began;

    public static bool MouseWentUp => State.PrimaryTouchPhase is TouchPhase.Ended or TouchPhase.Canceled;

    /// <summary>How far the wheel was turned since the last frame; upwards is positive.</summary>
    public static float WheelDelta => State.WheelDelta;

    /// <summary>The keys that went down or up, in the order in which this happened.</summary>
    public static IReadOnlyList<KeyEvent> KeyEvents => State.KeyEvents;

    public static IReadOnlyList<string> HeldKeys => State.HeldKeys;

    public static string TypedText => State.TypedText;

    private static InputState State => Runtime.Current.InputState;

    /// <summary>Whether the key was pressed in this frame; the repeats of a held key do not count.</summary>
    public static bool KeyWentDown(string key)
    {
        foreach (var one in State.KeyEvents)
            if (one.IsDown && !one.IsRepeat && one.Key == key)
                return true;
        return false;
    }
}
