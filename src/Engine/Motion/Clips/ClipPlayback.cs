namespace Pavik.Engine;

/// <summary>The clip that a component is playing; it shows its first picture at once and runs from the next frame on.</summary>
internal struct ClipPlayback
{
    private int startFrame;

    public ClipState? State { get; private set; }

    public void Start(ClipState state)
    {
        State = state;
        startFrame = Time.Frame;
        if (state.Speed < 0 && state.Time <= 0)
            state.Time = state.Length;
        state.Show();
    }

    public void Stop() => State = null;

    /// <summary>True when the clip has come to its end in this frame.</summary>
    public bool Advance(float seconds)
    {
        if (State is not { } state || startFrame == Time.Frame || state.Advance(seconds))
            return false;
        // A notice of the clip may have started another one.
        if (State != state || startFrame == Time.Frame)
            return false;
        State = null;
        return true;
    }
}
