namespace Proj_pavik;

/// <summary>Lets the second of two quick taps pass: what the first has changed below the finger is not yet seen.</summary>
internal struct TapPause
{
    private const float SecondsToSee = 0.33f;

    private float end;

    public readonly bool IsOver => Time.UnscaledNow >= end;

    /// <returns>Whether the tap counts; then those that follow too soon do not.</returns>
    public bool TryBegin()
    {
        if (!IsOver)
            return false;
        Begin();
        return true;
    }

    public void Begin() => end = Time.UnscaledNow + SecondsToSee;
}
