namespace Pavik.Engine;

/// <summary>Where the sound of a source is on the engine's clock, and what the device was told of it.</summary>
internal sealed class Voice(AudioSource source)
{
    private AudioClip? clip;
    private double delay;
    private double position;
    private bool hasJumped;
    private SoundOrder? told;

    public bool IsOn => clip is not null;

    /// <summary>In seconds of the clip; kept for the next start while nothing plays.</summary>
    public double Position
    {
        get => position;
        set
        {
            position = value;
            hasJumped = true;
        }
    }

    public void Start(AudioClip sound, float delay)
    {
        clip = sound;
        this.delay = delay;
        Runtime.Current.Sounds.Add(this);
    }

    public void Stop()
    {
        clip = null;
        Position = 0;
    }

    public void Advance(double seconds)
    {
        // A sound moves once the device has begun it, so that nothing is cut off its start.
        if (clip is null || source.IsPaused || ((told is null || hasJumped) && delay <= 0))
            return;
        delay -= seconds;
        if (delay > 0)
            return;
        position += Math.Min(seconds, -delay) * source.Pitch;
        if (position < clip.Length)
            return;
        if (source.Loops && clip.Length > 0)
        {
            position %= clip.Length;
            return;
        }

        // The device comes to the end by itself; an order would cut off what it has not played yet.
        told = null;
        Stop();
    }

    public void Tell(List<SoundOrder> orders, SoundSystem sounds)
    {
        if (told is { } old && (hasJumped || source.IsPaused))
        {
            orders.Add(old with { Kind = SoundOrderKind.Stop });
            told = null;
        }

        hasJumped = false;
        if (clip is null || source.IsPaused || delay > 0)
            return;
        var volume = source.IsMuted ? 0 : source.Volume * sounds.Volume;
        var order = new SoundOrder(SoundOrderKind.Change, told?.Voice ?? sounds.NewVoiceNumber(), clip, volume, source.Pitch, source.Loops, (float)position);
        if (told is null)
            orders.Add(order with { Kind = SoundOrderKind.Play });
        else if (order with { Position = told.Value.Position } != told)
            orders.Add(order);
        told = order;
    }
}
