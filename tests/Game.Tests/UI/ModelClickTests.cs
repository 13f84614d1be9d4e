namespace Pavik.Game.Tests;

public sealed class ModelClickTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 1)]
    public void AModelBehindTheInterfaceIsNotPressed(bool needCheck, bool isBehindInterface, int presses)
    {
        new SceneObject("events").AddComponent<EventSystem>();
        new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var model = new SceneObject("model");
        model.AddComponent<BoxCollider>();
        var click = model.AddComponent<ModelClick>();
        click.needCheck = needCheck;
        var pressed = 0;
        click.engineEvent.Add(() => pressed++);
        if (isBehindInterface)
            new TestCanvas(run).Add("button", Screen.Width / 2f);
        run.Frame();
        run.Frame(1, new InputEvent(InputKind.Down, new Vector2(Screen.Width, Screen.Height) / 2));
        Assert.Equal(presses, pressed);
    }
}
