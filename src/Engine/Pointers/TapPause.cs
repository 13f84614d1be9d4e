namespace Pavik.Engine;

/// <summary>Lets the second of two quick taps pass: what the first has changed below the finger is not yet seen.</summary>
public struct TapPause
{
    private const float SecondsToSee = 0.33f;

    // One frame may last longer than that, and both taps wait for its end.
    private const int FramesToSee = 3;

    private float end;
    private int lastFrame;

    public readonly bool IsOver => Time.UnscaledNow >= end && Time.Frame > lastFrame;

    /// <returns>Whether the tap counts; then those that follow too soon do not.</returns>
    public bool TryBegin()
    {
        if (!IsOver)
            return false;
        Begin();
        return true;
    }

    public void Begin() => (end, lastFrame) = (Time.UnscaledNow + SecondsToSee, Time.Frame + FramesToSee);
}
