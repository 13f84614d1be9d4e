namespace Pavik.Engine;

/// <summary>The clocks of the running game, as of this frame unless said otherwise.</summary>
public static class Time
{
    /// <summary>Scaled seconds since the last frame, 0.1 at the most before scaling.</summary>
    public static float Delta => Clock.Delta;

    public static float UnscaledDelta => Clock.UnscaledDelta;

    /// <summary><see cref="Delta"/> without the ups and downs of single frames.</summary>
    public static float SmoothDelta => Clock.SmoothDelta;

    /// <summary>The most seconds that a single frame counts for, before scaling.</summary>
    public static float MaxDelta => (float)Clock.MaxDelta;

    /// <summary>Scaled seconds since the start; stands still while <see cref="Scale"/> is 0.</summary>
    public static float ScaledSeconds => (float)Clock.ScaledTime;

    public static float UnscaledSeconds => (float)Clock.UnscaledTime;

    /// <summary>Real seconds since the start, measured now and not at the frame's begin.</summary>
    public static float RealSeconds => (float)Clock.RealTime;

    /// <summary>Real milliseconds since the start. As they are whole numbers, they are as exact after days as at the start.</summary>
    public static long RealMilliseconds => (long)(Clock.RealTime * 1000);

    public static float SecondsSinceSceneLoad => (float)(Clock.ScaledTime - Clock.SceneStartTime);

    public static int FrameNumber => Clock.FrameNumber;

    public static float FixedStepSeconds => Clock.FixedStepSeconds;

    /// <summary>Scaled seconds from the start to the last fixed step.</summary>
    public static float SecondsAtLastFixedStep => (float)Clock.LastFixedStepTime;

    /// <summary>How fast scaled time runs. 0 pauses everything that uses scaled time, but per-frame calls go on.</summary>
    public static float Scale
    {
        get => Clock.Scale;
        set => Clock.Scale = Math.Max(0, value);
    }

    /// <summary>The time of the wall clock. Game code must use only this property for it, so that runs with fixed steps can be repeated exactly.</summary>
    public static DateTime UtcNow => Clock.UtcNow;

    public static TimeZoneInfo LocalTimeZone => Clock.LocalTimeZone;

    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, LocalTimeZone);

    internal static double PreciseScaledSeconds => Clock.ScaledTime;

    private static Clock Clock => Runtime.Current.Clock;
}
