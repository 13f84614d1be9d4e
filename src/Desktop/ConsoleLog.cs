using System.Text;

namespace Pavik.Desktop;

/// <summary>Writes the engine's log to the terminal, one line an event; errors go to the error output.</summary>
internal static class ConsoleLog
{
    public static void Begin()
    {
        Console.OutputEncoding = Encoding.UTF8;
        Log.Written += Write;
    }

    private static void Write(string text, string stack, LogLevel level)
    {
        var isError = level is LogLevel.Error or LogLevel.Assert or LogLevel.Exception;
        // The innermost call says where to look; the rest of the stack would take many lines.
        if (level == LogLevel.Exception)
            text += " " + stack.Split('\n')[0].Trim();
        (isError ? Console.Error : Console.Out).WriteLine(text.ReplaceLineEndings(" | "));
    }
}
