namespace Pavik.Engine;

/// <summary>Ignores the second of two quick taps, because the player has not yet seen what the first one changed under the finger.</summary>
public struct TapCooldown
{
    private const float CooldownSeconds = 0.33f;

    // A single frame may take longer than CooldownSeconds, and both taps are then read after it. So the pause also lasts for so many frames.
    private const int CooldownFrames = 3;

    private float endTime;
    private int lastCooldownFrame;

    public readonly bool IsOver => Time.UnscaledSeconds >= endTime && Time.FrameNumber > lastCooldownFrame;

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
        endTime = Time.UnscaledSeconds + CooldownSeconds;
        lastCooldownFrame = Time.FrameNumber + CooldownFrames;
    }
}
