using System.Text;
using System.Text.RegularExpressions;

namespace Pavik.Desktop;

/// <summary>Writes the log's warnings and errors to the terminal, and with --log all other events, too. Errors go to the error output.</summary>
internal static partial class ConsoleLog
{
    [GeneratedRegex("<color=#([0-9A-Fa-f]{6})>|</color>")]
    private static partial Regex ColorTagRegex { get; }

    public static bool IsVerbose { get; set; }

    public static void SubscribeToLog()
    {
        Console.OutputEncoding = Encoding.UTF8;
        Log.Written += Write;
    }

    private static void Write(string text, string stack, LogLevel level)
    {
        if (level == LogLevel.Info && !IsVerbose)
            return;
        var isError = level is LogLevel.Error or LogLevel.Assert or LogLevel.Exception;
        // Adds only the innermost call of the stack, which says where to look; the whole stack would take many lines.
        if (level == LogLevel.Exception)
            text += " " + stack.Split('\n')[0].Trim();
        var isFile = isError ? Console.IsErrorRedirected : Console.IsOutputRedirected;
        text = ColorTagRegex.Replace(text, isFile ? static _ => "" : GetAnsiColorCode);
        try
        {
            (isError ? Console.Error : Console.Out).WriteLine(text.ReplaceLineEndings(" | "));
        }
        catch (IOException)
        {
            // The terminal was closed. The log no longer writes to it, but the game goes on, because it still has to save.
            Log.Written -= Write;
        }
    }

    private static string GetAnsiColorCode(Match tag)
    {
        if (!tag.Groups[1].Success)
            return "\e[39m";
        var color = Convert.ToInt32(tag.Groups[1].Value, 16);
        return $"\e[38;2;{color >> 16};{(color >> 8) & 255};{color & 255}m";
    }
}
