/*
 * Gives InputPlayback lines of text and checks the input events that AddDueEvents adds for a
 * frame. A line has a frame number, a word for the kind of input and its values. Bad lines are
 * logged during construction; the events of the others come out later, and the tests ask for their
 * frames in rising order.
 */
namespace Pavik.Desktop.Tests;

public sealed class InputPlaybackTests
{
    [Theory]
    [InlineData("5 down 540 960", InputKind.PointerDown, 540, 960, 0, "")]
    [InlineData("5 move 600 900.5 2", InputKind.PointerMove, 600, 900.5, 2, "")]
    [InlineData("5 up", InputKind.PointerUp, 0, 0, 0, "")]
    [InlineData("5 up 2", InputKind.PointerUp, 0, 0, 2, "")]
    [InlineData("5  key  Left Shift", InputKind.KeyDown, 0, 0, 0, "Left Shift")]
    [InlineData("5 text hello  you", InputKind.Text, 0, 0, 0, "hello  you")]
    [InlineData("5 focus off", InputKind.Focus, 0, 0, 0, "")]
    public void ALineBecomesAnInputEventInItsFrame(string line, InputKind kind, float x, float y, int finger, string text)
    {
        var playback = new InputPlayback("taps", [line]);
        Assert.Empty(GetEvents(playback, 4));
        Assert.Equal([new InputEvent(kind, new Vector2(x, y), finger, text)], GetEvents(playback, 5));
    }

    [Fact]
    public void LinesMayComeInAnyOrderAndKeysAreReleased()
    {
        // The key pressed in frame 1 is released by itself in frame 2, before that frame's own
        // events; the empty line and the comment give no events.
        var playback = new InputPlayback("taps", ["3 up", "1 key A", "", "# a comment", "2 down 1 2"]);
        Assert.Equal([InputKind.KeyDown], GetEventKinds(1));
        Assert.Equal([InputKind.KeyUp, InputKind.PointerDown], GetEventKinds(2));
        Assert.Equal([InputKind.PointerUp], GetEventKinds(3));

        IEnumerable<InputKind> GetEventKinds(int frame) => GetEvents(playback, frame).Select(static one => one.Kind);
    }

    [Theory]
    [InlineData("down 1 2")]
    [InlineData("5 down 1")]
    [InlineData("5 down here there")]
    [InlineData("5 jump")]
    [InlineData("5 key")]
    [InlineData("5 focus maybe")]
    public void ABadLineIsLoggedOnceAndLeftOut(string line)
    {
        var logged = new List<string>();
        Log.Written += RecordLogLine;
        var playback = new InputPlayback("taps", ["", line, "9 up"]);
        Log.Written -= RecordLogLine;

        Assert.Contains($"taps(2): '{line}'", Assert.Single(logged));
        Assert.Single(GetEvents(playback, 9));

        // Other tests write to the log at the same time, so only the lines about taps are kept.
        void RecordLogLine(string text, string stack, LogLevel level)
        {
            if (text.StartsWith("taps"))
                logged.Add(text);
        }
    }

    /// <summary>
    /// AddDueEvents appends to the list it is given, so each call here starts with an empty one.
    /// </summary>
    private static List<InputEvent> GetEvents(InputPlayback playback, int frame)
    {
        var input = new List<InputEvent>();
        playback.AddDueEvents(frame, input);
        return input;
    }
}
