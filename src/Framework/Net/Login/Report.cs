using VexaSDK.NewReport.JsonProperties;

namespace CommonGameModule.Login;

/// <summary>Reports each step of a login to the statistics.</summary>
public static class Report
{
    public const int SuccessResult = 1;
    public const int FailedResult = 0;

    /// <summary>The number of the account that the service has logged in last; "0" after a failed login.</summary>
    public static string? uid
    {
        get => PerGame<Player>.Instance.Uid;
        private set => PerGame<Player>.Instance.Uid = value;
    }

    public static void ReportLoginRequest(SdkLoginType type) => Send(new login_request { login_type = (int)type });

    public static void ReportLoginSdk(int result, string message) => Send(new login_sdk { login_result = result, login_errormsg = message });

    public static void ReportLoginStartServer(string? userId) => Send(new login_startserver { login_usreid = userId });

    public static void ReportLoginServer(long userId, int result, string message, bool isNewDevice, bool isNewPlayer)
    {
        uid = $"{userId}";
        Send(new login_server
        {
            login_uid = uid,
            login_errormsg = message,
            login_result = result,
            login_isnewdevice = isNewDevice ? 1 : 0,
            login_isnewplayer = isNewPlayer ? 1 : 0,
        });
    }

    public static void ReportLoginRegister() => Send(new login_register { login_uid = uid });

    public static void ReportLoginBind() => Send(new login_bind { login_uid = uid });

    public static void ReportLoginSynDataFsmSuccess() => Send(new login_syndata_fsmsuccess { login_uid = uid });

    public static void ReportLoginSuccess() => Send(new login_success { login_uid = uid });

    public static void ReportLoginFail(string message) => Send(new login_fail { login_uid = uid, login_errormsg = message });

    /// <param name="name">The state's full name.</param>
    public static void ReportLoginEnterFsm(string name) => Send(new login_enterfsm { login_fsmname = name });

    /// <inheritdoc cref="ReportLoginEnterFsm"/>
    public static void ReportLoginLeaveFsm(string name) => Send(new login_leavefsm { login_fsmname = name });

    private static void Send(NewReportJsonPropertiesBase record) => ReportManager.Instance.OnNewEvent(record);

    private sealed class Player
    {
        public string? Uid;
    }
}
