/*
 * Passes messages to CLog after checking static switches, which can be changed while the game
 * runs. Most methods check through IsLogEnabled, which also keeps release builds silent. Callers
 * use a method directly, or pass a LogEnum to the overload that picks the method and adds the
 * switches for ship races and battles.
 */
namespace Proj_pavik;

/// <summary>Writes log lines for developers. Each kind of line has a switch, and release builds write none of them.</summary>
public static class Utils_Log
{
    /// <summary>
    /// Overrides the switches passed to IsLogEnabled: while this is true, setting OpenWarning to
    /// false silences nothing.
    /// </summary>
    public static bool OpenDebug = true;
    public static bool OpenLog = true;
    public static bool OpenWarning = true;
    public static bool OpenError = true;
    /// <summary>
    /// This and the two switches below aren't overridden by OpenDebug, so these lines stay off
    /// until their own switch is set.
    /// </summary>
    public static bool OpenBattleLog;
    public static bool OpenRaceShipLog;
    public static bool OpenBattleFlowLog;

    /// <summary>
    /// The f suffix matters: as integers, 235 / 255 would be 0.
    /// </summary>
    internal static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f);
    private static readonly Color Red = new(1, 0, 0);

    public static void Log(object? message)
    {
        if (IsLogEnabled(OpenLog))
            CLog.Log(message);
    }

    public static void Log(object? message, object? context)
    {
        if (IsLogEnabled(OpenError))
            CLog.Log(message, context);
    }

    public static void LogWarning(object? message)
    {
        if (IsLogEnabled(OpenWarning))
            CLog.Warning(message);
    }

    public static void LogWarning(object? message, object? context)
    {
        if (IsLogEnabled(OpenWarning))
            CLog.LogByColor(Yellow, message, context);
    }

    /// <summary>Writes the message as a warning of the framework and not as an error, because the game can continue.</summary>
    public static void LogError(object? message)
    {
        if (IsLogEnabled(OpenError))
            CLog.Warning(message);
    }

    public static void LogError(string? text, object? context)
    {
        if (IsLogEnabled(OpenError))
            CLog.LogByColor(Red, $"<color=red>{text}</color>", context);
    }

    /// <summary>
    /// Ignores all the switches, even OpenDebug; only a release build silences it.
    /// </summary>
    public static void LogBox(string? text)
    {
        if (!GlobalData.IsReleaseVersion)
            CLog.Warning(text);
    }

    public static void ExploreLog(string? text) => LogInRed(text, IsLogEnabled(OpenError));

    public static void PurchaseLog(string? text) => LogInRed(text, IsLogEnabled(OpenError));

    /// <summary>Does nothing: lines about activities aren't logged.</summary>
    public static void LogActivity(string? text) { }

    public static void Log(LogEnum kind, string? text)
    {
        switch (kind)
        {
            case LogEnum.Log:
                Log(text);
                break;
            case LogEnum.Warning:
                LogWarning(text);
                break;
            case LogEnum.Error:
                LogError(text);
                break;
            case LogEnum.Purchase:
                PurchaseLog(text);
                break;
            case LogEnum.Explore:
                ExploreLog(text);
                break;
            case LogEnum.RaceShip:
                LogInRed(text, OpenRaceShipLog && !GlobalData.IsReleaseVersion);
                break;
            // If the guard is false, no case matches and nothing is written. If it is true,
            // LogWarning still checks OpenDebug and OpenWarning.
            case LogEnum.BattleEnemy when OpenBattleLog:
            case LogEnum.BattleFlow when OpenBattleFlowLog:
                LogWarning(text);
                break;
        }
    }

    private static bool IsLogEnabled(bool kind) => (OpenDebug || kind) && !GlobalData.IsReleaseVersion;

    /// <summary>
    /// The caller decides whether the line is open, because race lines must not depend on
    /// OpenDebug.
    /// </summary>
    private static void LogInRed(string? text, bool isOpen)
    {
        if (isOpen)
            CLog.LogByColor(Red, text);
    }
}
