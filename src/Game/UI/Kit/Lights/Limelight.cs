namespace Proj_pavik;

/// <summary>To be put on windows that present something new, such as a ship. Messages that would cover its name wait until the window is closed.</summary>
public sealed class Limelight : Component
{
    private Stage stage = null!;

    public static bool IsTaken => PerGame<Stage>.Instance.Acts > 0;

    protected override void OnEnabled()
    {
        stage = PerGame<Stage>.Instance;
        stage.Acts++;
    }

    protected override void OnDisabled() => stage.Acts--;

    private sealed class Stage
    {
        public int Acts;
    }
}
