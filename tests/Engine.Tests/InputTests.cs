namespace Pavik.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void PressAndReleaseOfATouchComeInSeparateFrames()
    {
        run.Frame(1, Down(10), Move(20), Move(40), Up(), Down(50), Up());
        Assert.Equal(new Touch(0, new Vector2(10, 1820), Vector2.Zero, TouchPhase.Began), Assert.Single(Input.Touches));
        Assert.True(Input.MouseWentDown);
        run.Frame();
        Assert.Equal(new Touch(0, new Vector2(40, 1820), new Vector2(30, 0), TouchPhase.Ended), Assert.Single(Input.Touches));
        Assert.True(Input.MouseWentUp);
        run.Frame();
        Assert.Equal(TouchPhase.Began, Assert.Single(Input.Touches).Phase);
        run.Frame(2);
        Assert.Empty(Input.Touches);
        Assert.Equal(new Vector2(50, 1820), Input.MousePosition);
    }

    [Fact]
    public void TheFirstFingerStandsForTheMouse()
    {
        run.Frame(1, Down(10, 1), Down(500, 2));
        run.Frame(1, Up(1), Move(600, 2));
        Assert.True(Input.MouseWentUp);
        Assert.Equal(10, Input.MousePosition.X);
        run.Frame();
        Assert.False(Input.IsMouseDown);
        Assert.Equal((2, TouchPhase.Stationary), (Input.Touches[0].Finger, Input.Touches[0].Phase));
    }

    [Fact]
    public void LosingTheFocusReleasesAllKeysAndTouches()
    {
        var listener = new SceneObject("listener").AddComponent<Listener>();
        run.Frame(1, Down(10), Key("A"), Key("A"));
        Assert.Equal([new KeyEvent("A", true, false), new KeyEvent("A", true, true)], Input.Keys);
        run.Frame(1, new InputEvent(InputKind.Pause, IsOn: true), new InputEvent(InputKind.Focus, IsOn: false));
        Assert.Equal([new KeyEvent("A", false, false)], Input.Keys);
        Assert.Empty(Input.HeldKeys);
        Assert.Equal(TouchPhase.Canceled, Input.Touches[0].Phase);
        run.Frame(1, new InputEvent(InputKind.Quit));
        Assert.Equal(["focus False", "pause True", "quit"], listener.Heard);
        Assert.True(Runtime.Current.IsQuitting);
    }

    private static InputEvent Down(float x, int finger = 0) => new(InputKind.Down, new Vector2(x, 100), finger);

    private static InputEvent Move(float x, int finger = 0) => new(InputKind.Move, new Vector2(x, 100), finger);

    private static InputEvent Up(int finger = 0) => new(InputKind.Up, Finger: finger);

    private static InputEvent Key(string name) => new(InputKind.KeyDown, Text: name);

    private sealed class Listener : Component
    {
        public readonly List<string> Heard = [];

        protected override void OnFocusChanged(bool hasFocus) => Heard.Add($"focus {hasFocus}");

        protected override void OnPauseChanged(bool isPaused) => Heard.Add($"pause {isPaused}");

        protected override void OnQuitting() => Heard.Add("quit");
    }
}
