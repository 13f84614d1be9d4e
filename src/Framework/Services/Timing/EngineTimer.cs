namespace Ferrox;

/// <summary>A timer that calls back once after its interval, or after each interval.</summary>
/// <param name="companion">Another timer with the same id, which ends together with this one.</param>
internal sealed class EngineTimer(
    int id, float interval, bool useTimeScale, bool repeat, Action? onElapsed, Action<float>? onProgress = null, EngineTimer? companion = null)
    : FrameTimer(id, useTimeScale)
{
    private float elapsed;

    public void Advance(float frameElapsed, float realElapsed)
    {
        elapsed += GetCountedSeconds(frameElapsed, realElapsed);
        if (onProgress is not null)
            TimerCall.InvokeSafely(onProgress, elapsed, static (callback, seconds) => callback(seconds));
        if (elapsed < interval)
            return;
        elapsed -= interval;
        if (!repeat)
        {
            IsRemoved = true;
            companion?.IsRemoved = true;
        }

        if (onElapsed is not null)
            TimerCall.InvokeSafely(onElapsed, Id, static (callback, _) => callback());
    }
}
