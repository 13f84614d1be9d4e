/*
 * Holds three clocks side by side, indexed by the values of VlyUtil.TIME. UpdateTimes moves all of
 * them on once per frame, and the properties read the one that deltaTimeType selects. A change of
 * that type therefore switches to a count that has kept running, not to zero.
 */
namespace Proj_pavik;

/// <summary>The clock of all bullets and weapons, in seconds and in frames of 1/60 s. It is not reset between battles.</summary>
public sealed class VlyTimer : IStageSingle
{
    internal const float ONE_FRAME_TIME = 0.016666668f;

    private readonly float[] deltaTimes = new float[3];
    private readonly float[] totalFrameCounts = new float[3];

    public VlyUtil.TIME deltaTimeType { get; set; }

    /// <summary>How many seconds this frame lasts.</summary>
    public float deltaTime => deltaTimes[TimeKindIndex];

    public float deltaFrameCount => deltaTimes[TimeKindIndex] / ONE_FRAME_TIME;

    public float totalFrameCount => totalFrameCounts[TimeKindIndex];

    private int TimeKindIndex => deltaTimeType is VlyUtil.TIME.UNSCALED_DELTA_TIME or VlyUtil.TIME.FIXED_DELTA_TIME ? (int)deltaTimeType : 0;

    private static float FrameRate => Screen.VerticalSyncCount switch
    {
        1 => Screen.RefreshRate,
        2 => Screen.RefreshRate * 0.5f,
        _ => Screen.TargetFrameRate,
    };

    public void UpdateTimes()
    {
        deltaTimes[(int)VlyUtil.TIME.DELTA_TIME] = Time.Delta;
        deltaTimes[(int)VlyUtil.TIME.UNSCALED_DELTA_TIME] = Time.UnscaledDelta;
        // Equals 1 / FrameRate: at 120 frames a second, 60 / 120 * 0.0167 gives 0.0083 s. Without
        // a positive rate, this clock stands still.
        deltaTimes[(int)VlyUtil.TIME.FIXED_DELTA_TIME] = FrameRate > 0 ? 60 / FrameRate * ONE_FRAME_TIME : 0;
        for (var i = 0; i < totalFrameCounts.Length; i++)
            totalFrameCounts[i] += deltaTimes[i] / ONE_FRAME_TIME;
    }

    public void ReInit() { }

    public void Release() { }
}
