namespace Pavik.Engine;

/// <summary>Keeps every sound's state on the engine's own clock and tells the device what changed.</summary>
internal sealed class SoundSystem
{
    public void RunFrame(FrameData frame) { }
}
