using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <content>Reports about events outside the stages.</content>
public sealed partial class ReportManager
{
    private const string EmptyUserIdText = "空";

    /// <summary>Returns the key of the counter for videos with this purpose that were watched to their end.</summary>
    public static string GetVideoCounterKey(VideFlag flag) => flag switch
    {
        VideFlag.Flag1 => "videoreward",
        VideFlag.Flag2 => "videoalive",
        VideFlag.Flag3 => "videounlock",
        _ => "",
    };

    /// <param name="lastName">The window from which the player came; empty for none.</param>
    public void NewReportOpenUI(string name, string lastName)
    {
        var record = GetNewReportJsonData<ui_open>(clear: true);
        record.ui_name = name;
        record.ui_name_last = lastName;
        OnNewEvent(record);
    }

    public void NewReportCloseUI(string name)
    {
        var record = GetNewReportJsonData<ui_close>(clear: true);
        record.ui_name = name;
        OnNewEvent(record);
    }

    public void NewReportSkinUnlock(skin_unlock record) => OnNewEvent(record);

    public void NewReportSkinUse(skin_use record) => OnNewEvent(record);

    /// <summary>Reports that the button is shown, but the game does not offer its video now.</summary>
    public void NewReportVideoUnable(string name) => SendVideoRecord<video_unable>(name);

    /// <summary>Reports that the button is shown, but no video is ready.</summary>
    public void NewReportVideoNoAds(string name) => SendVideoRecord<video_noAds>(name);

    /// <summary>Reports that the button is shown, and a video is ready.</summary>
    public void NewReportVideoShow(string name, string param1, string param2) => SendVideoRecord<video_show>(name, param1, param2);

    public void NewReportVideoClick(string name, string param1, string param2) => SendVideoRecord<video_click>(name, param1, param2);

    public void NewReportVideoPlay(string name, string param1, string param2) => SendVideoRecord<video_play>(name, param1, param2);

    /// <summary>Reports that the video was watched to its end.</summary>
    public void NewReportVideoSuccess(string name, string param1, string param2) => SendVideoRecord<video_success>(name, param1, param2);

    public void NewReportVideoFail(string name, string param1, string param2) => SendVideoRecord<video_fail>(name, param1, param2);

    /// <summary>Counts a video that was watched to its end.</summary>
    /// <param name="videFlag">The purpose of the video: a <see cref="VideFlag"/>, by name or number.</param>
    public void ReportVideo(string videFlag)
    {
        if (!Enum.TryParse(videFlag, out VideFlag flag) || GetVideoCounterKey(flag) is not { Length: > 0 } key)
            return;
        ReportEvent(key, AppSetting.MineGameName);
        if (HasGameMode)
            ReportEvent($"{key}_{AppSetting.MineGameName}", AppSetting.mineGameModelName);
    }

    /// <summary>Reports how long the program took to start.</summary>
    public void ReportGameStartTimes()
    {
        var isFirst = GlobalData.IsFirstStart == 0;
        if (isFirst)
        {
            GlobalData.IsFirstStart = 1;
            UserDataPrefs.OnSave();
        }

        ReportEvent("OpenTime", (isFirst ? "firstOpentimes_" : "Opentimes_") + (int)Time.RealSeconds);
    }

    /// <summary>Reports that the developers' console was opened.</summary>
    public void ReportGMToolOpen() => ReportActivityStart("gmtool_open");

    /// <summary>Reports that the log is on in a build for players.</summary>
    public void ReportGMLogOpen() => ReportActivityStart("gmtool_showlog");

    /// <summary>Reports that a build for players uses the table of test domains.</summary>
    public void ReportGetDType() => ReportActivityStart("GetDomain_illegal");

    /// <summary>Reports a change of the user's id. An id that stays the same is not reported, unless it is empty.</summary>
    public void ReportLoginUserIDChange(string preUserId, string userId)
    {
        if (preUserId.Length > 0 && preUserId == userId)
            return;
        var record = GetNewReportJsonData<login_userid_change>(clear: true);
        record.login_lastuid = GetReportedUserId(preUserId);
        record.login_uid = GetReportedUserId(userId);
        OnNewEvent(record);
    }

    public void Reportclient_error(int errorId, string errorMsg)
    {
        var record = GetNewReportJsonData<engine_error>(clear: true);
        record.engine_errorid = errorId;
        record.engine_errormsg = errorMsg;
        OnNewEvent(record);
    }

    public void ReportSaveUserData(string info)
    {
        var record = GetNewReportJsonData<engine_save_userdata>(clear: true);
        record.engine_data_info = info;
        OnNewEvent(record);
    }

    public void ReportOnlineConfigParams(string key, string result, string serialNumber)
    {
        var record = GetNewReportJsonData<engine_online_config_params>(clear: true);
        record.parameter_name = key;
        record.result = result;
        record.serial_num = serialNumber;
        OnNewEvent(record);
    }

    /// <summary>Reports the result of a web request. This is only done for a random selection of the players.</summary>
    /// <param name="result">"1" after a success, otherwise "0".</param>
    /// <param name="time">How long the request took, in milliseconds.</param>
    public void ReportGameNetInfo(int netType, string url, string result, int errorCode, string errorMsg, int time)
    {
        if (url.Length == 0)
            return;
        if (url.StartsWith("jar", StringComparison.Ordinal) || url.StartsWith("file", StringComparison.Ordinal))
        {
            CLog.Log("上报URL地址不合法：" + url);
            return;
        }

        if (FerroxBehaviour.GetInstance().NetReportOff)
            return;
        var record = GetNewReportJsonData<login_ReportGameNetInfo>(clear: true);
        record.result = result;
        record.login_errormsg = errorMsg;
        record.login_errorcode = errorCode;
        record.login_time = time;
        record.login_nettype = netType;
        record.login_url = url;
        OnNewEvent(record);
    }

    private static string GetReportedUserId(string userId) => userId.Length == 0 ? EmptyUserIdText : userId;

    private void SendVideoRecord<T>(string name, string param1 = "", string param2 = "") where T : NewReportJsonPropertiesBase, IVideoRecord, new()
    {
        var record = GetNewReportJsonData<T>(clear: true);
        record.video_name = name;
        record.video_param1 = param1;
        record.video_param2 = param2;
        record.mode_level = mode_Level;
        record.mode_name = AppSetting.mineGameModelName;
        OnNewEvent(record);
    }

    private void ReportActivityStart(string name)
    {
        var record = GetNewReportJsonData<activity_start>(clear: true);
        record.activity_name = name;
        OnNewEvent(record);
    }
}
