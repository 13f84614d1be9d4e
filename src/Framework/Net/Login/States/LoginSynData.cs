using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>Brings the player's data on the device and with the account service in step.</summary>
public sealed class LoginSynData() : LoginRequestState(
    "同步数据超时", HttpProtocolType.Version, HttpProtocolType.GetPlayerData, HttpProtocolType.UpLoadPlayerData, HttpProtocolType.DataUploaded)
{
    private const int LongestExchange = 30;

    private string savedLoginUserId = "";
    private bool isInStep;

    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        LoginTimeOut = LongestExchange;
        isInStep = false;
        savedLoginUserId = GlobalData.LoginUserID;
        MsgDispatcher.AddEventListener(GlobalEventType.LoginSynDataOver, HearInStep);
        MsgDispatcher.AddEventListener(GlobalEventType.ReceiveDataUploaded, HearConfirmation);
        GameDataVersionMgr.Instance.UserLogin(Procedure.Uid, Procedure.IsNewDevice, Procedure.useInfo.IsNewPlayer);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.LoginSynDataOver, HearInStep);
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReceiveDataUploaded, HearConfirmation);
        // The next game must not take the account for the last user, whose data is elsewhere.
        if (isShutdown && !isInStep)
            GlobalData.LoginUserID = savedLoginUserId;
        base.OnLeave(fsm, isShutdown);
    }

    protected override void Fail(string message)
    {
        // The service asks again with the next login; the data is in step all the same.
        if (isInStep)
        {
            Succeed();
            return;
        }

        // In this order, for the data goes on as that of whoever was logged in before.
        HttpManager.Instance.SetLoginToken(Procedure.LastUseInfo?.Token);
        GlobalData.LoginUserID = savedLoginUserId;
        GamePath.Instance.ReshMineGameDataPath();
        GameDataVersionMgr.Instance.CloseSynData();
        FailLogin(LoginFailCode.SynData, message);
    }

    private void HearInStep(object?[]? args)
    {
        Report.ReportLoginSynDataFsmSuccess();
        if (!Procedure.useInfo.IsNewPlayer)
        {
            Succeed();
            return;
        }

        isInStep = true;
        // The next start logs in the one whose data is here now, whether the confirmation comes or not.
        Procedure.RememberUser();
        (timer, LoginTimeOut) = (0, UsualTimeOut);
        HttpManager.Instance.LoginTransmitter?.RequestDataUploaded();
    }

    private void HearConfirmation(object?[]? args) => Succeed();
}
