namespace Proj_pavik;

/// <summary>The kit's own lines in the log.</summary>
public static class VlyDebugLog
{
    public static void LogWarning(string message, EngineObject? context = null) { }

    public static void Log(string message, EngineObject? context = null) { }
}
