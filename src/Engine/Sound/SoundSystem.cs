namespace Pavik.Engine;

/// <summary>Keeps every sound's state on the engine's own clock and tells the device what changed.</summary>
internal sealed class SoundSystem
{
    private readonly List<Voice> voices = [];
    private int lastVoiceId;

    public float Volume { get; set; } = 1;

    public int CreateVoiceId() => ++lastVoiceId;

    public void AddVoice(Voice voice)
    {
        if (!voices.Contains(voice))
            voices.Add(voice);
    }

    /// <summary>Moves all sounds on, so that the frame's code finds them where they are now.</summary>
    public void BeginFrame(double seconds)
    {
        foreach (var voice in voices)
            voice.Advance(seconds);
    }

    public void RunFrame(FrameData frame)
    {
        foreach (var voice in voices)
            voice.AddCommands(frame.SoundCommands, this);
        voices.RemoveAll(static voice => !voice.HasClip);
    }
}
