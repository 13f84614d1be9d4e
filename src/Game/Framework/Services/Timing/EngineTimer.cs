namespace Ferrox;

/// <summary>Calls back once after its interval, or after every one.</summary>
/// <param name="companion">Runs as long as this one and is called before it.</param>
internal sealed class EngineTimer(
    int id, float interval, bool useTimeScale, bool repeat, Action? onElapsed, Action<float>? onProgress = null, EngineTimer? companion = null)
    : FrameTimer(id, useTimeScale)
{
    private float elapsed;

    public void Advance(float frameElapsed, float realElapsed)
    {
        companion?.Advance(frameElapsed, realElapsed);
        elapsed += AmountOf(frameElapsed, realElapsed);
        onProgress?.Invoke(elapsed);
        if (elapsed < interval)
            return;
        elapsed -= interval;
        IsRemoved |= !repeat;
        onElapsed?.Invoke();
    }
}
