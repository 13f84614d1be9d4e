using System.Text.Json;

namespace VexaSDK;

/// <content>Tools of the platform that need more code than a simple call. The native side calls the methods that begin with a small letter.</content>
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

    /// <summary>Makes the device vibrate, unless the player has switched this off.</summary>
    public void VibrateStatic_Override(long milliseconds, int shakeLevel)
    {
        if (GlobalData.Vibration == 1)
            VibrateStatic(milliseconds, shakeLevel);
    }

    /// <summary>Returns the server's time in milliseconds, converted from its time zone to UTC; 0 as long as it is not known.</summary>
    public long GetServerTimeByServerTimeZone()
    {
        var time = GetServerTimeByServerTimeZoneStatic();
        return time == 0 ? 0 : time - ServerTimeDifference;
    }

    public long GetServerTimeStaticZeroZone() => GetServerTimeStatic();

    /// <summary>Opens the platform's page of further settings.</summary>
    public void StartSettingStatic_M(string pageTitle) => StartSettingStatic(LangModule.IsChinaPhone && string.IsNullOrEmpty(pageTitle) ? "更多设置" : pageTitle);

    /// <summary>Ends the program; the game saves first.</summary>
    public void AppQuit() => Runtime.Current.Quit();

    /// <summary>Deletes the cached files of another platform's SDK.</summary>
    public void CleanAllFileCache()
    {
        CLog.FrameworkLog("CleanAllFileCache清除缓存");
        VexaSDKManager.Instance.OtherPlatformSdk?.CleanAllFileCache();
    }

    /// <summary>Draws the text as a QR code. The callback gets the path of the picture. Only the callback of the latest call gets answers.</summary>
    public void createQRcodeAsyncStatic_Override(string content, int widthPix, int heightPix, int padding, Action<string> callback)
    {
        QRcodeCallback = callback;
        CreateQRcodeAsyncStatic(content, widthPix, heightPix, padding);
    }

    public void createQRcodeCallback(string path) => QRcodeCallback?.Invoke(path);

    /// <summary>Lets the player choose a file. The callback gets its path.</summary>
    public void FileSelector(string fileFormat, Action<string> callBack)
    {
        fileSelectorCallBack = callBack;
        FileSelectorStatic(fileFormat);
    }

    public void serverFileSelectorCallBack(string data)
    {
        CLog.SDKLog("serverFileSelectorCallBack：" + data);
        fileSelectorCallBack?.Invoke(Util.DataParse(data).GetText("path"));
    }

    /// <summary>Asks the player to allow the use of the camera or the pictures. The callback gets the type of this question, and the player's answer.</summary>
    public void ShowPhotoCameraAuthorizationStatic_Override(int type, Action<int, int> result)
    {
        ShowPhotoCameraAuthorizationCallback = result;
        ShowPhotoCameraAuthorizationStatic(type);
    }

    public void showPhotoCameraAuthorizationCallback(string data)
    {
        var answer = Util.DataParse(data);
        ShowPhotoCameraAuthorizationCallback?.Invoke(answer.GetNumber("type"), answer.GetNumber("result"));
    }

    /// <summary>Asks a service whether other players may read the text.</summary>
    public void CheckThirdSensitiveInfo_M(string checkInfo, Action<CheckSensitiveReult> callBack, int etype, string scenestr)
    {
        CheckThirdSensitiveInfoCallBack = callBack;
        CheckThirdSensitiveInfoStatic(etype, checkInfo, scenestr);
    }

    public void checkThirdSensitiveInfoCallback(string data)
    {
        CLog.SDKLog("checkThirdSensitiveInfoCallback回调：" + data);
        CheckThirdSensitiveInfoCallBack?.Invoke(new CheckSensitiveReult(IsTextAllowed(data)));
    }

    private static bool IsTextAllowed(string data)
    {
        try
        {
            var answer = JsonFieldSerializer.Read<SensitiveInfo>(Util.DataParse(data).GetText("result"));
            return answer is { code: "200", data.levelFlag: true };
        }
        catch (JsonException failure)
        {
            CLog.Warning("解析checkThirdSensitiveInfoCallback回调数据异常：" + failure.Message);
            return false;
        }
    }

    /// <summary>The answer to whether other players may read a text.</summary>
    public readonly record struct CheckSensitiveReult(bool IsOk);
}
