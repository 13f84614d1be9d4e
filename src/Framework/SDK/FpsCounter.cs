namespace VexaSDK;

/// <summary>Frames per second, measured anew at each interval.</summary>
/// <param name="interval">In real seconds.</param>
internal sealed class FpsCounter(float interval)
{
    private int frames;
    private float seconds;
    private float secondsLeft;

    /// <summary>As of the last measurement; the first frame is one.</summary>
    public float CurrentFps { get; private set; }

    /// <param name="elapsed">Real seconds since the last frame.</param>
    public void Update(float elapsed)
    {
        frames++;
        seconds += elapsed;
        secondsLeft -= elapsed;
        if (secondsLeft > 0)
            return;
        CurrentFps = seconds > 0 ? frames / seconds : 0;
        (frames, seconds) = (0, 0);
        secondsLeft += interval;
    }
}
