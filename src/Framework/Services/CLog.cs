using System.Text;

namespace Ferrox;

/// <summary>Writes the game's log. Each line belongs to a channel and has the time and the frame. It can be used on any thread.</summary>
public static class CLog
{
    private const string LabelColor = "F1EB0C";
    private const string NetworkColor = "D95BA5";
    private static readonly Color ReportColor = new(0, 1, 0);

    /// <summary>Whether the log is on. If it is off, only errors and the lines of ReleaseLog are written.</summary>
    public static bool IsShowLog { get; private set; } = true;

    /// <summary>The active channels. A line is only written if all bits of its tag are set here.</summary>
    public static int ActiveTagMask { get; private set; } = 0xFFFFFF;

    public static void SetIsShowLog(bool on)
    {
        Pavik.Engine.Log.Info(on ? "开启日志" : "关闭日志");
        IsShowLog = on;
    }

    public static void ActiveLogTag(int mask) => ActiveTagMask = mask;

    public static void Log(params object?[] args) => WriteTagged(LogTAG.GameTAG1, null, args);

    public static void Log(LogTAG tag, params object?[] args) => WriteTagged(tag, null, args);

    /// <param name="color">The colour as six hex digits. If it is null or empty, only the label is coloured.</param>
    public static void LogByColor(LogTAG tag, string? color, params object?[] args) => WriteTagged(tag, color, args);

    public static void LogByColor(LogTAG tag, Color color, params object?[] args)
    {
        if (IsTagEnabled(tag))
            WriteTagged(tag, color.ToString()[1..7], args);
    }

    public static void LogByColor(Color color, params object?[] args) => LogByColor(LogTAG.GameTAG1, color, args);

    public static void Warning(params object?[] args)
    {
        if (IsShowLog)
            Pavik.Engine.Log.Warning(CreateLinePrefix() + ObjectsToString(args));
    }

    public static void Error(params object?[] args) => Pavik.Engine.Log.Error(CreateLinePrefix() + ObjectsToString(args));

    /// <summary>Writes a log line in all builds, even in a release build.</summary>
    public static void ReleaseLog(params object?[] args) => Pavik.Engine.Log.Info($"[rslease--{FormatCurrentTime()}]{ObjectsToString(args)}");

    public static void LogProcedure(params object?[] args) => WriteColored("#4688BC", "[Fsm:]", args);

    public static void Sys(params object?[] args) => WriteColored("#FF8000", "[SYS:]", args);

    public static void FrameworkLog(params object?[] args) => WriteTagged(LogTAG.FXDefault, null, args);

    public static void AssetBundleLog(params object?[] args) => WriteTagged(LogTAG.AssetBundles, null, args);

    public static void AudioLog(params object?[] args) => WriteTagged(LogTAG.Audio, null, args);

    public static void GameModelLog(params object?[] args) => WriteTagged(LogTAG.GameModel, null, args);

    public static void DownloadLog(params object?[] args) => WriteTagged(LogTAG.Download, null, args);

    public static void EffectLog(params object?[] args) => WriteTagged(LogTAG.Effect, null, args);

    public static void LangLog(params object?[] args) => WriteTagged(LogTAG.Lang, null, args);

    public static void UILog(params object?[] args) => WriteTagged(LogTAG.UI, null, args);

    public static void NetLog(params object?[] args) => WriteTagged(LogTAG.NetWork, NetworkColor, args);

    public static void ReportLog(params object?[] args) => LogByColor(LogTAG.Report, ReportColor, args);

    public static void SDKLog(params object?[] args) => WriteTagged(LogTAG.SDK, null, args);

    public static void AdsLog(params object?[] args) => WriteTagged(LogTAG.Ads, null, args);

    public static string ObjectsToString(object?[] args, string? prefix = null)
    {
        var text = new StringBuilder(prefix);
        for (var i = 0; i < args.Length; i++)
            text.Append(i > 0 ? ", " : "").Append(args[i] ?? "null");
        return text.ToString();
    }

    private static bool IsTagEnabled(LogTAG tag) => IsShowLog && ((int)tag & ~ActiveTagMask) == 0;

    // The tag is checked first, so that no text is built for a line that is not written.
    private static void WriteTagged(LogTAG tag, string? color, object?[] args)
    {
        if (!IsTagEnabled(tag))
            return;
        var message = ObjectsToString(args);
        Pavik.Engine.Log.Info(string.IsNullOrEmpty(color)
            ? $"{CreateLinePrefix()}<color=#{LabelColor}>[{tag}:] </color>{message}"
            : $"{CreateLinePrefix()}<color=#{color}>[{tag}:]{message}</color>");
    }

    private static void WriteColored(string color, string label, object?[] args)
    {
        if (IsShowLog)
            Pavik.Engine.Log.Info($"<color={color}>{label}{ObjectsToString(args)}</color>");
    }

    // Only lines from the main thread have a frame number.
    private static string CreateLinePrefix()
        => $"[{FormatCurrentTime()}-{(Environment.CurrentManagedThreadId == FerroxBehaviour.MainThreadId ? Time.FrameNumber : "")}]";

    private static string FormatCurrentTime() => Time.LocalNow.ToString("HH:mm:ss:fff");
}
