using SDL;

namespace Pavik.Desktop.Tests;

[Collection(nameof(SDL))]
public sealed unsafe class InputReaderTests : IDisposable
{
    private readonly GameWindow window = new((108, 192));

    public InputReaderTests()
    {
        // Other windows may take the focus meanwhile.
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED, false);
        SDL3.SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, false);
    }

    public void Dispose() => window.Dispose();

    [Theory]
    [InlineData(0.1, 0, false)]
    // Windows reads on as long as the window is dragged.
    [InlineData(0.1, 60, false)]
    [InlineData(9, 0, false)]
    [InlineData(11, 0, true)]
    public void AMachineThatHasSleptTakesTheFocusForAMoment(double secondsBetween, double secondsOfReading, bool hasSlept)
    {
        var times = new Queue<double>([0, secondsOfReading, secondsOfReading + secondsBetween, secondsOfReading + secondsBetween]);
        var reader = new InputReader(window) { Clock = () => DateTime.UnixEpoch.AddSeconds(times.Dequeue()) };
        var input = new List<InputEvent>();
        reader.Add(input);
        reader.Add(input);

        Assert.Equal(hasSlept ? [false, true] : [], ReadFocus(input));
    }

    [Fact]
    public void WhoWasElsewhereBeforeTheMachineSleptStillIs()
    {
        var now = DateTime.UnixEpoch;
        var reader = new InputReader(window) { Clock = () => now };
        var input = new List<InputEvent>();
        var isLost = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST };
        SDL3.SDL_PushEvent(&isLost);
        reader.Add(input);
        now += TimeSpan.FromHours(1);
        reader.Add(input);
        Assert.Equal([false, false], ReadFocus(input));
    }

    private static IEnumerable<bool> ReadFocus(List<InputEvent> input) => input.Where(static one => one.Kind == InputKind.Focus).Select(static one => one.IsOn);
}
