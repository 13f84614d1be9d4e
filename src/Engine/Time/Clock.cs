using System.Diagnostics;

namespace Pavik.Engine;

/// <summary>All clocks of a run; with fixed steps they depend on the frame count alone.</summary>
internal sealed class Clock
{
    public const float FixedStepSeconds = 0.02f;

    /// <summary>Added frame times can be a little too low because of rounding. Waits end earlier by this much, or they would take another frame.</summary>
    public const double TimeTolerance = 1e-5;

    public const double MaxDelta = 0.1;

    // How much the newest frame counts in the smoothed duration of frames.
    private const float SmoothingFactor = 0.2f;

    private static readonly DateTime SimulatedStartDate = new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    private readonly double fixedFrameSeconds;
    private readonly long startTimestamp = Stopwatch.GetTimestamp();
    private double fixedStepAccumulator;
    private TimeSpan wallClockOffset;

    /// <param name="stepsPerSecond">0 for the machine's own clock.</param>
    public Clock(double stepsPerSecond)
    {
        fixedFrameSeconds = stepsPerSecond > 0 ? 1 / stepsPerSecond : 0;
        LocalTimeZone = HasFixedFrameRate ? TimeZoneInfo.Utc : TimeZoneInfo.Local;
    }

    public bool HasFixedFrameRate => fixedFrameSeconds > 0;

    public int FrameNumber { get; private set; }

    public double ScaledTime { get; private set; }

    public double UnscaledTime { get; private set; }

    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    public float SmoothDelta { get; private set; }

    /// <summary>The scaled time that the fixed steps have reached.</summary>
    public double LastFixedStepTime => ScaledTime - fixedStepAccumulator;

    public float Scale { get; set; } = 1;

    public double SceneStartTime { get; set; }

    /// <summary>Real seconds since the start, also in the middle of a frame.</summary>
    public double RealTime => HasFixedFrameRate ? UnscaledTime : Stopwatch.GetElapsedTime(startTimestamp).TotalSeconds;

    public DateTime UtcNow
    {
        get => (HasFixedFrameRate ? SimulatedStartDate.AddSeconds(UnscaledTime) : DateTime.UtcNow) + wallClockOffset;
        set => wallClockOffset += value - UtcNow;
    }

    public TimeZoneInfo LocalTimeZone { get; set; }

    public void BeginFrame()
    {
        var elapsed = HasFixedFrameRate ? fixedFrameSeconds : Math.Max(0, RealTime - UnscaledTime);
        FrameNumber++;
        UnscaledTime += elapsed;
        UnscaledDelta = (float)elapsed;
        var scaled = Math.Min(elapsed, MaxDelta) * Scale;
        ScaledTime += scaled;
        Delta = (float)scaled;
        SmoothDelta += (Delta - SmoothDelta) * SmoothingFactor;
        fixedStepAccumulator += scaled;
    }

    public bool TryConsumeFixedStep()
    {
        if (fixedStepAccumulator < FixedStepSeconds)
            return false;
        fixedStepAccumulator -= FixedStepSeconds;
        return true;
    }
}
