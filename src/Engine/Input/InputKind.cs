namespace Pavik.Engine;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,

    /// <summary>The system took the touch away.</summary>
    PointerCancel,
    Wheel,
    KeyDown,
    KeyUp,
    Text,

    /// <summary>The window gained or lost the keyboard.</summary>
    Focus,

    /// <summary>The window was minimised or shown again.</summary>
    Pause,
    Quit,
}
