namespace CommonGameModule.Debugger;

/// <summary>Measures the frames per second over more than ten frames, so that the shown number stays readable.</summary>
internal sealed class FrameRateMeter
{
    private const int RequiredFrameCount = 10;
    private const float UpdateIntervalSeconds = 0.25f;

    private readonly CachedNumberText fpsText = new("0.000");
    private int frameCount;
    private float? lastUpdateTime;

    public float Fps { get; private set; }

    public string Text => fpsText.GetText(MathF.Round(Fps, 3));

    /// <param name="now">In real seconds.</param>
    public void Update(float now)
    {
        if (lastUpdateTime is { } last)
        {
            frameCount++;
            var span = now - last;
            if (span <= UpdateIntervalSeconds || frameCount <= RequiredFrameCount)
                return;
            Fps = frameCount / span;
        }

        lastUpdateTime = now;
        frameCount = 0;
    }
}
