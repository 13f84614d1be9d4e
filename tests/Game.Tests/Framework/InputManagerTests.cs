namespace Pavik.Game.Tests;

public sealed class InputManagerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly List<string> told = [];

    public InputManagerTests()
    {
        InputManager.AddTouchBeginListener((x, y) => told.Add($"begin {x} {y}"));
        InputManager.AddTouchHoldListener((_, _) => told.Add("hold"));
        InputManager.AddTouchMoveListener((x, y) => told.Add($"move {x} {y}"));
        InputManager.AddTouchEndListener((_, _) => told.Add("end"));
        InputManager.AddClickListener((_, _) => told.Add("click"));
        InputManager.AddMulTouchBeginListener((count, _) => told.Add($"{count} begin"));
        InputManager.AddMulTouchHoldListener((count, _) => told.Add($"{count} hold"));
        InputManager.AddMulTouchMoveListener((count, _) => told.Add($"{count} move"));
        InputManager.AddMulTouchEndListener(() => told.Add("none left"));
        InputManager.AddScaleListener(delta => told.Add($"scale {delta}"));
        InputManager.AddKeyDownListener(key => told.Add($"{key} down"));
        InputManager.AddKeyUpListener(key => told.Add($"{key} up"));
        InputManager.AddKeyHoldListener(keys => told.Add("held " + string.Join(' ', keys)));
    }

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(49, "click")]
    [InlineData(50, null)]
    public void AMousePressIsAClickOnlyIfTheMouseHardlyMoves(float way, string? click)
    {
        Play(Down(0, 100));
        Play();
        Play(Move(0, 100 + way));
        Play(Up(0));
        Play(new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        string?[] wanted = ["begin 100 1820", "hold", $"move {100 + way} 1820", click, "end", "scale 1"];
        Assert.Equal(wanted.Where(static text => text is not null), told);
    }

    [Fact]
    public void PinchingWithTwoFingersReportsAScale()
    {
        Runtime.Current.Device.Platform = PlatformKind.Android;
        Play(Down(1, 100));
        Play(Down(2, 200));
        Play(Move(2, 300));
        Play(Up(1));
        Play(Up(2));
        Play();
        Assert.Equal(["begin 100 1820", "2 begin", "2 hold", "2 move", "scale 2", "end", "none left"], told);
    }

    [Fact]
    public void ARepeatingKeyIsReportedAsPressedOnce()
    {
        Play(Key(InputKind.KeyDown, "A"));
        Play(Key(InputKind.KeyDown, "A"), Key(InputKind.KeyDown, "B"));
        Play(Key(InputKind.KeyUp, "A"));
        Play(new InputEvent(InputKind.Focus));
        Assert.Equal(["A down", "held A", "held A", "B down", "held A B", "A up", "held B", "B up"], told);

        told.Clear();
        InputManager.Instance.Shutdown();
        Play(Key(InputKind.KeyDown, "A"), Down(0, 100));
        Assert.Empty(told);
    }

    private void Play(params ReadOnlySpan<InputEvent> events) => run.Frame(1, events);

    private static InputEvent Down(int finger, float x) => new(InputKind.Down, new Vector2(x, 100), finger);

    private static InputEvent Move(int finger, float x) => new(InputKind.Move, new Vector2(x, 100), finger);

    private static InputEvent Up(int finger) => new(InputKind.Up, Finger: finger);

    private static InputEvent Key(InputKind kind, string name) => new(kind, Text: name);
}
