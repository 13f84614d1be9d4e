namespace Pavik.Engine;

/// <summary>Touches, mouse, keys and window state as of this frame.</summary>
internal sealed class InputState
{
    public List<Touch> Touches { get; } = [];

    public List<KeyEvent> Keys { get; } = [];

    public HashSet<string> HeldKeys { get; } = [];

    public Vector2 MousePosition { get; private set; }

    public bool IsMouseDown { get; private set; }

    public bool MouseWentDown { get; private set; }

    public bool MouseWentUp { get; private set; }

    public float Wheel { get; private set; }

    public string TypedText { get; private set; } = "";

    public void BeginFrame(ReadOnlySpan<InputEvent> events) { }
}
