namespace CommonGameModule.Debugger;

/// <summary>Shows the game's different times, in seconds.</summary>
public sealed class TimeInformationWindow() : InformationWindow(new InformationSection("Time Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Time Scale", static () => $"{Time.Scale} [{GetTimeScaleDescription(Time.Scale)}]"),
        new("Realtime Since Startup", static () => Time.RealNow),
        new("Time Since Level Load", static () => Time.SinceSceneLoaded),
        new("Time", static () => Time.Now),
        new("Fixed Time", static () => Time.FixedNow),
        new("Unscaled Time", static () => Time.UnscaledNow),
        new("Fixed Unscaled Time", static () => Time.UnscaledNow),
        new("Delta Time", static () => Time.Delta),
        new("Fixed Delta Time", static () => Time.FixedStep),
        new("Unscaled Delta Time", static () => Time.UnscaledDelta),
        new("Fixed Unscaled Delta Time", static () => Time.FixedStep),
        new("Smooth Delta Time", static () => Time.SmoothDelta),
        new("Maximum Delta Time", static () => Time.LongestDelta),
        new("Maximum Particle Delta Time", static () => Time.LongestDelta),
        new("Frame Count", static () => Time.Frame),
        new("Rendered Frame Count", static () => Time.Frame),
        new("Capture Framerate", static () => StepsPerSecond),
        new("Capture Delta Time", static () => StepsPerSecond > 0 ? 1 / StepsPerSecond : 0),
        .. InformationRow.Always(false, "In Fixed Time Step"),
    ];

    private static float StepsPerSecond => (float)Runtime.Current.Options.StepsPerSecond;

    private static string GetTimeScaleDescription(float timeScale) => timeScale switch
    {
        <= 0 => "Pause",
        < 1 => "Slower",
        > 1 => "Faster",
        _ => "Normal",
    };
}
