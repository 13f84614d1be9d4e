namespace Pavik.Engine;

/// <summary>What the player does, as of this frame; positions run from the screen's lower left.</summary>
public static class Input
{
    /// <summary>Fingers only; the mouse is told apart.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    public static Vector2 MousePosition => State.MousePosition;

    public static bool IsMouseDown => State.IsMouseDown;

    public static bool MouseWentDown => State.MouseWentDown;

    public static bool MouseWentUp => State.MouseWentUp;

    /// <summary>Turns since the last frame, up positive.</summary>
    public static float Wheel => State.Wheel;

    /// <summary>In the order in which they came.</summary>
    public static IReadOnlyList<KeyEvent> Keys => State.Keys;

    public static string TypedText => State.TypedText;

    private static InputState State => Runtime.Current.Input;

    public static bool IsKeyDown(string key) => State.HeldKeys.Contains(key);

    public static bool KeyWentDown(string key)
    {
        foreach (var one in State.Keys)
            if (one.IsDown && !one.IsRepeat && one.Key == key)
                return true;
        return false;
    }
}
