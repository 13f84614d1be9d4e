namespace Proj_pavik;

/// <summary>To be put on windows that present something new, such as a ship. Messages that would cover its name wait until the window is closed.</summary>
public sealed class PresentationMarker : Component
{
    private WindowCounter windowCounter = null!;

    public static bool IsPresentationOpen => PerGame<WindowCounter>.Instance.OpenWindowCount > 0;

    protected override void OnEnabled()
    {
        windowCounter = PerGame<WindowCounter>.Instance;
        windowCounter.OpenWindowCount++;
    }

    protected override void OnDisabled() => windowCounter.OpenWindowCount--;

    private sealed class WindowCounter
    {
        public int OpenWindowCount;
    }
}
