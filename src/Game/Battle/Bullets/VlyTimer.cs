namespace Proj_pavik;

/// <summary>The clock of all bullets and weapons, in seconds and in frames of 1/60 s. It is not reset between battles.</summary>
public sealed class VlyTimer : IStageSingle
{
    internal const float ONE_FRAME_TIME = 0.016666668f;

    private readonly float[] deltas = new float[3];
    private readonly float[] totals = new float[3];

    public VlyUtil.TIME deltaTimeType { get; set; }

    /// <summary>How many seconds this frame lasts.</summary>
    public float deltaTime => deltas[Kind];

    public float deltaFrameCount => deltas[Kind] / ONE_FRAME_TIME;

    public float totalFrameCount => totals[Kind];

    private int Kind => deltaTimeType is VlyUtil.TIME.UNSCALED_DELTA_TIME or VlyUtil.TIME.FIXED_DELTA_TIME ? (int)deltaTimeType : 0;

    private static float FrameRate => Screen.VerticalSyncCount switch
    {
        1 => Screen.RefreshRate,
        2 => Screen.RefreshRate * 0.5f,
        _ => Screen.TargetFrameRate,
    };

    public void UpdateTimes()
    {
        deltas[(int)VlyUtil.TIME.DELTA_TIME] = Time.Delta;
        deltas[(int)VlyUtil.TIME.UNSCALED_DELTA_TIME] = Time.UnscaledDelta;
        deltas[(int)VlyUtil.TIME.FIXED_DELTA_TIME] = FrameRate > 0 ? 60 / FrameRate * ONE_FRAME_TIME : 0;
        for (var i = 0; i < totals.Length; i++)
            totals[i] += deltas[i] / ONE_FRAME_TIME;
    }

    public void ReInit() { }

    public void Release() { }
}
