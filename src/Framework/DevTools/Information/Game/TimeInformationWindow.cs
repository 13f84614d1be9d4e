namespace CommonGameModule.Debugger;

/// <summary>Shows the game's different times, in seconds.</summary>
public sealed class TimeInformationWindow() : InformationWindow(new InformationSection("Time Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Time Scale", static () => $"{Time.Scale} [{GetTimeScaleDescription(Time.Scale)}]"),
        new("Realtime Since Startup", static () => Time.RealSeconds),
        new("Time Since Level Load", static () => Time.SecondsSinceSceneLoad),
        new("Time", static () => Time.ScaledSeconds),
        new("Fixed Time", static () => Time.SecondsAtLastFixedStep),
        new("Unscaled Time", static () => Time.UnscaledSeconds),
        new("Fixed Unscaled Time", static () => Time.UnscaledSeconds),
        new("Delta Time", static () => Time.Delta),
        new("Fixed Delta Time", static () => Time.FixedStepSeconds),
        new("Unscaled Delta Time", static () => Time.UnscaledDelta),
        new("Fixed Unscaled Delta Time", static () => Time.FixedStepSeconds),
        new("Smooth Delta Time", static () => Time.SmoothDelta),
        new("Maximum Delta Time", static () => Time.MaxDelta),
        new("Maximum Particle Delta Time", static () => Time.MaxDelta),
        new("Frame Count", static () => Time.FrameNumber),
        new("Rendered Frame Count", static () => Time.FrameNumber),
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
