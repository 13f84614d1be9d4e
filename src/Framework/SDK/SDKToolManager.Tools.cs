using System.Text.Json;

namespace VexaSDK;

/// <content>Tools with rules of their own. The native side calls what begins with a small letter.</content>
public sealed partial class SDKToolManager
{
    private const long ServerTimeDifference = 28800000;

    private Action<string>? QRcodeCallback;
    private Action<string>? fileSelectorCallBack;
    private Action<int, int>? ShowPhotoCameraAuthorizationCallback;
    private Action<CheckSensitiveReult>? CheckThirdSensitiveInfoCallBack;

    /// <summary>Whether this engine draws the platform's home page of games.</summary>
    public bool IsGameHomeEngine => GetGameHomePageEngineStatic() == 1;

    /// <inheritdoc cref="GameStartNotify"/>
    public void GameStartNotify_Override() => GameStartNotify();

    /// <summary>Shakes the device, unless the player has forbidden it.</summary>
    public void VibrateStatic_Override(long milliseconds, int shakeLevel)
    {
        if (GlobalData.Vibration == 1)
            VibrateStatic(milliseconds, shakeLevel);
    }

    /// <summary>The server's time in milliseconds, without its zone; 0 while it is not known.</summary>
    public long GetServerTimeByServerTimeZone() => GetServerTimeByServerTimeZoneStatic() is not 0 and var time ? time - ServerTimeDifference : 0;

    /// <inheritdoc cref="GetServerTimeStatic"/>
    public long GetServerTimeStaticZeroZone() => GetServerTimeStatic();

    /// <summary>Opens the platform's page of further settings.</summary>
    public void StartSettingStatic_M(string pageTitle) => StartSettingStatic(LangModule.IsChinaPhone && string.IsNullOrEmpty(pageTitle) ? "更多设置" : pageTitle);

    /// <summary>Ends the program; the game saves first.</summary>
    public void AppQuit() => Runtime.Current.Quit();

    /// <summary>Has another platform's SDK drop the files that it keeps.</summary>
    public void CleanAllFileCache()
    {
        CLog.FrameworkLog("CleanAllFileCache清除缓存");
        VexaSDKManager.Instance.OtherPlatformSdk?.CleanAllFileCache();
    }

    /// <summary>Draws the text as a code for cameras; the callback hears the picture's path. As with all that follow, only the newest callback hears of answers.</summary>
    public void createQRcodeAsyncStatic_Override(string content, int widthPix, int heightPix, int padding, Action<string> callback)
    {
        QRcodeCallback = callback;
        CreateQRcodeAsyncStatic(content, widthPix, heightPix, padding);
    }

    public void createQRcodeCallback(string path) => QRcodeCallback?.Invoke(path);

    /// <summary>Lets the player choose a file; the callback hears its path.</summary>
    public void FileSelector(string fileFormat, Action<string> callBack)
    {
        fileSelectorCallBack = callBack;
        FileSelectorStatic(fileFormat);
    }

    public void serverFileSelectorCallBack(string data)
    {
        CLog.SDKLog("serverFileSelectorCallBack：" + data);
        fileSelectorCallBack?.Invoke(Util.DataParse(data).Text("path"));
    }

    /// <summary>Asks the player to allow the camera or his pictures; the callback hears which, and the answer.</summary>
    public void ShowPhotoCameraAuthorizationStatic_Override(int type, Action<int, int> result)
    {
        ShowPhotoCameraAuthorizationCallback = result;
        ShowPhotoCameraAuthorizationStatic(type);
    }

    public void showPhotoCameraAuthorizationCallback(string data)
    {
        var answer = Util.DataParse(data);
        ShowPhotoCameraAuthorizationCallback?.Invoke(answer.Number("type"), answer.Number("result"));
    }

    /// <summary>Has a service say whether others may read the text.</summary>
    public void CheckThirdSensitiveInfo_M(string checkInfo, Action<CheckSensitiveReult> callBack, int etype, string scenestr)
    {
        CheckThirdSensitiveInfoCallBack = callBack;
        CheckThirdSensitiveInfoStatic(etype, checkInfo, scenestr);
    }

    public void checkThirdSensitiveInfoCallback(string data)
    {
        CLog.SDKLog("checkThirdSensitiveInfoCallback回调：" + data);
        CheckThirdSensitiveInfoCallBack?.Invoke(new CheckSensitiveReult(IsHarmless(data)));
    }

    private static bool IsHarmless(string data)
    {
        try
        {
            var answer = FieldJson.Read<SensitiveInfo>(Util.DataParse(data).Text("result"));
            return answer is { code: "200", data.levelFlag: true };
        }
        catch (JsonException failure)
        {
            CLog.Warning("解析checkThirdSensitiveInfoCallback回调数据异常：" + failure.Message);
            return false;
        }
    }

    /// <summary>Whether others may read a text.</summary>
    public readonly record struct CheckSensitiveReult(bool IsOk);
}
