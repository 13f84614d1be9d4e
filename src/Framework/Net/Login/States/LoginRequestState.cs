using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>A step that waits for the account service. A request that fails ends it at once, silence after a time.</summary>
/// <param name="timeOutMessage">What the statistics hear of silence.</param>
/// <param name="requests">What is asked meanwhile.</param>
public abstract class LoginRequestState(string timeOutMessage, params HttpProtocolType[] requests) : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        LoginTimeOut = UsualTimeOut;
        MsgDispatcher.AddEventListener(GlobalEventType.HttpWebRequestError, HearNoAnswer);
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, HearErrorCode);
    }

    protected internal override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapsed, float realElapsed)
    {
        timer += elapsed;
        if (timer >= LoginTimeOut)
            Fail(timeOutMessage);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpWebRequestError, HearNoAnswer);
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, HearErrorCode);
        base.OnLeave(fsm, isShutdown);
    }

    protected abstract void Fail(string message);

    private void HearNoAnswer(object?[]? args) => FailIfAsked(args, $"{args?[0]}");

    private void HearErrorCode(object?[]? args) => FailIfAsked(args, $"{args?[0]}: {args?[1]}");

    // Others ask the account service as well.
    private void FailIfAsked(object?[]? args, string message)
    {
        if (args is [_, _, int protocol, ..] && requests.Contains((HttpProtocolType)protocol))
            Fail(message);
    }
}
