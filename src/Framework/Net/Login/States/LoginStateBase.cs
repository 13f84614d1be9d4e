namespace CommonGameModule.Login;

/// <summary>The base class for the steps of a login.</summary>
public abstract class LoginStateBase : FsmState<LoginProcedureBase>
{
    protected const int DefaultTimeoutSeconds = 10;

    /// <summary>Whether a login has just succeeded. If not, the state <c>LoginSuccess</c> was entered after a failed change of the account.</summary>
    protected static bool LoginSuccess;

    protected IFsm<LoginProcedureBase> m_ProcedureOwner = null!;

    /// <summary>The seconds after which the step fails, in the game's scaled time.</summary>
    protected int LoginTimeOut = DefaultTimeoutSeconds;

    /// <summary>The seconds since the login step began.</summary>
    protected float timer;

    protected LoginProcedureBase Procedure => m_ProcedureOwner.Owner;

    private string FullName => GetType().FullName!;

    protected internal override void OnInit(IFsm<LoginProcedureBase> fsm) => m_ProcedureOwner = fsm;

    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        Report.ReportLoginEnterFsm(FullName);
        timer = 0;
        CLog.LogProcedure($"Enter '{FullName}' procedure.");
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        Report.ReportLoginLeaveFsm(FullName);
        CLog.LogProcedure($"Leave '{FullName}' procedure.");
    }

    protected static void ReportProgress(User_LoginProgress progress) => MsgDispatcher.SendMessage(LoginEvent.LoginProgress, progress);

    protected void ChangeState<TState>() where TState : LoginStateBase => ChangeState<TState>(m_ProcedureOwner);

    /// <summary>Ends the login with success.</summary>
    protected void Succeed()
    {
        LoginSuccess = true;
        ChangeState<LoginSuccess>();
    }

    /// <summary>Ends the login with a failure. After a failed change of the account, the old account stays logged in; otherwise nobody is.</summary>
    protected void FailLogin(LoginFailCode code, string message)
    {
        ReportProgress(User_LoginProgress.E_LoginSDK_Failed);
        if (Procedure.SdkLoginType == SdkLoginType.Login)
        {
            CLog.Log(LogTAG.Login, $"Login:登陆流程失败：{code}");
            ChangeState<IdelState>();
            Procedure.LoginFail(code, message);
            return;
        }

        CLog.Log(LogTAG.Login, $"Login:切换登陆流程失败：{code}");
        LoginSuccess = false;
        ChangeState<LoginSuccess>();
        Procedure.LoginFail(LoginFailCode.SDKCutoverLogin, message);
    }
}
