namespace Proj_pavik;

/// <summary>Stands on a window that presents somebody or something: news that would cover the name waits until it has gone.</summary>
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
