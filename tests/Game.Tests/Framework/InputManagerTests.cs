/*
 * Checks how InputManager turns raw input events into touch, click, pinch, wheel and key
 * callbacks. The constructor adds listeners that write short texts into recordedEvents, and the
 * tests feed events frame by frame with RunFrame and compare the whole list. How events are split
 * into frames matters, since hold callbacks come from frames in which a touch or key stays down.
 */
namespace Pavik.Game.Tests;

public sealed class InputManagerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public InputManagerTests()
    {
        // Listeners get y measured from the other edge: the input y of 100 arrives as 1820, which
        // fits a height of 1920.
        InputManager.AddTouchBeginListener((x, y) => recordedEvents.Add($"begin {x} {y}"));
        InputManager.AddTouchHoldListener((_, _) => recordedEvents.Add("hold"));
        InputManager.AddTouchMoveListener((x, y) => recordedEvents.Add($"move {x} {y}"));
        InputManager.AddTouchEndListener((_, _) => recordedEvents.Add("end"));
        InputManager.AddClickListener((_, _) => recordedEvents.Add("click"));
        InputManager.AddMulTouchBeginListener((count, _) => recordedEvents.Add($"{count} begin"));
        InputManager.AddMulTouchHoldListener((count, _) => recordedEvents.Add($"{count} hold"));
        InputManager.AddMulTouchMoveListener((count, _) => recordedEvents.Add($"{count} move"));
        InputManager.AddMulTouchEndListener(() => recordedEvents.Add("none left"));
        InputManager.AddScaleListener(delta => recordedEvents.Add($"scale {delta}"));
        InputManager.AddKeyDownListener(key => recordedEvents.Add($"{key} down"));
        InputManager.AddKeyUpListener(key => recordedEvents.Add($"{key} up"));
        InputManager.AddKeyHoldListener(keys => recordedEvents.Add("held " + string.Join(' ', keys)));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The limit lies between 49 and 50: at 50 the press no longer counts as a click, and the null
    /// entry is dropped from the expected list.
    /// </summary>
    [Theory]
    [InlineData(49, "click")]
    [InlineData(50, null)]
    public void AMousePressIsAClickOnlyIfTheMouseHardlyMoves(float way, string? click)
    {
        RunFrame(PointerDown(0, 100));
        // A frame without input while the button is down produces the "hold".
        RunFrame();
        RunFrame(PointerMove(0, 100 + way));
        RunFrame(PointerUp(0));
        RunFrame(new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        // The click is reported before the end of the touch, and the wheel uses the same scale
        // callback as a pinch.
        string?[] wanted = ["begin 100 1820", "hold", $"move {100 + way} 1820", click, "end", "scale 1"];
        Assert.Equal(wanted.Where(static text => text is not null), recordedEvents);
    }

    [Fact]
    public void PinchingWithTwoFingersReportsAScale()
    {
        // The platform is switched before any input, so that the pointer events are handled as
        // fingers of a touch device.
        Runtime.Current.Device.Platform = PlatformKind.Android;
        RunFrame(PointerDown(1, 100));
        RunFrame(PointerDown(2, 200));
        // The fingers move from 100 to 200 apart, and the reported scale is 2.
        RunFrame(PointerMove(2, 300));
        RunFrame(PointerUp(1));
        RunFrame(PointerUp(2));
        RunFrame();
        // No click is expected although finger 1 never moved.
        Assert.Equal(["begin 100 1820", "2 begin", "2 hold", "2 move", "scale 2", "end", "none left"], recordedEvents);
    }

    [Fact]
    public void ARepeatingKeyIsReportedAsPressedOnce()
    {
        RunFrame(KeyInput(InputKind.KeyDown, "A"));
        // A is still down, so its repeated KeyDown brings no second "A down".
        RunFrame(KeyInput(InputKind.KeyDown, "A"), KeyInput(InputKind.KeyDown, "B"));
        RunFrame(KeyInput(InputKind.KeyUp, "A"));
        // The focus event releases what is still held, so B gets its "up" without a KeyUp of its
        // own.
        RunFrame(new InputEvent(InputKind.Focus));
        Assert.Equal(["A down", "held A", "held A", "B down", "held A B", "A up", "held B", "B up"], recordedEvents);

        recordedEvents.Clear();
        // After Shutdown neither keys nor touches reach the listeners added in the constructor.
        InputManager.Instance.Shutdown();
        RunFrame(KeyInput(InputKind.KeyDown, "A"), PointerDown(0, 100));
        Assert.Empty(recordedEvents);
    }

    private void RunFrame(params ReadOnlySpan<InputEvent> events) => game.RunFrames(1, events);

    /// <summary>
    /// All pointers share y = 100, so distances depend on x alone.
    /// </summary>
    private static InputEvent PointerDown(int finger, float x) => new(InputKind.PointerDown, new Vector2(x, 100), finger);

    private static InputEvent PointerMove(int finger, float x) => new(InputKind.PointerMove, new Vector2(x, 100), finger);

    /// <summary>
    /// Passes no position, as the listeners for end and click ignore theirs.
    /// </summary>
    private static InputEvent PointerUp(int finger) => new(InputKind.PointerUp, FingerId: finger);

    private static InputEvent KeyInput(InputKind kind, string name) => new(kind, Text: name);
}
