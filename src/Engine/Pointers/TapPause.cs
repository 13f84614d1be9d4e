namespace Pavik.Engine;

/// <summary>Ignores the second of two quick taps, because the player has not yet seen what the first one changed under the finger.</summary>
public struct TapPause
{
    private const float SecondsToSee = 0.33f;

    // A single frame may take longer than SecondsToSee, and both taps are then read after it. So the pause also lasts for so many frames.
    private const int FramesToSee = 3;

    private float end;
    private int lastFrame;

    public readonly bool IsOver => Time.UnscaledNow >= end && Time.Frame > lastFrame;

    /// <returns>Whether the tap counts. If it does, taps that follow too soon do not count.</returns>
    public bool TryBegin()
    {
        if (!IsOver)
            return false;
        Begin();
        return true;
    }

    public void Begin()
    {
        end = Time.UnscaledNow + SecondsToSee;
        lastFrame = Time.Frame + FramesToSee;
    }
}
