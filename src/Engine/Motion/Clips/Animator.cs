namespace Pavik.Engine;

/// <summary>Plays animations as named states, between which code can switch. Each time its object is shown, it begins with the first state.</summary>
public sealed class Animator : Component, IAnimated
{
    private readonly Dictionary<AnimatorState, ClipState> clipStates = [];
    private ClipPlayback playback;
    private AnimatorState? state;

    [field: TemplateField]
    public AnimatorStates? Data { get; set; }

    /// <summary>Whether the animation runs on real time, also while the game is paused.</summary>
    [field: TemplateField]
    public bool UsesUnscaledTime { get; set; }

    /// <summary>The name of the present state.</summary>
    public string CurrentStateName => state?.Name ?? "";

    int IAnimated.ListIndex { get; set; }

    /// <summary>Enters a state from its start; an empty or unknown name does nothing.</summary>
    public void Play(string name) => EnterState(Data?.States.Find(candidate => candidate.Name == name));

    /// <summary>Enters the state that the trigger leads to; an empty or unknown name does nothing.</summary>
    public void SetTrigger(string name) => EnterState(Data?.States.Find(candidate => candidate.Triggers.Contains(name)));

    internal override void RegisterWithEngine()
    {
        Runtime.Current.MotionSystem.ClipPlayers.Add(this);
        EnterState(state ?? Data?.States.FirstOrDefault());
    }

    internal override void UnregisterFromEngine()
    {
        Runtime.Current.MotionSystem.ClipPlayers.Remove(this);
        state = null;
    }

    void IAnimated.RunFrame(Clock clock)
    {
        if (playback.Advance(UsesUnscaledTime ? clock.UnscaledDelta : clock.Delta) && state is not null)
            Play(state.Next);
    }

    private void EnterState(AnimatorState? next)
    {
        if (next is null)
            return;
        state = next;
        playback.Stop();
        if (next.Clip is null)
            return;
        if (!clipStates.TryGetValue(next, out var clip))
            clipStates.Add(next, clip = new ClipState(next.Clip, Transform) { Speed = next.Speed });
        clip.Time = 0;
        playback.Start(clip);
    }
}
