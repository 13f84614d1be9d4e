using System.Globalization;
using System.Text.Json;

namespace VexaSDK;

/// <content>
/// Packs with resources, which the platform's store delivers separately from the application.
/// The native side calls the methods that begin with a small letter.
/// </content>
public sealed partial class SDKToolManager
{
    private const int UnknownFailureCode = 2;

    private readonly HashSet<string> downingGameAssets = [];

    /// <summary>Raised when a download has ended, with the game's name, and 0 or an error code.</summary>
    public event Action<string, int>? DownloadGoogleAssetResultCallBack;

    /// <summary>Raised during a download, with the game's name, the downloaded bytes and all bytes.</summary>
    public event Action<string, long, long>? DownloadGoogleAssetProgressEvent;

    public GameAssetState GetGameAssetState(string gameName)
    {
        if (gameInfos is null)
        {
            CLog.Warning("GameInfo集合未null");
            return GameAssetState.Missing;
        }

        if (GetGameAssetType(gameName) == GPAssetPackType.Disable)
        {
            CLog.FrameworkLog($"[{gameName}]不进行资源分包");
            return GameAssetState.Ready;
        }

        if (string.IsNullOrEmpty(GetGoogleAssetPath(gameName)))
            return downingGameAssets.Contains(gameName) ? GameAssetState.Downloading : GameAssetState.Missing;
        downingGameAssets.Remove(gameName);
        return GameAssetState.Ready;
    }

    /// <summary>Requests this game's pack from the store, unless it is on this device already.</summary>
    public void DownGameAsset(string gameName)
    {
        if (GetGameAssetType(gameName) == GPAssetPackType.Disable)
        {
            CLog.FrameworkLog($"[{gameName}]不进行资源分包,不触发下载");
            return;
        }

        if (!string.IsNullOrEmpty(GetGoogleAssetPath(gameName)))
        {
            CLog.FrameworkLog($"本地拥有[{gameName}]资源包,不进行重复下载");
            return;
        }

        CLog.FrameworkLog($"本地未拥有[{gameName}]资源包");
        CLog.FrameworkLog(downingGameAssets.Add(gameName) ? $"开始下载[{gameName}]资源" : $"[{gameName}] 重新下载");
        DownloadGoogleAsset(gameName);
    }

    public void downloadGoogleAssetSuccessCallBack(string data)
        => DownloadGoogleAssetResultCallBack?.Invoke(ParseAssetAnswer(data).GetText("moduleName"), 0);

    public void downloadGoogleAssetFailCallBack(string data)
    {
        var answer = ParseAssetAnswer(data);
        var gameName = answer.GetText("moduleName");
        // Removed, so that the pack can be requested again.
        downingGameAssets.Remove(gameName);
        var errorCode = int.TryParse(answer.GetText("errorCode"), CultureInfo.InvariantCulture, out var code) ? code : UnknownFailureCode;
        DownloadGoogleAssetResultCallBack?.Invoke(gameName, errorCode);
    }

    public void downloadGoogleAssetScheduleCallBack(string data)
    {
        var answer = ParseAssetAnswer(data);
        DownloadGoogleAssetProgressEvent?.Invoke(answer.GetText("moduleName"), ParseSize("downloadSize"), ParseSize("totalSize"));

        long ParseSize(string name) => long.TryParse(answer.GetText(name), CultureInfo.InvariantCulture, out var size) ? size : 0;
    }

    private static Dictionary<string, JsonElement>? ParseAssetAnswer(string data)
    {
        CLog.SDKLog("downloadGoogleAssetSuccessCallBack回调" + data);
        return Util.DataParse(data);
    }
}
