using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <summary>Hands events to the platform's statistics.</summary>
public sealed partial class ReportManager : SDKFacade<ReportManager>
{
    private const string NoUser = "空";

    public void StartMineGame() => OnNewEventOnlyOnce(new start_first());

    /// <summary>How the game is played from now on; it is told with later events.</summary>
    public void StartGameModel(MineGameModel model) => (AppSetting.mineGameModel, AppSetting.mineGameModelName) = (model, model.ToString());

    /// <summary>The platform counts the time of play itself.</summary>
    public void ReportGamePlayTime(int seconds) { }

    /// <param name="lastName">The window from which the player came; empty for none.</param>
    public void NewReportOpenUI(string name, string lastName) => OnNewEvent(new ui_open { ui_name = name, ui_name_last = lastName });

    /// <summary>The log runs in a build for players.</summary>
    public void ReportGMLogOpen() => OnNewEvent(new activity_start { activity_name = "gmtool_showlog" });

    /// <summary>A build for players takes its domains from where only developers may.</summary>
    public void ReportGetDType() => OnNewEvent(new activity_start { activity_name = "GetDomain_illegal" });

    /// <summary>Reports real changes only.</summary>
    public void ReportLoginUserIDChange(string preUserId, string userId)
    {
        if (preUserId.Length == 0 || preUserId != userId)
            OnNewEvent(new login_userid_change { login_lastuid = NameOf(preUserId), login_uid = NameOf(userId) });
    }

    public void Reportclient_error(int errorId, string errorMsg) => OnNewEvent(new engine_error { engine_errorid = errorId, engine_errormsg = errorMsg });

    public void ReportSaveUserData(string info) => OnNewEvent(new engine_save_userdata { engine_data_info = info });

    /// <summary>How a web request went; a sample of the players reports it.</summary>
    /// <param name="result">"1" when it went well, or "0".</param>
    /// <param name="time">In milliseconds.</param>
    public void ReportGameNetInfo(int netType, string url, string result, int errorCode, string errorMsg, int time)
    {
        if (url.Length == 0)
            return;
        if (url.StartsWith("jar", StringComparison.Ordinal) || url.StartsWith("file", StringComparison.Ordinal))
            CLog.Log("上报URL地址不合法：" + url);
        else if (!FerroxBehaviour.GetInstance().NetReportOff)
            OnNewEvent(new login_ReportGameNetInfo
            {
                result = result,
                login_errormsg = errorMsg,
                login_errorcode = errorCode,
                login_time = time,
                login_nettype = netType,
                login_url = url,
            });
    }

    public void OnNewEvent(NewReportJsonPropertiesBase record)
    {
        var (name, properties) = Describe(record);
        OnNewEvent(name, properties);
    }

    /// <summary>The platform keeps the first of its kind and drops all later ones.</summary>
    public void OnNewEventOnlyOnce(NewReportJsonPropertiesBase record)
    {
        var (name, properties) = Describe(record);
        OnNewEventOnlyOnce(name, properties);
    }

    private static string NameOf(string userId) => userId.Length == 0 ? NoUser : userId;

    // Properties may hold what identifies the player, so the log learns their length only.
    private static (string Name, string Properties) Describe(NewReportJsonPropertiesBase record)
    {
        record.game_name ??= AppSetting.GameCode.Length > 0 ? AppSetting.GameCode : AppSetting.MineGameName;
        var (name, properties) = (record.GetEventKey(), record.ToJson());
        CLog.ReportLog($"上报：{name}--JsonProperties[{properties.Length} characters]");
        return (name, properties);
    }
}
