namespace Ferrox;

/// <summary>The base class of timers that add up the time of the frames.</summary>
internal abstract class FrameTimer(int id, bool useTimeScale)
{
    // During a longer frame the whole program stood still, so its time does not count.
    private const float MaxRealFrameSeconds = 1;

    public int Id { get; } = id;

    /// <summary>Whether the timer was removed. It is taken out of its list in the next frame.</summary>
    public bool IsRemoved { get; set; }

    protected float GetCountedSeconds(float elapsed, float realElapsed)
    {
        if (useTimeScale)
            return elapsed;
        return realElapsed > MaxRealFrameSeconds ? 0 : realElapsed;
    }
}
