using CommonGameModule.Login;

namespace CommonGameModule.User;

/// <summary>The login of a game with a lobby. Its subclass also shows the player what happens to the session.</summary>
public abstract class UserLogicBase : LoginProcedureBase
{
    public override bool NeedSynData => false;

    /// <summary>Whether the player is logged in with the account service, or a login is running.</summary>
    internal bool IsLoginActive => !IsIdle;

    public override void SuccessToConnectionServer()
    {
        Login();
        CLog.Log("服务器验证成功");
    }

    public override void ShowBindConfirmTips() => CLog.Log("是否绑定用户");

    public override void LoginSuccess()
    {
        LoginLobbySuccess();
        UserControl.I.OnAccountLogin(useInfo);
        CLog.Log("登陆成功");
    }

    public abstract void LoginLobbySuccess();

    public abstract void BindConfirmTips();

    public abstract void LoginFail();

    public abstract void ErrorCode(int code);

    /// <summary>Called when a request was refused, because the last one of its kind was sent too recently.</summary>
    public abstract void OperateOften();

    /// <summary>Called when the server has refused a request.</summary>
    public abstract void MsgErrorTip(int code, string text);

    /// <inheritdoc cref="MsgErrorTip"/>
    /// <param name="protocol">The id of the answer to this request.</param>
    public virtual void MsgErrorTipProtocol(ushort protocol, int code, string text) { }

    public abstract void VersionLow(Action openStore);

    public abstract void UnableToConnect(int code, Action quit);

    /// <summary>Called when the server has ended the session.</summary>
    /// <param name="confirm">Starts the game again.</param>
    public abstract void KickOut(int reason, string text, Action confirm);

    /// <summary>Called when the connection is lost and there are no more attempts to reconnect.</summary>
    public abstract void ReConnectTip();

    /// <param name="milliseconds">How long the server took to answer.</param>
    public abstract void PingUpdate(int milliseconds);

    /// <param name="percent">How much of the login is done.</param>
    public abstract void LoginProgressUpdate(float percent);

    public virtual void Reconnect() => FerroxEntry.StartGame(AppSetting.MineGameName, "");
}
