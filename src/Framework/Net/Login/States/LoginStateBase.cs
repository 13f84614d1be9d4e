namespace CommonGameModule.Login;

/// <summary>One step of a login.</summary>
public abstract class LoginStateBase : FsmState<LoginProcedureBase>
{
    protected const int UsualTimeOut = 10;

    /// <summary>Whether the login was new and has ended well, for the state that ends it.</summary>
    protected static bool LoginSuccess;

    protected IFsm<LoginProcedureBase> m_ProcedureOwner = null!;

    /// <summary>In seconds of the game's time.</summary>
    protected int LoginTimeOut = UsualTimeOut;

    /// <summary>How long the step takes already.</summary>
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

    protected static void Tell(User_LoginProgress progress) => MsgDispatcher.SendMessage(LoginEvent.LoginProgress, progress);

    protected void ChangeState<TState>() where TState : LoginStateBase => ChangeState<TState>(m_ProcedureOwner);

    /// <summary>The player is logged in.</summary>
    protected void Succeed()
    {
        LoginSuccess = true;
        ChangeState<LoginSuccess>();
    }

    /// <summary>Ends the attempt: a login begins anew with its first step, a change of the account leaves the old one logged in.</summary>
    protected void FailLogin(LoginFailCode code, string message)
    {
        Tell(User_LoginProgress.E_LoginSDK_Failed);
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
