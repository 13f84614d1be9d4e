namespace Pavik.Engine;

/// <summary>Plays clips on its object, one at a time and by name; switched off it keeps the pose.</summary>
public sealed class ClipPlayer : Component, IMoving
{
    /// <summary>The first one is played unless another is asked for.</summary>
    public List<AnimationClip> Clips = [];

    private readonly List<ClipState> states = [];
    private ClipPlayback playback;

    /// <summary>Plays the first clip from its start each time the component is switched on or its object shown.</summary>
    [field: TemplateField]
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Runs on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool IsUnscaled { get; set; }

    /// <summary>The clip that plays when shown begins where the engine's clock has taken it: copies in several scenes always stand alike.</summary>
    [field: TemplateField]
    public bool FollowsClock { get; set; }

    public bool IsPlaying => playback.State is not null && IsRunning;

    /// <summary>One for each clip, in the order of <see cref="Clips"/>.</summary>
    public IReadOnlyList<ClipState> States
    {
        get
        {
            for (var i = states.Count; i < Clips.Count; i++)
                states.Add(new ClipState(Clips[i], Transform));
            return states;
        }
    }

    int IMoving.Slot { get; set; }

    /// <summary>None when it has no clip of that name.</summary>
    public ClipState? Find(string name) => States.FirstOrDefault(state => state.Name == name);

    /// <summary>Starts at the time that the clip's state tells, as a rule its start; one that is playing goes on.</summary>
    public void Play(string? name = null)
    {
        if ((name is null ? States.FirstOrDefault() : Find(name)) is not { } state)
        {
            Log.Warning($"{this} has no clip '{name}' to play.");
            return;
        }

        if (playback.State == state)
            return;
        Stop();
        playback.Start(state);
    }

    /// <summary>Keeps the pose; the next play begins at the start.</summary>
    public void Stop()
    {
        Rewind();
        playback.Stop();
    }

    /// <summary>Takes the playing clip back to its start.</summary>
    public void Rewind()
    {
        if (playback.State is { } state)
            state.Time = 0;
    }

    internal override void EnterWorld()
    {
        Runtime.Current.Motion.Clips.Add(this);
        if (!PlaysWhenShown || Clips.Count == 0)
            return;
        Stop();
        if (FollowsClock)
            States[0].Time = IsUnscaled ? Time.UnscaledNow : Time.Now;
        Play();
    }

    internal override void LeaveWorld() => Runtime.Current.Motion.Clips.Remove(this);

    void IMoving.RunFrame(Clock clock) => playback.Advance(IsUnscaled ? clock.UnscaledDelta : clock.Delta);
}
