using SDL;

namespace Pavik.Desktop.Tests;

[Collection(nameof(SDL))]
public sealed class InputReaderTests : IDisposable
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

        bool[] told = !hasSlept ? [] : window.HasFocus ? [false, true] : [false];
        Assert.Equal(told, input.Where(static one => one.Kind == InputKind.Focus).Select(static one => one.IsOn));
    }
}
