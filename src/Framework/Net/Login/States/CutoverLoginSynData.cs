using System.Text.Json;
using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The login step in which a tourist's data goes to the account that the tourist has logged in to.</summary>
public sealed class CutoverLoginSynData() : LoginRequestState("绑定数据超时", HttpProtocolType.CutoverLogin)
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        MsgDispatcher.AddEventListener(GlobalEventType.ServerBindOver, OnAccountBound);
        HttpManager.Instance.RequestCutoverLoginData(Procedure.SdkUser?.userId, Procedure.LastUseInfo?.sdkUserData?.userId, Procedure.LastUid);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.ServerBindOver, OnAccountBound);
        base.OnLeave(fsm, isShutdown);
    }

    protected override void Fail(string message) => FailLogin(LoginFailCode.ServerCutoverLogin, message);

    private void OnAccountBound(object?[]? args)
    {
        try
        {
            ApplyBinding(args);
        }
        catch (JsonException)
        {
            Fail("The server's answer is damaged.");
        }
    }

    private void ApplyBinding(object?[]? args)
    {
        if (args is not [string text, ..] || JsonFieldSerializer.Read<ResponseCutoverLoginData>(text)?.data is not { } bound)
        {
            CLog.Error("Login:ReceiveLogin参数错误");
            return;
        }

        Report.ReportLoginBind();
        Procedure.ApplyBinding(bound);
        Succeed();
    }
}
