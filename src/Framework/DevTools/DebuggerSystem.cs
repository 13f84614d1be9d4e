namespace CommonGameModule.Debugger;

/// <summary>The developers' console: a small window that shows the frame rate, and a large one with tabs.</summary>
public sealed class DebuggerSystem : Component
{
    public const float DefaultWindowScale = 1;

    public static readonly Rect DefaultIconRect = new(10, Screen.Height / 4, 100, 100);

    public static Rect DefaultWindowRect { get; private set; } = new(10, 10, 640, 600);

    /// <summary>None before the first one has begun.</summary>
    public static DebuggerSystem? I { get; private set; }

    public Rect IconRect { get; set; }

    public Rect WindowRect { get; set; }

    public float WindowScale { get; set; } = DefaultWindowScale;

    public void ResetLayout() => (IconRect, WindowRect, WindowScale) = (DefaultIconRect, DefaultWindowRect, DefaultWindowScale);
}
