using SDL;

namespace Pavik.Desktop.Tests;

[Collection(nameof(SDL))]
public sealed unsafe class InputReaderTests : IDisposable
{
    private readonly GameWindow window = new((108, 192));

    public InputReaderTests()
    {
        // Turns the library's own focus events off, because other windows may take the focus during the test.
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED, false);
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, false);
    }

    public void Dispose() => window.Dispose();

    [Theory]
    [InlineData(0.1, 0, false)]
    // On Windows, reading the input takes as long as the user drags the window. This must not be mistaken for sleep.
    [InlineData(0.1, 60, false)]
    [InlineData(9, 0, false)]
    [InlineData(11, 0, true)]
    public void WakingFromSleepReportsTheFocusAsLostAndRegained(double secondsBetween, double secondsOfReading, bool hasSlept)
    {
        var times = new Queue<double>([0, secondsOfReading, secondsOfReading + secondsBetween, secondsOfReading + secondsBetween]);
        var reader = new InputReader(window) { Clock = () => DateTime.UnixEpoch.AddSeconds(times.Dequeue()) };
        var input = new List<InputEvent>();
        reader.AddNewEvents(input);
        reader.AddNewEvents(input);

        Assert.Equal(hasSlept ? [false, true] : [], ReadFocus(input));
    }

    [Fact]
    public void AFocusLostBeforeSleepStaysLostAfterwards()
    {
        var now = DateTime.UnixEpoch;
        var reader = new InputReader(window) { Clock = () => now };
        var input = new List<InputEvent>();
        var isLost = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST };
        SDL3.SDL_PushEvent(&isLost);
        reader.AddNewEvents(input);
        now += TimeSpan.FromHours(1);
        reader.AddNewEvents(input);
        Assert.Equal([false, false], ReadFocus(input));
    }

    // The mouse moves by 5. Then the window moves twice under a resting mouse, which seems to move by 50 each time; the system reports only the second
    // of these moves. At last, the mouse moves by 5 again.
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_WINDOW_RESIZED, "100 150 150 150 200")]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_WINDOW_MOVED, "100 150 150 150 200")]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_MOTION, SDL_EventType.SDL_EVENT_WINDOW_RESIZED, "100 150 650 1150 1200")]
    public void ADragIgnoresMovementsOfTheWindow(SDL_EventType first, SDL_EventType change, string expected)
    {
        SDL_EventType[] own = [SDL_EventType.SDL_EVENT_MOUSE_MOTION, SDL_EventType.SDL_EVENT_WINDOW_MOVED, SDL_EventType.SDL_EVENT_WINDOW_RESIZED];
        foreach (var type in own)
            SDL3.SDL_SetEventEnabled((uint)type, false);
        var reader = new InputReader(window);
        reader.AddNewEvents([]);
        PushEvent(first, 10);
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 15);
        var input = new List<InputEvent>();
        reader.AddNewEvents(input);
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 65);
        PushEvent(change, 0);
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 115);
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 120);
        reader.AddNewEvents(input);
        Assert.Equal(expected, string.Join(' ', input.Select(static one => one.Position.X)));

        // After the button is released, positions are no longer corrected: the next press is reported where the mouse really is.
        input.Clear();
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 120);
        PushEvent(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 120);
        reader.AddNewEvents(input);
        Assert.Equal(1200, input[^1].Position.X);
    }

    private static void PushEvent(SDL_EventType type, float x)
    {
        var one = new SDL_Event { type = (uint)type };
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION)
            one.motion.x = x;
        else if (type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP)
            (one.button.button, one.button.x) = ((byte)SDLButton.SDL_BUTTON_LEFT, x);
        SDL3.SDL_PushEvent(&one);
    }

    private static IEnumerable<bool> ReadFocus(List<InputEvent> input) => input.Where(static one => one.Kind == InputKind.Focus).Select(static one => one.IsOn);
}
