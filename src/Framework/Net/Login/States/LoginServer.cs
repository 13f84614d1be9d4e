using Ferrox.Login;
using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The login step in which the account service logs the user in.</summary>
public sealed class LoginServer() : LoginRequestState("登录服务器超时", HttpProtocolType.Login)
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        MsgDispatcher.AddEventListener(GlobalEventType.ReceiveLogin, OnLoginAnswer);
        SubscribeEvent(LoginFSMEvent.LoginBindResult, OnBindingChosen);

        var user = Procedure.SdkUser!;
        var request = CreateLoginRequest(user);
        CLog.Log(LogTAG.Login, "Login:发送登陆请求：", new RedactedText(user.userId));
        ReportProgress(User_LoginProgress.E_LoginServer_Begin);
        Report.ReportLoginStartServer(user.userId);
        HttpManager.Instance.Send((int)HttpProtocolType.Login, request);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReceiveLogin, OnLoginAnswer);
        UnsubscribeEvent(LoginFSMEvent.LoginBindResult, OnBindingChosen);
        base.OnLeave(fsm, isShutdown);
    }

    protected override void Fail(string message)
    {
        ReportProgress(User_LoginProgress.E_LoginServer_Failed);
        Report.ReportLoginServer(0, Report.FailedResult, "", isNewDevice: false, isNewPlayer: false);
        FailLogin(LoginFailCode.LoginServer, message);
    }

    private RequestLogin CreateLoginRequest(LoginUserData user)
    {
        var device = Procedure.loginServerExt;
        var text = JsonFieldSerializer.Write(device);
        CLog.Log(LogTAG.Login, $"platform: {device.platform}");
        if (!string.IsNullOrEmpty(device.channel))
            CLog.Log(LogTAG.Login, $"channel: {device.channel}");
        if (!string.IsNullOrEmpty(device.country))
            CLog.Log(LogTAG.Login, $"country: {device.country}");
        CLog.Log(LogTAG.Login, "loginExtStr: ", new RedactedText(text));
        return new RequestLogin
        {
            userId = user.userId,
            channel = user.type,
            env = text,
            packVersion = LoginHelper.GetAppVersion(),
            deviceID = LoginHelper.GetDeviceID(),
            packId = LoginHelper.GetAppChannel(),
            os = LoginHelper.GetOSType().ToString(),
        };
    }

    private void OnLoginAnswer(object?[]? args)
    {
        if (args is not [ResponseLoginInfo.Data answer, ..])
        {
            CLog.Error("Login:ReceiveLogin参数错误");
            Fail("ReceiveLogin参数错误");
            return;
        }

        ReportProgress(User_LoginProgress.E_LoginServer_Success);
        // From now on the login has no time-out, because the next step may wait for a decision of the player.
        LoginTimeOut = int.MaxValue;
        Procedure.ApplyLogin(answer);
        Report.ReportLoginServer(answer.uid, Report.SuccessResult, "", answer.isNewDevice, answer.isNewPlayer);
        if (answer.isNewPlayer)
            Report.ReportLoginRegister();

        var isTourist = Procedure.SdkUser?.type == LoginUserData.Tourist;
        if (!Procedure.NeedSynData)
            ILoginProcedure.accountType = AccountType.OnlyLogin;
        else
            ILoginProcedure.accountType = isTourist ? AccountType.Tourist : AccountType.Account;
        var wasTourist = Procedure.LastUseInfo?.sdkUserData?.type == LoginUserData.Tourist;
        if (wasTourist && !isTourist && answer.isNewPlayer)
            Procedure.ShowBindConfirmTips();
        else if (wasTourist && !isTourist && Procedure.AllowOldPlayerBindTourist)
            Procedure.ShowOldUserBindConfirmTips();
        else
            ContinueLogin();
    }

    private void OnBindingChosen(IFsm<LoginProcedureBase> fsm, object? sender, object? data)
    {
        if (data is true)
            ChangeState<CutoverLoginSynData>();
        else
            ContinueLogin();
    }

    private void ContinueLogin()
    {
        if (ILoginProcedure.accountType != AccountType.OnlyLogin)
        {
            ChangeState<LoginSynData>();
            return;
        }

        GlobalData.LoginUserID = $"{Procedure.Uid}";
        Succeed();
    }
}
