namespace Pavik.Engine;

/// <summary>The engine's log: one line an event, told to every listener on the thread that wrote it.</summary>
public static class Log
{
    /// <summary>Text, stack (empty where there is none) and level.</summary>
    public static event Action<string, string, LogLevel>? Written;

    public static void Info(string text) => Write(text, "", LogLevel.Info);

    public static void Warning(string text) => Write(text, "", LogLevel.Warning);

    public static void Error(string text) => Write(text, "", LogLevel.Error);

    /// <summary>Says where it happened and what it was; the stack goes to the listeners.</summary>
    public static void Exception(Exception failure, string place)
        => Write($"{place}: {failure.GetType().Name}: {failure.Message}", failure.StackTrace ?? "", LogLevel.Exception);

    // Failures are logged where nothing else may fail, so a listener's own goes no further.
    private static void Write(string text, string stack, LogLevel level)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try
            {
                listener(text, stack, level);
            }
            catch (Exception failure)
            {
                Console.Error.WriteLine($"{failure.GetType().Name} in a listener of the log: {failure.Message}");
            }
        }
    }
}
