namespace Proj_pavik.UI.MainMenu;

/// <summary>Lets the second of two quick taps pass: what has come below the finger with the first is not yet seen.</summary>
internal struct TapPause
{
    private const float SecondsToSee = 0.33f;

    private float end;

    public readonly bool IsOver => Time.UnscaledNow >= end;

    public void Begin() => end = Time.UnscaledNow + SecondsToSee;
}
