using System.Globalization;
using System.Text.Json;

namespace VexaSDK;

/// <content>Resources of games that the platform's store delivers apart from the application. The native side calls what begins with a small letter.</content>
public sealed partial class SDKToolManager
{
    private const int UnknownFailure = 2;

    private readonly HashSet<string> downingGameAssets = [];

    /// <summary>A download has ended: the game, and 0 or the error's code.</summary>
    public event Action<string, int>? DownloadGoogleAssetResultCallBack;

    /// <summary>The game, how many bytes are there and how many there will be.</summary>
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

    /// <summary>Has the store deliver that game's pack, unless it is here.</summary>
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
        => DownloadGoogleAssetResultCallBack?.Invoke(ReadAssetAnswer(data).Text("moduleName"), 0);

    public void downloadGoogleAssetFailCallBack(string data)
    {
        var answer = ReadAssetAnswer(data);
        var gameName = answer.Text("moduleName");
        // It can be asked for again.
        downingGameAssets.Remove(gameName);
        DownloadGoogleAssetResultCallBack?.Invoke(gameName, int.TryParse(answer.Text("errorCode"), CultureInfo.InvariantCulture, out var code) ? code : UnknownFailure);
    }

    public void downloadGoogleAssetScheduleCallBack(string data)
    {
        var answer = ReadAssetAnswer(data);
        DownloadGoogleAssetProgressEvent?.Invoke(answer.Text("moduleName"), ReadSize("downloadSize"), ReadSize("totalSize"));

        long ReadSize(string name) => long.TryParse(answer.Text(name), CultureInfo.InvariantCulture, out var size) ? size : 0;
    }

    private static Dictionary<string, JsonElement>? ReadAssetAnswer(string data)
    {
        CLog.SDKLog("downloadGoogleAssetSuccessCallBack回调" + data);
        return Util.DataParse(data);
    }
}
