namespace Pavik.Engine;

/// <summary>The clip that a component is playing. The object takes the clip's first pose at once, and the clip runs from the next frame on.</summary>
internal struct ClipPlayback
{
    private int startFrame;

    public ClipState? State { get; private set; }

    public void Start(ClipState state)
    {
        State = state;
        startFrame = Time.FrameNumber;
        if (state.Speed < 0 && state.Time <= 0)
            state.Time = state.Length;
        state.ApplyCurrentTime();
    }

    public void Stop() => State = null;

    /// <summary>Advances the clip; returns true if the clip has ended in this frame.</summary>
    public bool Advance(float seconds)
    {
        if (State is not { } state || startFrame == Time.FrameNumber || state.Advance(seconds))
            return false;
        // An event of the clip may have called code that started another clip.
        if (State != state || startFrame == Time.FrameNumber)
            return false;
        State = null;
        return true;
    }
}
