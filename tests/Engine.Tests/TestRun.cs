/*
 * Holds one runtime for a test, which RunFrames advances, while a handler on the static log event
 * collects texts until Dispose removes it.
 */
namespace Pavik.Engine.Tests;

/// <summary>Runs the engine without a window, at 60 fixed steps a second, and remembers what was logged.</summary>
public sealed class TestRun : IDisposable
{
    private readonly Runtime runtime;

    public TestRun(RuntimeOptions? options = null)
    {
        runtime = new Runtime((options ?? new RuntimeOptions()) with { FixedFrameRate = 60, Seed = 1 });
        Log.Written += RecordLogText;
    }

    public List<string> LoggedTexts { get; } = [];

    /// <summary>
    /// The input goes to the first frame only, and a count below 1 still runs that one frame.
    /// </summary>
    public FrameData RunFrames(int count = 1, params ReadOnlySpan<InputEvent> input)
    {
        var frame = runtime.RunFrame(input);
        for (var i = 1; i < count; i++)
            frame = runtime.RunFrame([]);
        return frame;
    }

    public void Dispose()
    {
        Log.Written -= RecordLogText;
        runtime.Dispose();
    }

    private void RecordLogText(string text, string stack, LogLevel level) => LoggedTexts.Add(text);
}
