namespace Proj_pavik;

/// <summary>Lets the second of two quick taps pass: what the first has changed below the finger is not yet seen.</summary>
internal struct TapPause
{
    private const float SecondsToSee = 0.33f;

    // One frame may last longer than that, and both taps wait for its end.
    private const int FramesToSee = 3;

    private float end;
    private int lastFrame;

    /// <summary>Since a press that the player has made already.</summary>
    public TapPause(ButtonPress press) => (end, lastFrame) = (press.Time + SecondsToSee, press.Frame + FramesToSee);

    public readonly bool IsOver => Time.UnscaledNow >= end && Time.Frame > lastFrame;

    /// <returns>Whether the tap counts; then those that follow too soon do not.</returns>
    public bool TryBegin()
    {
        if (!IsOver)
            return false;
        Begin();
        return true;
    }

    public void Begin() => this = new TapPause(new ButtonPress(Vector2.Zero, Time.UnscaledNow, Time.Frame));
}
