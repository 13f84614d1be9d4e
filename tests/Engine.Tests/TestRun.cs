namespace Pavik.Engine.Tests;

/// <summary>Runs the engine without a window, at 60 fixed steps a second, and remembers what was logged.</summary>
public sealed class TestRun : IDisposable
{
    private readonly Runtime runtime;

    public TestRun(RuntimeOptions? options = null)
    {
        runtime = new Runtime((options ?? new RuntimeOptions()) with { FixedFrameRate = 60, Seed = 1 });
        Log.Written += Remember;
    }

    public List<string> Logged { get; } = [];

    public FrameData Frame(int count = 1, params ReadOnlySpan<InputEvent> input)
    {
        var frame = runtime.RunFrame(input);
        for (var i = 1; i < count; i++)
            frame = runtime.RunFrame([]);
        return frame;
    }

    public void Dispose()
    {
        Log.Written -= Remember;
        runtime.Dispose();
    }

    private void Remember(string text, string stack, LogLevel level) => Logged.Add(text);
}
