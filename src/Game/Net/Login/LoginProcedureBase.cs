using Ferrox.Login;

namespace CommonGameModule.Login;

/// <summary>Logs the player in with the account service, keeps him logged in, and changes his account.</summary>
public abstract class LoginProcedureBase : ILoginProcedure
{
    /// <summary>Whoever logs in for the first time does so without an account.</summary>
    public bool IsDefaultTouristLogin;

    private IFsm<LoginProcedureBase>? m_Fsm;

    public SdkLoginType SdkLoginType { get; set; } = SdkLoginType.Login;

    /// <summary>The login of the present account; an empty one before the first.</summary>
    public LoginUseInfo useInfo { get; set; } = new();

    /// <summary>The account before this one, while the player changes it.</summary>
    public LoginUseInfo? LastUseInfo { get; set; }

    public long LastUid { get; set; }

    /// <summary>The player was logged in once in this game.</summary>
    public bool IsSucssLogin { get; private set; }

    public LoginExt loginServerExt { get; } = LoginExt.Describe();

    public LoginUserData? SdkUser => useInfo.sdkUserData;

    public long Uid => useInfo.Uid;

    public bool IsNewDevice => useInfo.IsNewDevice;

    /// <summary>Whether the player's data is kept with the account service.</summary>
    public virtual bool NeedSynData => true;

    /// <summary>Whether a tourist's data may take the place of what an account has.</summary>
    public virtual bool AllowOldPlayerBindTourist => false;

    public override void Init(string url, string appVersion) { }

    public virtual void Dispose() => m_Fsm = null;

    /// <summary>Begins a login.</summary>
    /// <returns>False if another one runs, or the last attempt has failed a moment ago.</returns>
    public bool CheckServerConnection() => false;

    /// <summary>Goes on once the account service has answered.</summary>
    public void Login() { }

    /// <summary>Has the player choose another account.</summary>
    public void CutoverLogin() { }

    public override void loginCallback(int code, string userInfo) { }

    public virtual void LoginFail(LoginFailCode code, string message) { }

    public virtual void LoginComplete(bool success, string message) { }

    /// <summary>The account service has answered.</summary>
    public abstract void SuccessToConnectionServer();

    public virtual void FailToConnectionServer(LoginFailCode code) { }

    /// <summary>A tourist logs in to a new account; <see cref="LoginFSMEvent.LoginBindResult"/> answers whether his data goes with him.</summary>
    public virtual void ShowBindConfirmTips() { }

    /// <summary>As <see cref="ShowBindConfirmTips"/>, for an account that has data.</summary>
    public virtual void ShowOldUserBindConfirmTips() { }

    /// <summary>What another player shows; -1 and nothing if it cannot be read.</summary>
    public virtual void OnGetOtherGameData(long uid, Dictionary<string, string>? data) { }

    /// <summary>The player is logged in.</summary>
    public abstract void LoginSuccess();

    /// <summary>Opens the window in which the player gives up his account.</summary>
    public void LogOut(ResourceCollection? resources) { }

    public void GetOtherPlayerData(long uid, string[] keys) { }

    /// <summary>Tells the account service more about the player.</summary>
    public void UploadUserExt(string userExt) { }

    /// <summary>Hands the machine an event of <see cref="LoginFSMEvent"/>.</summary>
    protected void FireEvent(int eventId, object? data = null) => m_Fsm?.FireEvent(this, eventId, data);
}
