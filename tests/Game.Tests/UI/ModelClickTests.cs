/*
 * Clicks on a 3D model are tested with real pointer input at the middle of the screen, where
 * AddModel places a collider in front of a camera. An interface element at the same place covers
 * the model. Presses are counted through engineEvent, and needCheck decides whether the covering
 * element blocks them.
 */
namespace Pavik.Game.Tests;

public sealed class ModelClickTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 1)]
    public void AModelBehindTheInterfaceIsNotPressed(bool needCheck, bool isBehindInterface, int presses)
    {
        new SceneObject("events").AddComponent<EventSystem>();
        var click = AddModel();
        click.needCheck = needCheck;
        var pressed = 0;
        click.engineEvent.Add(() => pressed++);
        if (isBehindInterface)
            new TestCanvas(game).AddElement("button", Screen.Width / 2f);
        // A frame runs before the press, so that the new objects are in the scene when the input
        // arrives.
        game.RunFrames();
        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(Screen.Width, Screen.Height) / 2));
        Assert.Equal(presses, pressed);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(20, 1)]
    public void ADoubleTapThatUncoversAModelDoesNotPressTheModel(int frames, int presses)
    {
        var canvas = new TestCanvas(game);
        var click = AddModel();
        click.needCheck = true;
        var pressed = 0;
        click.engineEvent.Add(() => pressed++);
        var button = canvas.AddElement("button", Screen.Width / 2f);
        // The first tap hides the button, so the second one meets the bare model. It must be
        // ignored 5 frames later but count after 20.
        button.AddComponent<Button>().AddClick(() => button.SetActive(false));
        game.RunFrames();
        canvas.Tap(Screen.Width / 2f);
        game.RunFrames(frames);
        canvas.Tap(Screen.Width / 2f);
        Assert.Equal(presses, pressed);
    }

    private static ModelClick AddModel()
    {
        new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var model = new SceneObject("model");
        model.AddComponent<BoxCollider>();
        return model.AddComponent<ModelClick>();
    }
}
