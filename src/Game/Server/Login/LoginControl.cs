using System.Collections;
using CommonGameModule.Login;
using Ferrox.Login;

namespace Proj_pavik;

/// <summary>The player's login with the game's account service.</summary>
public sealed class LoginControl : LoginProcedureBase
{
    private const float PauseBeforeLogin = 0.33f;
    private const int LastOldVersion = 1900;
    private const int Home = 0;

    private Action? loginCallBack;
    private bool isRunning;

    /// <summary>The one of this game.</summary>
    public static LoginControl I => PerGame<LoginControl>.Instance;

    /// <summary>How the present attempt went, or the last one.</summary>
    public SwitchState SwitchSuccessState { get; set; }

    /// <summary>True until a login has ended.</summary>
    public bool NeedCheckSyncOutTime { get; private set; } = true;

    /// <summary>Nobody is logged in with the account service.</summary>
    public static bool IsOffLine() => accountType == AccountType.None;

    /// <summary>Nobody is logged in, or the service no longer accepts the login: nothing is uploaded until there is a new one.</summary>
    public static bool NeedsLogin => IsOffLine() || IsLoginInvalid;

    protected override Task? ServerStart => IpConfig.Starting;

    public void Init()
    {
        IsDefaultTouristLogin = true;
        var url = ServerControl.GetFullURL("/mini-data");
        Init(url, "");
        CustomTransmitterControl.I.InitTransmitter(url);
    }

    /// <summary>For the player's own wish: logs in, or changes the account of a player who is logged in.</summary>
    public void LoginOrSwitch()
    {
        // A second tap would bring him home twice.
        if (isRunning)
            return;
        // A login that the service no longer accepts has ended, whatever the account was.
        var isNew = IsOffLine() || IsIdle;
        Utils_Log.Log(isNew ? "Login" : "SwitchLogin");
        if (isNew)
            Login(TipNeedReLoad);
        else
            SwitchLogin(TipNeedReLoad);
    }

    /// <summary>The callback comes when the login is through, however it went.</summary>
    public void Login(Action? callback)
    {
        LoadingControl.SetLoadState(GameLoadEnum.ES_ConnectServer);
        UnbindOldSave();
        if (Begin(callback) && !CheckServerConnection())
            Finish(false);
    }

    /// <inheritdoc cref="Login"/>
    public void SwitchLogin(Action? callback)
    {
        if (!Begin(callback))
            return;
        Utils_Log.Log("check connect over");
        GoOnSoon(() =>
        {
            if (!CutoverLogin())
                Finish(false);
        });
    }

    public override void SuccessToConnectionServer()
    {
        Utils_Log.Log("SuccessToConnectionServer");
        GoOnSoon(Login);
    }

    public override void LoginSuccess()
    {
        Utils_Log.Log("LoginSuccess");
        Finish(true);
    }

    public override void LoginFail(LoginFailCode code, string message)
    {
        ServerControl.CloseWait();
        Utils_Log.Log($"{code}");
        Utils_Log.Log("LoginFail");
        base.LoginFail(code, message);
        Finish(false);
    }

    /// <summary>What a tourist has played for always goes with him.</summary>
    public override void ShowBindConfirmTips()
    {
        FireEvent(LoginFSMEvent.LoginBindResult, true);
        ServerControl.CloseWait();
    }

    /// <summary>The game begins anew with the record of whoever is logged in now.</summary>
    private void TipNeedReLoad()
    {
        if (SwitchSuccessState != SwitchState.Success)
        {
            ServerControl.CloseWait();
            EasyFunction.ShowMessage(LangText.GetText("Set_LoginFailed"));
            return;
        }

        HomeControl.I.ClearHome();
        PavikMainControl.ChangePlayer();
        LoadingControl.Instance.StartNormalLoading(Home);
    }

    // What was played before there were accounts goes to the first one.
    private static void UnbindOldSave()
    {
        if (GlobalData.LoginUserID.Length == 0
            && CloudSaveManager.CloudData_Save.Create(CloudSaveManager.Instance.GetAllDataInfo())?.GameVersion is > 0 and <= LastOldVersion)
            GlobalData.IsSynLocalData = 0;
    }

    private static void GoOnSoon(Action step)
    {
        UpdateManager.Instance.StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Wait.Seconds(PauseBeforeLogin);
            step();
        }
    }

    /// <returns>False while another attempt runs; whoever asks meanwhile hears of that one.</returns>
    private bool Begin(Action? callback)
    {
        loginCallBack += callback;
        if (isRunning)
            return false;
        isRunning = true;
        Utils_Log.Log("OnStartLogin");
        // Nothing is saved until the login has ended.
        GameBoot.SaveAll();
        SwitchSuccessState = SwitchState.Start;
        CloudSaveManager.Instance.OnSwitchAccount();
        MineGameMain.EnterGame = false;
        ServerControl.ShowWait();
        return true;
    }

    private void Finish(bool isSuccess)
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
