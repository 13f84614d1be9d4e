namespace Pavik.Engine;

/// <summary>Plays clips on its object by their names, one at a time. If the component is switched off, the object keeps its present pose.</summary>
public sealed class ClipPlayer : Component, IAnimated
{
    /// <summary>The clips; the first one is played unless another is asked for.</summary>
    public List<AnimationClip> Clips = [];

    private readonly List<ClipState> states = [];
    private ClipPlayback playback;

    /// <summary>Whether the first clip plays from its start each time the component is switched on or its object shown.</summary>
    [field: TemplateField]
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Whether the clips run on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool UsesUnscaledTime { get; set; }

    /// <summary>Whether the clip that plays when shown starts at the engine's time instead of 0, so that all copies of the object show the same pose.</summary>
    [field: TemplateField]
    public bool IsSyncedToClock { get; set; }

    public bool IsPlaying => playback.State is not null && IsRunning;

    /// <summary>The state of each clip, in the order of <see cref="Clips"/>.</summary>
    public IReadOnlyList<ClipState> States
    {
        get
        {
            for (var i = states.Count; i < Clips.Count; i++)
                states.Add(new ClipState(Clips[i], Transform));
            return states;
        }
    }

    int IAnimated.ListIndex { get; set; }

    /// <summary>Finds the state of a clip by its name; null when there is no such clip.</summary>
    public ClipState? FindState(string name) => States.FirstOrDefault(state => state.Name == name);

    /// <summary>Starts the clip at its <see cref="ClipState.Time"/>, normally 0; a clip that is playing already goes on.</summary>
    public void Play(string? name = null)
    {
        if ((name is null ? States.FirstOrDefault() : FindState(name)) is not { } state)
        {
            Log.Warning($"{this} has no clip '{name}' to play.");
            return;
        }

        if (playback.State == state)
            return;
        Stop();
        playback.Start(state);
    }

    /// <summary>Stops the clip. The object keeps its pose, and the next time the clip plays from its start.</summary>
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

    internal override void RegisterWithEngine()
    {
        Runtime.Current.MotionSystem.ClipPlayers.Add(this);
        if (!PlaysWhenShown || Clips.Count == 0)
            return;
        Stop();
        if (IsSyncedToClock)
            States[0].Time = UsesUnscaledTime ? Time.UnscaledSeconds : Time.ScaledSeconds;
        Play();
    }

    internal override void UnregisterFromEngine() => Runtime.Current.MotionSystem.ClipPlayers.Remove(this);

    void IAnimated.RunFrame(Clock clock) => playback.Advance(UsesUnscaledTime ? clock.UnscaledDelta : clock.Delta);
}
