namespace Pavik.Engine;

/// <summary>The engine's log. Listeners get each event at once, on the thread that has written it.</summary>
public static class Log
{
    /// <summary>Raised for each event, with its text, its call stack (empty if there is none) and its level.</summary>
    public static event Action<string, string, LogLevel>? Written;

    public static void Info(string text) => Write(text, "", LogLevel.Info);

    public static void Warning(string text) => Write(text, "", LogLevel.Warning);

    public static void Error(string text) => Write(text, "", LogLevel.Error);

    /// <summary>Logs an exception and the place where it happened; listeners also get its call stack.</summary>
    public static void Exception(Exception failure, string place)
        => Write($"{place}: {failure.GetType().Name}: {failure.Message}", failure.StackTrace ?? "", LogLevel.Exception);

    // An exception in a listener must not reach the caller, which may just be handling another one.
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
