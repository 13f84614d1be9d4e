namespace Ferrox;

/// <summary>A timer that counts the time of frames.</summary>
internal abstract class FrameTimer(int id, bool useTimeScale)
{
    // A frame this long is a stop of the whole program and no time that anybody lived through.
    private const float LongestRealFrame = 1;

    public int Id { get; } = id;

    /// <summary>It leaves its list before the next frame's count.</summary>
    public bool IsRemoved { get; set; }

    protected float AmountOf(float elapsed, float realElapsed)
        => useTimeScale ? elapsed : realElapsed > LongestRealFrame ? 0 : realElapsed;
}
