using CommonGameModule.Login;

namespace Proj_pavik;

/// <summary>The player's login with the game's account service.</summary>
public sealed class LoginControl : LoginProcedureBase
{
    /// <summary>The one of this game.</summary>
    public static LoginControl I => PerGame<LoginControl>.Instance;

    /// <summary>How the present attempt went, or the last one.</summary>
    public SwitchState SwitchSuccessState { get; set; }

    /// <summary>True until a login has ended.</summary>
    public bool NeedCheckSyncOutTime { get; private set; } = true;

    /// <summary>Nobody is logged in with the account service.</summary>
    public static bool IsOffLine() => Ferrox.Login.ILoginProcedure.accountType == Ferrox.Login.AccountType.None;

    /// <summary>Logs in, or changes the account of a player who is logged in.</summary>
    public void LoginOrSwitch() { }

    /// <summary>The callback comes when the login is through, however it went.</summary>
    public void Login(Action? callback)
    {
        SwitchSuccessState = SwitchState.Fail;
        callback?.Invoke();
    }

    public void SwitchLogin(Action? callback) { }

    public override void SuccessToConnectionServer() { }

    public override void LoginSuccess() { }
}
