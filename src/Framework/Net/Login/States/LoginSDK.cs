using Ferrox.Login;

namespace CommonGameModule.Login;

/// <summary>The login step that finds out who the user is: the one of the last login, a tourist, or one who logs in with the platform.</summary>
public sealed class LoginSDK : LoginStateBase
{
    private const float MaxGamePauseSeconds = 60;

    private SdkLoginType loginType;

    // The game pauses while the platform's own login covers it.
    private bool isGamePaused;
    private float pauseTimeLeft;

    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        ReportProgress(User_LoginProgress.E_LoginSDK_Begin);
        isGamePaused = false;
        SubscribeEvent(LoginFSMEvent.LoginCallback, OnPlatformLogin);
        loginType = Procedure.SdkLoginType;
        if (loginType == SdkLoginType.Login)
        {
            StartLogin();
            return;
        }

        RequestPlatformLogin(AppUserManager.Instance.LoginComStatic);
        MsgDispatcher.SendMessage(LoginEvent.CutOverLogin);
    }

    protected internal override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapsed, float realElapsed)
    {
        if (isGamePaused)
        {
            pauseTimeLeft -= realElapsed;
            if (pauseTimeLeft <= 0)
                ResetPauseGameStatus();
            return;
        }

        timer += elapsed;
        if (timer >= LoginTimeOut)
            FailLogin(loginType == SdkLoginType.Login ? LoginFailCode.LoginSDK : LoginFailCode.SDKCutoverLogin, "登录或者切换登录超时");
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.LoginCallback, OnPlatformLogin);
        // Otherwise the next game would begin paused.
        if (isGamePaused)
            ResetPauseGameStatus();
        base.OnLeave(fsm, isShutdown);
    }

    private static LoginUserData CreateTouristUser() => new() { type = LoginUserData.Tourist, userId = FindTouristId() };

    private static string FindTouristId()
    {
        // A tourist (a player without an account) keeps the same id, even if the device's id has changed since.
        if (GlobalData.LoginTouristID is { Length: > 0 } known)
            return known;
        // The platform may not know the device's id yet.
        return AppInfoManager.Instance.GetDeviceId() is { Length: > 0 } id ? id : LoginHelper.GetDeviceID();
    }

    private void StartLogin()
    {
        if (Util.ReadLoginUserInfo() is { userId.Length: > 0 } known)
        {
            CLog.Log(LogTAG.Login, "Login:本地保存了用户信息，跳过SDK登陆 UserID=", new RedactedText(known.userId));
            ContinueWithUser(known);
            return;
        }

        CLog.Log(LogTAG.Login, "Login:用户本地信息为null，主动拉起登陆");
        var hasPlatformLogin = AppUserManager.Instance.ShowLogin_Override();
        if (!hasPlatformLogin)
            CLog.Log(LogTAG.Login, "Login:渠道没有登陆，采用默认游客登陆");
        if (!AppSetting.IsXYXNativeMode && Procedure.IsDefaultTouristLogin)
        {
            CLog.Log(LogTAG.Login, "Login:默认的登陆方式是游客");
            ContinueWithUser(CreateTouristUser());
        }
        else if (hasPlatformLogin)
        {
            RequestPlatformLogin(AppUserManager.Instance.Login);
        }
        else
        {
            ContinueWithUser(CreateTouristUser());
        }
    }

    private void RequestPlatformLogin(Action<int> login)
    {
        // The game is paused before the call, because the platform may answer during the call, and its answer ends the pause.
        StartPauseGameStatus();
        login((int)loginType);
    }

    private void OnPlatformLogin(IFsm<LoginProcedureBase> fsm, object? sender, object? data)
    {
        ResetPauseGameStatus();
        var answer = (SdkLoginCallBackInfo)data!;
        if (answer.Code == SdkLoginCallBackInfo.SuccessCode && Util.ResolveUserInfo(answer.UserData) is { userId.Length: > 0 } user)
        {
            Report.ReportLoginSdk(Report.SuccessResult, "");
            ContinueWithUser(user);
        }
        else if (loginType == SdkLoginType.Login)
        {
            ContinueWithUser(CreateTouristUser());
        }
        else
        {
            Report.ReportLoginSdk(Report.FailedResult, "");
            FailLogin(LoginFailCode.LoginSDK, $"SDK登录失败：{answer.Code}");
        }
    }

    private void ContinueWithUser(LoginUserData user)
    {
        ResetPauseGameStatus();
        Procedure.useInfo = new LoginUseInfo { sdkUserData = user };
        ChangeState<LoginServer>();
    }

    private void StartPauseGameStatus()
    {
        if (isGamePaused)
            return;
        CLog.LogByColor(new Color(1, 0, 0), $"StartPauseGameStatus GamePauseStatus=: {isGamePaused}");
        pauseTimeLeft = MaxGamePauseSeconds;
        isGamePaused = true;
        GlobalData.PauseGame(true);
    }

    private void ResetPauseGameStatus()
    {
        CLog.Log($"reset GamePausestatus11: GamePauseStatsu= {isGamePaused}");
        if (!isGamePaused)
            return;
        CLog.Log($"reset GamePausestatus: GamePauseStatsu= {isGamePaused}");
        isGamePaused = false;
        pauseTimeLeft = 0;
        GlobalData.PauseGame(false);
    }
}
