namespace Proj_pavik;

/// <summary>To be put on windows that present something new, such as a ship. Messages that would cover its name wait until the window is closed.</summary>
public sealed class PresentationMarker : Component
{
    private Stage stage = null!;

    public static bool IsPresentationOpen => PerGame<Stage>.Instance.OpenWindowCount > 0;

    protected override void OnEnabled()
    {
        stage = PerGame<Stage>.Instance;
        stage.OpenWindowCount++;
    }

    protected override void OnDisabled() => stage.OpenWindowCount--;

    private sealed class Stage
    {
        public int OpenWindowCount;
    }
}
