namespace CommonGameModule.Debugger;

/// <summary>Shows the game's different times, in seconds.</summary>
public sealed class TimeInformationWindow() : InformationWindow(new InformationSection("Time Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Time Scale", static () => $"{Time.Scale} [{GetTimeScaleDescription(Time.Scale)}]"),
        new("Realtime Since Startup", static () => Time.RealNow),
        new("Time Since Level Load", static () => Time.SecondsSinceSceneLoad),
        new("Time", static () => Time.Now),
        new("Fixed Time", static () => Time.FixedNow),
        new("Unscaled Time", static () => Time.UnscaledNow),
        new("Fixed Unscaled Time", static () => Time.UnscaledNow),
        new("Delta Time", static () => Time.Delta),
        new("Fixed Delta Time", static () => Time.FixedStep),
        new("Unscaled Delta Time", static () => Time.UnscaledDelta),
        new("Fixed Unscaled Delta Time", static () => Time.FixedStep),
        new("Smooth Delta Time", static () => Time.SmoothDelta),
        new("Maximum Delta Time", static () => Time.MaxDelta),
        new("Maximum Particle Delta Time", static () => Time.MaxDelta),
        new("Frame Count", static () => Time.Frame),
        new("Rendered Frame Count", static () => Time.Frame),
        new("Capture Framerate", static () => FixedFramesPerSecond),
        new("Capture Delta Time", static () => FixedFramesPerSecond > 0 ? 1 / FixedFramesPerSecond : 0),
        .. InformationRow.CreateConstantRows(false, "In Fixed Time Step"),
    ];

    private static float FixedFramesPerSecond => (float)Runtime.Current.Options.FixedFrameRate;

    private static string GetTimeScaleDescription(float timeScale) => timeScale switch
    {
        <= 0 => "Pause",
        < 1 => "Slower",
        > 1 => "Faster",
        _ => "Normal",
    };
}
