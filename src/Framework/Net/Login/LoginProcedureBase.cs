using Ferrox.Login;
using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>Logs the player in with the account service, keeps him logged in, and changes his account.</summary>
public abstract partial class LoginProcedureBase : ILoginProcedure
{
    private const float PauseAfterFailure = 10;

    /// <summary>Whoever logs in for the first time does so without an account.</summary>
    public bool IsDefaultTouristLogin;

    private IFsm<LoginProcedureBase>? m_Fsm;
    private float nextConnectionCheckTime;
    private bool isServerOnThisMachine;

    public SdkLoginType SdkLoginType { get; private set; } = SdkLoginType.Login;

    /// <summary>The login of the present account; an empty one before the first.</summary>
    public LoginUseInfo useInfo { get; internal set; } = new();

    /// <summary>The account before this one, while the player changes it.</summary>
    public LoginUseInfo? LastUseInfo { get; private set; }

    /// <summary>The number of that account; -1 after a logout.</summary>
    public long LastUid { get; private set; }

    /// <summary>The player was logged in once in this game.</summary>
    public bool IsSucssLogin { get; private set; }

    public LoginExt loginServerExt { get; private set; } = new();

    public LoginUserData? SdkUser => useInfo.sdkUserData;

    public long Uid => useInfo.Uid;

    public bool IsNewDevice => useInfo.IsNewDevice;

    /// <summary>Whether the player's data is kept with the account service.</summary>
    public virtual bool NeedSynData => true;

    /// <summary>Whether a tourist's data may take the place of what an account has.</summary>
    public virtual bool AllowOldPlayerBindTourist => false;

    /// <summary>Nobody is logged in with this procedure, and it does not try.</summary>
    protected bool IsIdle => m_Fsm?.CurrentState is IdelState;

    internal bool HasNetwork => isServerOnThisMachine || SDKToolManager.Instance.GetNetworkingStateStatic() != 0;

    /// <summary>Ends when the account service that begins together with the game answers, or will not; none if it has to be there anyway.</summary>
    protected internal virtual Task? ServerStart => null;

    public override void Init(string url, string appVersion)
    {
        HttpManager.Instance.Init(url, null);
        LoginHelper.SetAppVersion(appVersion);
        AppUserManager.Instance.LoginProcedure = this;
        isServerOnThisMachine = LoginHelper.IsOnThisMachine(url);
        loginServerExt = LoginExt.Describe();
        useInfo = new LoginUseInfo();
        m_Fsm = FerroxEntry.GetModule<FsmManager>().CreateFsm<LoginProcedureBase>(GetType().Name, this,
        [
            new IdelState(), new CheckServerConnection(), new ServerConnectionOver(), new LoginSDK(),
            new LoginServer(), new LoginSynData(), new CutoverLoginSynData(), new LoginSuccess(),
        ]);
        m_Fsm.Start<IdelState>();
        foreach (var (name, listener) in Listeners)
            MsgDispatcher.AddEventListener(name, listener);
    }

    public virtual void Dispose()
    {
        if (m_Fsm is not null)
            FerroxEntry.GetModule<FsmManager>().DestroyFsm(m_Fsm);
        m_Fsm = null;
        useInfo = new LoginUseInfo();
        foreach (var (name, listener) in Listeners)
            MsgDispatcher.RemoveEventListener(name, listener);
    }

    /// <summary>Begins a login.</summary>
    /// <returns>False if another one runs, or the last attempt has failed a moment ago.</returns>
    public bool CheckServerConnection()
    {
        CLog.Log(LogTAG.Login, $"检查服务器连接时得状态：{m_Fsm?.CurrentState}");
        if (Time.Now <= nextConnectionCheckTime)
            return Refuse(LoginFailCode.CheckConnectionOften);
        if (!IsIdle)
            return Refuse(LoginFailCode.FSMStateError);
        // A change of the account may have come before, and failures are judged by this.
        SdkLoginType = SdkLoginType.Login;
        MsgDispatcher.SendMessage(LoginEvent.LoginProgress, User_LoginProgress.E_CheckServerConnection_Begin);
        FireEvent(LoginFSMEvent.GoCheckServerConnection);
        return true;
    }

    /// <summary>Goes on once the account service has answered.</summary>
    public void Login()
    {
        IsLogining = true;
        SdkLoginType = SdkLoginType.Login;
        Report.ReportLoginRequest(SdkLoginType);
        FireEvent(LoginFSMEvent.GoLoginSdk);
    }

    /// <summary>Has the player choose another account.</summary>
    /// <returns>False if he has none to leave, or the platform no others.</returns>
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
            return Refuse(LoginFailCode.FSMStateError);
        (LastUseInfo, LastUid) = (useInfo, uid);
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
        nextConnectionCheckTime = Time.Now + PauseAfterFailure;
        FailToConnectionServer(LoginFailCode.ServerConnection);
    }

    /// <summary>The login has ended: from here on everything is saved again.</summary>
    public virtual void LoginComplete(bool success, string message)
    {
        IsLogining = false;
        if (success)
        {
            (IsSucssLogin, IsLoginInvalid, LastUseInfo) = (true, false, null);
            RememberUser();
            UserDataPrefs.OnSave();
            LoginSuccess();
            Report.ReportLoginSuccess();
            return;
        }

        if (SdkLoginType == SdkLoginType.Login)
        {
            (accountType, useInfo) = (AccountType.None, new LoginUseInfo());
            HttpManager.Instance.SetLoginToken(null);
        }
        else
        {
            ReturnToLastAccount();
        }

        if (message.Length > 0)
            Report.ReportLoginFail(message);
    }

    /// <summary>The account service has answered.</summary>
    public abstract void SuccessToConnectionServer();

    public virtual void FailToConnectionServer(LoginFailCode code) { }

    /// <summary>A tourist logs in to a new account; <see cref="LoginFSMEvent.LoginBindResult"/> answers whether his data goes with him.</summary>
    public virtual void ShowBindConfirmTips() => CLog.Warning("Login:触发了游客绑定新账号逻辑，登录流程中断，请用户进行是否绑定选择");

    /// <summary>As <see cref="ShowBindConfirmTips"/>, for an account that has data.</summary>
    public virtual void ShowOldUserBindConfirmTips() => CLog.Warning("Login:触发了游客绑定已有数据账号逻辑，登录流程中断，请用户进行是否绑定选择");

    /// <summary>The player is logged in.</summary>
    public abstract void LoginSuccess();

    /// <summary>Hands the machine an event of <see cref="LoginFSMEvent"/>.</summary>
    protected void FireEvent(int eventId, object? data = null) => m_Fsm?.FireEvent(this, eventId, data);

    internal void TakeLogin(ResponseLoginInfo.Data answer)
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

    /// <summary>The account goes on as the tourist's, whose number and data it has now.</summary>
    internal void TakeBinding(ResponseCutoverLoginData.Data answer)
    {
        useInfo.Uid = answer.uid;
        useInfo.Token = answer.token;
        useInfo.Param = answer.param;
        useInfo.LobbyHost = answer.lobbyHost;
    }

    /// <summary>The next start logs in the same user, and finds what he has here also when it cannot.</summary>
    internal void RememberUser()
    {
        if (SdkUser is not { } user)
            return;
        user.uid = $"{Uid}";
        Util.SaveLoginUserInfo(user);
        if (user is { type: LoginUserData.Tourist, userId: { } id })
            GlobalData.LoginTouristID = id;
    }

    private bool Refuse(LoginFailCode code)
    {
        FailToConnectionServer(code);
        return false;
    }

    private void ReturnToLastAccount()
    {
        if (LastUseInfo is not { } last)
            return;
        (useInfo, LastUseInfo) = (last, null);
        accountType = last.sdkUserData?.type == LoginUserData.Tourist ? AccountType.Tourist : AccountType.Account;
        HttpManager.Instance.SetLoginToken(last.Token);
        GlobalData.LoginUserID = $"{last.Uid}";
        GamePath.Instance.ReshMineGameDataPath();
        UserDataPrefs.OnSave();
    }
}
