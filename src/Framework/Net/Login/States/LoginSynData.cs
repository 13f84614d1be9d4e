using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The login step that synchronises the player's data between the device and the account service.</summary>
public sealed class LoginSynData() : LoginRequestState(
    "同步数据超时", HttpProtocolType.Version, HttpProtocolType.GetPlayerData, HttpProtocolType.UpLoadPlayerData, HttpProtocolType.DataUploaded)
{
    private const int MaxSyncSeconds = 30;

    private string savedLoginUserId = "";
    private bool isSynchronised;

    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        LoginTimeOut = MaxSyncSeconds;
        isSynchronised = false;
        savedLoginUserId = GlobalData.LoginUserID;
        MsgDispatcher.AddEventListener(GlobalEventType.LoginSynDataOver, OnSynchronised);
        MsgDispatcher.AddEventListener(GlobalEventType.ReceiveDataUploaded, OnUploadConfirmed);
        GameDataVersionMgr.Instance.UserLogin(Procedure.Uid, Procedure.IsNewDevice, Procedure.useInfo.IsNewPlayer);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.LoginSynDataOver, OnSynchronised);
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReceiveDataUploaded, OnUploadConfirmed);
        // Restores the id of the last user. Otherwise the next game would take the new account for the last user, although its data is not synchronised yet.
        if (isShutdown && !isSynchronised)
            GlobalData.LoginUserID = savedLoginUserId;
        base.OnLeave(fsm, isShutdown);
    }

    protected override void Fail(string message)
    {
        // The data is already synchronised. Only the confirmation has failed, and the next login repeats it.
        if (isSynchronised)
        {
            Succeed();
            return;
        }

        // The previous user is restored before CloseSynData, because CloseSynData may reload the data, which must then be this user's.
        HttpManager.Instance.SetLoginToken(Procedure.LastUseInfo?.Token);
        GlobalData.LoginUserID = savedLoginUserId;
        GamePath.Instance.ReshMineGameDataPath();
        GameDataVersionMgr.Instance.CloseSynData();
        FailLogin(LoginFailCode.SynData, message);
    }

    private void OnSynchronised(object?[]? args)
    {
        Report.ReportLoginSynDataFsmSuccess();
        if (!Procedure.useInfo.IsNewPlayer)
        {
            Succeed();
            return;
        }

        isSynchronised = true;
        // The user is saved before the confirmation comes, because the next start must log in the user whose data is on this device now.
        Procedure.SaveLoginUser();
        timer = 0;
        LoginTimeOut = DefaultTimeoutSeconds;
        HttpManager.Instance.LoginTransmitter?.RequestDataUploaded();
    }

    private void OnUploadConfirmed(object?[]? args) => Succeed();
}
