namespace Pavik.Engine;

/// <summary>The screen as the game sees it: always upright, of one size and at 60 frames a second, whatever the window and the display are.</summary>
/// <remarks>What the game sets here can be read again, but has no effect.</remarks>
public static class Screen
{
    public const int Width = FrameData.Width;
    public const int Height = FrameData.Height;
    public const int RefreshRate = 60;

    /// <summary>Dots per inch; 0 as long as this is unknown.</summary>
    public static float Dpi
    {
        get => Settings.Dpi;
        set => Settings.Dpi = value;
    }

    /// <summary>The part of the screen that no notch covers, from the lower left.</summary>
    public static Rect SafeArea
    {
        get => Settings.SafeArea;
        set => Settings.SafeArea = value;
    }

    /// <summary>The frame rate for which the game has asked; -1 until then.</summary>
    public static int TargetFrameRate
    {
        get => Settings.TargetFrameRate;
        set => Settings.TargetFrameRate = value;
    }

    /// <summary>The number of refreshes of the display that one frame lasts; 0 does not wait for the display.</summary>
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

    private static ScreenSettings Settings => Runtime.Current.ScreenSettings;

    /// <summary>Takes a picture of what the player sees in this frame; it is ready in a later frame, and null if no program shows the frames.</summary>
    public static Operation<Texture> Capture() => Runtime.Current.DrawingSystem.CaptureOperation ??= new Operation<Texture>();
}
