namespace Pavik.Engine;

/// <summary>The screen as the game sees it: always upright, of one size and at 60 frames a second, whatever the window and the display are.</summary>
/// <remarks>What can be set here is kept for the game and changes nothing.</remarks>
public static class Screen
{
    public const int Width = FrameData.Width;
    public const int Height = FrameData.Height;
    public const int RefreshRate = 60;

    /// <summary>Dots an inch; 0 as long as nobody knows.</summary>
    public static float Dpi
    {
        get => Settings.Dpi;
        set => Settings.Dpi = value;
    }

    /// <summary>The part that no notch covers, from the lower left.</summary>
    public static Rect SafeArea
    {
        get => Settings.SafeArea;
        set => Settings.SafeArea = value;
    }

    /// <summary>-1 until the game asks for a rate.</summary>
    public static int TargetFrameRate
    {
        get => Settings.TargetFrameRate;
        set => Settings.TargetFrameRate = value;
    }

    /// <summary>How many pictures of the display one frame lasts; 0 does not wait for the display.</summary>
    public static int VerticalSyncCount
    {
        get => Settings.VerticalSyncCount;
        set => Settings.VerticalSyncCount = value;
    }

    /// <summary>Seconds without a touch until the screen goes dark; -1 for never, -2 for what the system says.</summary>
    public static int SleepTimeout
    {
        get => Settings.SleepTimeout;
        set => Settings.SleepTimeout = value;
    }

    private static ScreenSettings Settings => Runtime.Current.Screen;

    /// <summary>What the player sees of this frame, as a texture on a later one; none in a run that nobody shows.</summary>
    public static Operation<Texture> Capture() => Runtime.Current.Drawing.Capture ??= new Operation<Texture>();
}
