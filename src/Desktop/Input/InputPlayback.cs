using System.Globalization;

namespace Pavik.Desktop;

/// <summary>Plays a text file of input, one event a line: the frame, what happens and where.</summary>
internal sealed class InputPlayback
{
    private readonly List<(int Frame, InputEvent Event)> events = [];
    private int nextEventIndex;

    /// <param name="name">The name of the file, for error messages about its lines.</param>
    public InputPlayback(string name, IEnumerable<string> lines)
    {
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            if (line.Length > 0 && line[0] != '#' && !TryAddLine(line))
                Log.Error($"{name}({number}): '{line}' is ignored, because it is not valid input; a valid line is '120 down 540 960'.");
        }

        events = [.. events.OrderBy(static one => one.Frame)];
    }

    /// <param name="file">If this is null, nothing is played.</param>
    public static InputPlayback Open(string? file)
    {
        if (file is null)
            return new InputPlayback("", []);
        try
        {
            return new InputPlayback(file, File.ReadLines(file));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The game cannot read the input file and runs without input: {failure.Message}");
            return new InputPlayback(file, []);
        }
    }

    public void AddDueEvents(int frame, List<InputEvent> input)
    {
        for (; nextEventIndex < events.Count && events[nextEventIndex].Frame <= frame; nextEventIndex++)
            input.Add(events[nextEventIndex].Event);
    }

    private bool TryAddLine(string line)
    {
        if (line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is not [var frameText, var action, .. var rest]
            || !int.TryParse(frameText, NumberStyles.None, CultureInfo.InvariantCulture, out var frame))
            return false;
        var text = rest.FirstOrDefault("");
        var read = (action, text) switch
        {
            ("down", _) => ParsePointerEvent(InputKind.PointerDown, text, needsPlace: true),
            ("move", _) => ParsePointerEvent(InputKind.PointerMove, text, needsPlace: true),
            ("up", _) => ParsePointerEvent(InputKind.PointerUp, text, needsPlace: false),
            ("key", not "") => new InputEvent(InputKind.KeyDown, Text: text),
            ("text", not "") => new InputEvent(InputKind.Text, Text: text),
            ("focus", "on" or "off") => new InputEvent(InputKind.Focus, IsOn: text == "on"),
            _ => (InputEvent?)null,
        };
        if (read is not { } one)
            return false;
        events.Add((frame, one));
        // A key is held for one frame, so that code which asks for held keys sees it too.
        if (one.Kind == InputKind.KeyDown)
            events.Add((frame + 1, one with { Kind = InputKind.KeyUp }));
        return true;
    }

    /// <summary>Reads a position and the number of a finger; without a number, the event is for the mouse. The kind "up" needs no position.</summary>
    private static InputEvent? ParsePointerEvent(InputKind kind, string text, bool needsPlace)
    {
        var numbers = new List<float>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
                return null;
            numbers.Add(number);
        }

        return numbers switch
        {
            [var x, var y] => new InputEvent(kind, new Vector2(x, y)),
            [var x, var y, var finger] => new InputEvent(kind, new Vector2(x, y), (int)finger),
            [] when !needsPlace => new InputEvent(kind),
            [var finger] when !needsPlace => new InputEvent(kind, FingerId: (int)finger),
            _ => null,
        };
    }
}
