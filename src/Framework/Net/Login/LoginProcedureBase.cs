using Ferrox.Login;
using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>Logs the player in with the account service, keeps the player logged in, and switches to other accounts.</summary>
public abstract partial class LoginProcedureBase : ILoginProcedure
{
    private const float ConnectionRetryDelaySeconds = 10;

    /// <summary>Whether a player who logs in for the first time does so as a tourist, without an account.</summary>
    public bool IsDefaultTouristLogin;

    private IFsm<LoginProcedureBase>? m_Fsm;
    private float nextConnectionCheckTime;
    private bool isServerLocal;

    public SdkLoginType SdkLoginType { get; private set; } = SdkLoginType.Login;

    /// <summary>The login of the present account; empty before the first login.</summary>
    public LoginUseInfo useInfo { get; internal set; } = new();

    /// <summary>The login of the previous account, while the player changes to another one; otherwise null.</summary>
    public LoginUseInfo? LastUseInfo { get; private set; }

    /// <summary>The number of the account that the player had before the last change; -1 after a logout.</summary>
    public long LastUid { get; private set; }

    /// <summary>Whether the player has been logged in since this game was started.</summary>
    public bool IsSucssLogin { get; private set; }

    public LoginExt loginServerExt { get; private set; } = new();

    public LoginUserData? SdkUser => useInfo.sdkUserData;

    public long Uid => useInfo.Uid;

    public bool IsNewDevice => useInfo.IsNewDevice;

    /// <summary>Whether the player's data is synchronised with the account service.</summary>
    public virtual bool NeedSynData => true;

    /// <summary>Whether a tourist's data may replace the data of an account that already has some.</summary>
    public virtual bool AllowOldPlayerBindTourist => false;

    /// <summary>Whether nobody is logged in, and no login is running.</summary>
    protected bool IsIdle => m_Fsm?.CurrentState is IdelState;

    internal bool HasNetwork => isServerLocal || SDKToolManager.Instance.GetNetworkingStateStatic() != 0;

    /// <summary>If the game itself starts the account service: a task that ends when the service is ready or has failed to start. Otherwise null.</summary>
    protected internal virtual Task? ServerStartTask => null;

    public override void Init(string url, string appVersion)
    {
        HttpManager.Instance.Init(url, null);
        LoginHelper.SetAppVersion(appVersion);
        AppUserManager.Instance.LoginProcedure = this;
        isServerLocal = LoginHelper.IsLoopbackAddress(url);
        loginServerExt = LoginExt.CreateForDevice();
        useInfo = new LoginUseInfo();
        m_Fsm = FerroxEntry.GetModule<FsmManager>().CreateFsm<LoginProcedureBase>(GetType().Name, this,
        [
            new IdelState(), new CheckServerConnection(), new ServerConnectionOver(), new LoginSDK(),
            new LoginServer(), new LoginSynData(), new CutoverLoginSynData(), new LoginSuccess(),
        ]);
        m_Fsm.Start<IdelState>();
        foreach (var (name, listener) in EventListeners)
            MsgDispatcher.AddEventListener(name, listener);
    }

    public virtual void Dispose()
    {
        if (m_Fsm is not null)
            FerroxEntry.GetModule<FsmManager>().DestroyFsm(m_Fsm);
        m_Fsm = null;
        useInfo = new LoginUseInfo();
        foreach (var (name, listener) in EventListeners)
            MsgDispatcher.RemoveEventListener(name, listener);
    }

    /// <summary>Begins a login.</summary>
    /// <returns>False if another login is running, or if the last one failed only a moment ago.</returns>
    public bool CheckServerConnection()
    {
        CLog.Log(LogTAG.Login, $"检查服务器连接时得状态：{m_Fsm?.CurrentState}");
        if (Time.ScaledSeconds <= nextConnectionCheckTime)
            return RejectLogin(LoginFailCode.CheckConnectionOften);
        if (!IsIdle)
            return RejectLogin(LoginFailCode.FSMStateError);
        // This may still be CutoverLogin from an earlier change of the account. A failed login would then end as if the player were still logged in.
        SdkLoginType = SdkLoginType.Login;
        MsgDispatcher.SendMessage(LoginEvent.LoginProgress, User_LoginProgress.E_CheckServerConnection_Begin);
        FireEvent(LoginFSMEvent.GoCheckServerConnection);
        return true;
    }

    /// <summary>Continues the login after the account service has answered.</summary>
    public void Login()
    {
        IsLogining = true;
        SdkLoginType = SdkLoginType.Login;
        Report.ReportLoginRequest(SdkLoginType);
        FireEvent(LoginFSMEvent.GoLoginSdk);
    }

    /// <summary>Lets the player change to another account.</summary>
    /// <returns>False if this is not possible now: the player is not logged in, the platform offers no other accounts, or another login is running.</returns>
    public bool CutoverLogin()
    {
        if (!AppUserManager.Instance.ShowLogin_Override())
        {
            CLog.Log(LogTAG.Login, "Login:当前渠道不支持登陆");
            return false;
        }

        var user = Util.ReadLoginUserInfo();
        useInfo.sdkUserData ??= user;
        if (user is null)
        {
            CLog.Warning("上一个用户未登录到SDK，不能进行切换登陆");
            return false;
        }

        if (!long.TryParse(GlobalData.LoginUserID, out var uid))
        {
            CLog.Warning("上一个用户UID为空，不能进行切换登陆");
            return false;
        }

        if (m_Fsm?.CurrentState is not (CommonGameModule.Login.LoginSuccess or ServerConnectionOver))
            return RejectLogin(LoginFailCode.FSMStateError);
        LastUseInfo = useInfo;
        LastUid = uid;
        IsLogining = true;
        SdkLoginType = SdkLoginType.CutoverLogin;
        Report.ReportLoginRequest(SdkLoginType);
        FireEvent(LoginFSMEvent.GoCutoverLogin);
        return true;
    }

    public override void loginCallback(int code, string userInfo)
        => FireEvent(LoginFSMEvent.LoginCallback, new SdkLoginCallBackInfo { Code = code, UserData = userInfo });

    public override void LoginInvalid(int code) => FireEvent(LoginFSMEvent.LoginInvalid);

    public virtual void LoginFail(LoginFailCode code, string message)
    {
        LoginComplete(false, message);
        if (code != LoginFailCode.ServerConnection)
            return;
        nextConnectionCheckTime = Time.ScaledSeconds + ConnectionRetryDelaySeconds;
        FailToConnectionServer(LoginFailCode.ServerConnection);
    }

    /// <summary>Called when the login has ended, with or without success. From now on, data is saved again.</summary>
    public virtual void LoginComplete(bool success, string message)
    {
        IsLogining = false;
        if (success)
        {
            IsSucssLogin = true;
            IsLoginInvalid = false;
            LastUseInfo = null;
            SaveLoginUser();
            UserDataPrefs.OnSave();
            LoginSuccess();
            Report.ReportLoginSuccess();
            return;
        }

        if (SdkLoginType == SdkLoginType.Login)
        {
            accountType = AccountType.None;
            useInfo = new LoginUseInfo();
            HttpManager.Instance.SetLoginToken(null);
        }
        else
        {
            RestoreLastAccount();
        }

        if (message.Length > 0)
            Report.ReportLoginFail(message);
    }

    /// <summary>Called when the account service has answered.</summary>
    public abstract void SuccessToConnectionServer();

    public virtual void FailToConnectionServer(LoginFailCode code) { }

    /// <summary>
    /// Called when a tourist logs in to an account without data. Has to ask whether the tourist's data should go to this account,
    /// and to answer with the event <see cref="LoginFSMEvent.LoginBindResult"/>.
    /// </summary>
    public virtual void ShowBindConfirmTips() => CLog.Warning("Login:触发了游客绑定新账号逻辑，登录流程中断，请用户进行是否绑定选择");

    /// <summary>Called like <see cref="ShowBindConfirmTips"/>, but for an account that already has data.</summary>
    public virtual void ShowOldUserBindConfirmTips() => CLog.Warning("Login:触发了游客绑定已有数据账号逻辑，登录流程中断，请用户进行是否绑定选择");

    /// <summary>Called when the player is logged in.</summary>
    public abstract void LoginSuccess();

    /// <summary>Sends an event of <see cref="LoginFSMEvent"/> to the login's state machine.</summary>
    protected void FireEvent(int eventId, object? data = null) => m_Fsm?.FireEvent(this, eventId, data);

    internal void ApplyLogin(ResponseLoginInfo.Data answer)
    {
        useInfo.Uid = answer.uid;
        useInfo.shortId = answer.shortId;
        useInfo.IsNewPlayer = !answer.isDataUploaded;
        useInfo.IsNewDevice = answer.isNewDevice;
        useInfo.UserId = answer.userId;
        useInfo.Attachment = answer.attachment;
        useInfo.Token = answer.token;
        useInfo.userExt = answer.userExt;
        useInfo.OpenId = answer.openId;
        useInfo.Lobby = answer.lobby;
        useInfo.LobbyHost = answer.lobbyHost;
        useInfo.Param = answer.param;
        useInfo.haroute = answer.haroute;
    }

    /// <summary>Keeps what the next requests need, such as the token, from the service's answer after an account has got a tourist's data.</summary>
    internal void ApplyBinding(ResponseCutoverLoginData.Data answer)
    {
        useInfo.Uid = answer.uid;
        useInfo.Token = answer.token;
        useInfo.Param = answer.param;
        useInfo.LobbyHost = answer.lobbyHost;
    }

    /// <summary>Saves who has logged in. The next start logs in the same user, and finds the user's data on this device even if that login fails.</summary>
    internal void SaveLoginUser()
    {
        if (SdkUser is not { } user)
            return;
        user.uid = $"{Uid}";
        Util.SaveLoginUserInfo(user);
        if (user is { type: LoginUserData.Tourist, userId: { } id })
            GlobalData.LoginTouristID = id;
    }

    private bool RejectLogin(LoginFailCode code)
    {
        FailToConnectionServer(code);
        return false;
    }

    private void RestoreLastAccount()
    {
        if (LastUseInfo is not { } last)
            return;
        useInfo = last;
        LastUseInfo = null;
        accountType = last.sdkUserData?.type == LoginUserData.Tourist ? AccountType.Tourist : AccountType.Account;
        HttpManager.Instance.SetLoginToken(last.Token);
        GlobalData.LoginUserID = $"{last.Uid}";
        GamePath.Instance.ReshMineGameDataPath();
        UserDataPrefs.OnSave();
    }
}
