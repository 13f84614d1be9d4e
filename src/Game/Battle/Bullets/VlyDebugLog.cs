namespace Proj_pavik;

/// <summary>Writes the log lines of weapons and bullets.</summary>
public static class VlyDebugLog
{
    private const string LogPrefix = "[VLY] ";

    public static void LogWarning(string message, EngineObject? context = null) => Utils_Log.LogWarning(LogPrefix + message, context);

    public static void Log(string message, EngineObject? context = null) => Utils_Log.Log(LogPrefix + message, context);
}
