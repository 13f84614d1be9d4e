using System.Collections;
using CommonGameModule.Login;
using Ferrox.Login;

namespace Proj_pavik;

/// <summary>The player's login with the game's account service.</summary>
public sealed class LoginControl : LoginProcedureBase
{
    private const float LoginDelaySeconds = 0.33f;
    private const int LastVersionWithoutAccounts = 1900;
    private const int HomeLoadType = 0;

    private Action? loginCallBack;
    private bool isRunning;

    /// <summary>The instance of the running game.</summary>
    public static LoginControl I => PerGame<LoginControl>.Instance;

    /// <summary>The state of the present or last attempt to log in.</summary>
    public SwitchState SwitchSuccessState { get; set; }

    /// <summary>Whether the first login since the start of the game hasn't ended yet.</summary>
    public bool NeedCheckSyncOutTime { get; private set; } = true;

    /// <summary>Returns whether nobody is logged in with the account service.</summary>
    public static bool IsOffLine() => accountType == AccountType.None;

    /// <summary>Whether nobody is logged in, or the service no longer accepts the login. Nothing is uploaded until there is a new login.</summary>
    public static bool NeedsLogin => IsOffLine() || IsLoginInvalid;

    protected override Task? ServerStartTask => IpConfig.ServerStartTask;

    public void Init()
    {
        IsDefaultTouristLogin = true;
        var url = ServerControl.GetFullURL("/mini-data");
        Init(url, "");
        CustomTransmitterControl.I.InitTransmitter(url);
    }

    /// <summary>Called when the player wants to log in, or to change the account.</summary>
    public void LoginOrSwitch()
    {
        // While a login runs, a second press would add another callback, and home would be loaded twice.
        if (isRunning)
            return;
        // IsOffLine isn't enough: if the service no longer accepts the login, the account type stays set, and only IsIdle tells that nobody is logged in.
        var isNew = IsOffLine() || IsIdle;
        Utils_Log.Log(isNew ? "Login" : "SwitchLogin");
        if (isNew)
            Login(TipNeedReLoad);
        else
            SwitchLogin(TipNeedReLoad);
    }

    /// <summary>Calls back when the login has ended, whether it has succeeded or not.</summary>
    public void Login(Action? callback)
    {
        LoadingControl.SetLoadState(GameLoadEnum.ES_ConnectServer);
        UnbindOldSave();
        if (TryBeginLogin(callback) && !CheckServerConnection())
            FinishLogin(false);
    }

    /// <inheritdoc cref="Login"/>
    public void SwitchLogin(Action? callback)
    {
        if (!TryBeginLogin(callback))
            return;
        Utils_Log.Log("check connect over");
        RunAfterDelay(() =>
        {
            if (!CutoverLogin())
                FinishLogin(false);
        });
    }

    public override void SuccessToConnectionServer()
    {
        Utils_Log.Log("SuccessToConnectionServer");
        RunAfterDelay(Login);
    }

    public override void LoginSuccess()
    {
        Utils_Log.Log("LoginSuccess");
        FinishLogin(true);
    }

    public override void LoginFail(LoginFailCode code, string message)
    {
        ServerControl.CloseWait();
        Utils_Log.Log($"{code}");
        Utils_Log.Log("LoginFail");
        base.LoginFail(code, message);
        FinishLogin(false);
    }

    /// <summary>Confirms that a tourist's progress moves to the new account. The player isn't asked, because the progress always moves.</summary>
    public override void ShowBindConfirmTips()
    {
        FireEvent(LoginFSMEvent.LoginBindResult, true);
        ServerControl.CloseWait();
    }

    /// <summary>Starts the game again with the record of the player who is logged in now.</summary>
    private void TipNeedReLoad()
    {
        if (SwitchSuccessState != SwitchState.Success)
        {
            ServerControl.CloseWait();
            EasyFunction.ShowMessage(LangText.GetText("Set_LoginFailed"));
            return;
        }

        HomeControl.I.ClearHome();
        PavikMainControl.ReinitialiseControls();
        LoadingControl.Instance.StartNormalLoading(HomeLoadType);
    }

    // Old versions of the game had no accounts. Their saved data go to the first account that logs in.
    private static void UnbindOldSave()
    {
        if (GlobalData.LoginUserID.Length == 0
            && CloudSaveManager.CloudData_Save.Create(CloudSaveManager.Instance.GetAllDataInfo())?.GameVersion is > 0 and <= LastVersionWithoutAccounts)
            GlobalData.IsSynLocalData = 0;
    }

    private static void RunAfterDelay(Action step)
    {
        UpdateManager.Instance.StartRoutine(WaitAndRun());

        IEnumerator WaitAndRun()
        {
            yield return Wait.Seconds(LoginDelaySeconds);
            step();
        }
    }

    /// <returns>False if another login is already running. The callback is then called when that login has ended.</returns>
    private bool TryBeginLogin(Action? callback)
    {
        loginCallBack += callback;
        if (isRunning)
            return false;
        isRunning = true;
        Utils_Log.Log("OnStartLogin");
        // Saves now, because nothing is saved until the login has ended.
        GameBoot.SaveAll();
        SwitchSuccessState = SwitchState.Start;
        CloudSaveManager.Instance.OnSwitchAccount();
        MineGameMain.EnterGame = false;
        ServerControl.ShowWait();
        return true;
    }

    private void FinishLogin(bool isSuccess)
    {
        isRunning = false;
        NeedCheckSyncOutTime = false;
        SwitchSuccessState = isSuccess ? SwitchState.Success : SwitchState.Fail;
        Utils_Log.Log("OnFinishLogin");
        MineGameMain.EnterGame = true;
        var callback = loginCallBack;
        loginCallBack = null;
        callback?.Invoke();
    }
}
