namespace Pavik.Engine;

/// <summary>The values that a run keeps for <see cref="Screen"/>.</summary>
internal sealed class ScreenSettings
{
    public float Dpi { get; set; }

    public Rect SafeArea { get; set; } = new(0, 0, Screen.Width, Screen.Height);

    public int TargetFrameRate { get; set; } = -1;

    public int VerticalSyncCount { get; set; }

    public int SleepTimeout { get; set; } = -2;
}
