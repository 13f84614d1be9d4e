namespace Pavik.Engine;

/// <summary>The sound that an AudioSource plays: how far it is by the engine's clock, and what the sound device was last told about it.</summary>
internal sealed class Voice(AudioSource source)
{
    private AudioClip? clip;
    private double delay;
    private double playbackTime;
    private bool hasSeeked;
    private SoundCommand? lastCommand;

    public bool HasClip => clip is not null;

    /// <summary>The position in the clip, in seconds. While nothing plays, this is where the next sound begins.</summary>
    public double PlaybackTime
    {
        get => playbackTime;
        set
        {
            playbackTime = value;
            hasSeeked = true;
        }
    }

    public void Start(AudioClip sound, float delay)
    {
        clip = sound;
        this.delay = delay;
        Runtime.Current.SoundSystem.AddVoice(this);
    }

    public void Stop()
    {
        clip = null;
        PlaybackTime = 0;
    }

    public void Advance(double seconds)
    {
        // The time of a sound only runs after the device was told to play it; otherwise its start would be cut off.
        if (clip is null || source.IsPaused || ((lastCommand is null || hasSeeked) && delay <= 0))
            return;
        delay -= seconds;
        if (delay > 0)
            return;
        playbackTime += Math.Min(seconds, -delay) * source.Pitch;
        if (playbackTime < clip.LengthSeconds)
            return;
        if (source.Loops && clip.LengthSeconds > 0)
        {
            playbackTime %= clip.LengthSeconds;
            return;
        }

        // The device is not told to stop, because it comes to the end by itself; an order would cut off what it has not played yet.
        lastCommand = null;
        Stop();
    }

    public void AddCommands(List<SoundCommand> commands, SoundSystem sounds)
    {
        if (lastCommand is { } old && (hasSeeked || source.IsPaused))
        {
            commands.Add(old with { Kind = SoundCommandKind.Stop });
            lastCommand = null;
        }

        hasSeeked = false;
        if (clip is null || source.IsPaused || delay > 0)
            return;
        var volume = source.IsMuted ? 0 : source.Volume * sounds.Volume;
        var number = lastCommand?.VoiceId ?? sounds.CreateVoiceId();
        var command = new SoundCommand(SoundCommandKind.ChangeSettings, number, clip, volume, source.Pitch, source.Loops, (float)playbackTime);
        if (lastCommand is null)
            commands.Add(command with { Kind = SoundCommandKind.Play });
        else if (command with { PlaybackTime = lastCommand.Value.PlaybackTime } != lastCommand)
            commands.Add(command);
        lastCommand = command;
    }
}
