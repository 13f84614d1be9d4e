using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The base class of login steps that wait for the account service. They fail if the request fails, or if no answer comes in time.</summary>
/// <param name="timeOutMessage">The failure that is reported after a time-out.</param>
/// <param name="requests">The requests whose failure ends this step.</param>
public abstract class LoginRequestState(string timeOutMessage, params HttpProtocolType[] requests) : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        LoginTimeOut = DefaultTimeoutSeconds;
        MsgDispatcher.AddEventListener(GlobalEventType.HttpWebRequestError, OnRequestFailed);
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, OnErrorCode);
    }

    protected internal override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapsed, float realElapsed)
    {
        timer += elapsed;
        if (timer >= LoginTimeOut)
            Fail(timeOutMessage);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpWebRequestError, OnRequestFailed);
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, OnErrorCode);
        base.OnLeave(fsm, isShutdown);
    }

    protected abstract void Fail(string message);

    private void OnRequestFailed(object?[]? args) => FailIfOwnRequest(args, $"{args?[0]}");

    private void OnErrorCode(object?[]? args) => FailIfOwnRequest(args, $"{args?[0]}: {args?[1]}");

    // Other code sends requests to the account service, too. If one of those requests fails, this step goes on.
    private void FailIfOwnRequest(object?[]? args, string message)
    {
        if (args is [_, _, int protocol, ..] && requests.Contains((HttpProtocolType)protocol))
            Fail(message);
    }
}
