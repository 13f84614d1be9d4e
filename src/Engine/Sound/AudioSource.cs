namespace Pavik.Engine;

/// <summary>Plays a clip as long as its object is active.</summary>
public sealed class AudioSource : Component
{
    [TemplateField] private AudioClip? clip;
    private readonly Voice voice;

    public AudioSource() => voice = new Voice(this);

    /// <summary>The sound to play. Setting another one ends the one that is playing.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip != value)
                voice.Stop();
            clip = value;
        }
    }

    /// <summary>The volume, from 0 to 1.</summary>
    [field: TemplateField]
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>The speed that it plays at, and with it the pitch; 1 is as recorded.</summary>
    [field: TemplateField]
    public float Pitch { get; set => field = Math.Clamp(value, 0.01f, 100); } = 1;

    [field: TemplateField]
    public bool IsMuted { get; set; }

    [field: TemplateField]
    public bool Loops { get; set; }

    /// <summary>Whether the clip plays each time the object becomes active.</summary>
    [field: TemplateField]
    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>0 for sounds of the interface, 1 for those of the scene; both are equally loud everywhere.</summary>
    [field: TemplateField]
    public float SpatialBlend { get; set; }

    /// <summary>Has no effect, because movement does not change the pitch; game code can read again what it has set.</summary>
    [field: TemplateField]
    public float DopplerLevel { get; set; } = 1;

    /// <summary>True from the call of Play, its delay included, to the clip's end; false while paused.</summary>
    public bool IsPlaying => voice.HasClip && !IsPaused;

    public bool IsPaused { get; private set; }

    /// <summary>Seconds into the clip, or where the next Play begins; an ended or stopped clip is back at 0.</summary>
    public float PlaybackTime
    {
        get => (float)voice.PlaybackTime;
        set => voice.PlaybackTime = Math.Max(0, value);
    }

    /// <summary>Starts the clip, goes on with a paused one, or begins a playing one again.</summary>
    /// <param name="delay">Real seconds to wait first.</param>
    public void Play(float delay = 0)
    {
        if (!IsRunning)
        {
            Log.Warning($"{this} plays nothing, because it is switched off.");
            return;
        }

        if (IsPlaying)
            voice.PlaybackTime = 0;
        IsPaused = false;
        if (clip is not null)
            voice.Start(clip, delay);
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    public void Stop()
    {
        voice.Stop();
        IsPaused = false;
    }

    internal override void RegisterWithEngine()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    internal override void UnregisterFromEngine() => Stop();
}
