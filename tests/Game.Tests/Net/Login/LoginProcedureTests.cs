/*
 * Leads the login state machine through its steps by hand. The address given to Init has no
 * service behind it, so the tests send the events that answers would cause, and game.Platform
 * plays the device's side. AdvanceToRequest stops at a chosen request, PassSecondsWithoutAnswers
 * lets timeouts run out, and TestLogin notes successes and failures. Much of the result lies in
 * static state, such as GlobalData.LoginUserID, ILoginProcedure.accountType and
 * DataManagerPool.DisableGlobalSave, so the tests check that this is put back too.
 */
using CommonGameModule.Login;
using Ferrox.Login;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace Pavik.Game.Tests;

public sealed class LoginProcedureTests : IDisposable
{
    private const string StepLogPrefix = "Enter 'CommonGameModule.Login.";

    private readonly GameRun game = new();
    private readonly TestLogin loginProcedure = new();

    public LoginProcedureTests()
    {
        AppSetting.MineGameName = "Pavik_test";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindMineGamePath();
        DataManagerPool.Instance.OnInit();
        // The device id becomes the user id of a tourist, so it has to be there before the first
        // login.
        game.Platform.Answers["getDeviceId"] = "device";
        game.Platform.Answers["showLogin"] = true;
        loginProcedure.Init("http://127.0.0.1:1", "");
        game.RunFrames();
    }

    /// <summary>
    /// Reads the steps from the log: "Enter 'CommonGameModule.Login.LoginSDK'" gives the part
    /// between the quotes and then the word after its last dot, LoginSDK.
    /// </summary>
    private string[] EnteredSteps
        => [.. game.LogLines.Where(static line => line.Contains(StepLogPrefix)).Select(static line => line.Split('\'')[1].Split('.')[^1])];

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFirstLoginCreatesATouristWhoIsRemembered()
    {
        LogIn(uid: 7);
        Assert.Equal(["IdelState", "CheckServerConnection", "ServerConnectionOver", "LoginSDK", "LoginServer", "LoginSynData", "LoginSuccess"], EnteredSteps);
        Assert.Equal(
            (7, AccountType.Tourist, false, false),
            (loginProcedure.Uid, ILoginProcedure.accountType, loginProcedure.IsLogining, DataManagerPool.DisableGlobalSave));
        var known = Util.ReadLoginUserInfo()!;
        Assert.Equal((LoginUserData.Tourist, "device"), (known.type, known.userId));

        // The account service no longer accepts the login. The next login takes the user who was saved here, without asking the platform, which would now
        // name another device.
        game.Platform.Answers["getDeviceId"] = "another";
        VexaSDKManager.InitSDK();
        // A replaced token turns the use of the server off; the login that follows must turn it on
        // again.
        SendEvent(GlobalEventType.HttpServerErrorCode, HttpErrorCode.TOKEN_Replaced, "", 4);
        Assert.False(AppUserManager.Instance.IsUseServer);
        LogIn(uid: 7);
        Assert.Equal(("device", true), (loginProcedure.SdkUser?.userId, AppUserManager.Instance.IsUseServer));
    }

    /// <summary>
    /// Version and GetPlayerData belong to the same step, so they share the code and the timeout
    /// text and differ in the request number of the error event.
    /// </summary>
    [Theory]
    [InlineData(HttpProtocolType.ServerTime, LoginFailCode.ServerConnection, "检查服务器连接超时")]
    [InlineData(HttpProtocolType.Login, LoginFailCode.LoginServer, "登录服务器超时")]
    [InlineData(HttpProtocolType.Version, LoginFailCode.SynData, "同步数据超时")]
    [InlineData(HttpProtocolType.GetPlayerData, LoginFailCode.SynData, "同步数据超时")]
    public void AFailedRequestEndsTheLoginWithItsReason(HttpProtocolType request, LoginFailCode code, string timeOut)
    {
        (string, string)[] failures =
        [
            (GlobalEventType.HttpWebRequestError, "refused"),
            (GlobalEventType.HttpServerErrorCode, "5: refused"),
            ("", timeOut),
        ];
        // The three failures hit the same login object in turn, so a pass also shows that the one
        // before left it ready for a new try.
        foreach (var (eventName, reason) in failures)
        {
            AdvanceToRequest(request);
            // The failure of another request must not count.
            SendEvent(GlobalEventType.HttpWebRequestError, "refused", "", 99);
            // The empty name stands for silence: the data step gives up within 30 seconds, the
            // others within 10.
            if (eventName == GlobalEventType.HttpWebRequestError)
                SendEvent(eventName, "refused", "", (int)request);
            else if (eventName == GlobalEventType.HttpServerErrorCode)
                SendEvent(eventName, 5, "refused", (int)request);
            else
                PassSecondsWithoutAnswers(code == LoginFailCode.SynData ? 30 : 10);
            // A server error joins code and text, so 5 and "refused" become "5: refused".
            Assert.Equal((code, reason), loginProcedure.Failures[^1]);
            Assert.Equal(
                (AccountType.None, 0, "", false, false),
                (ILoginProcedure.accountType, loginProcedure.Uid, GlobalData.LoginUserID, loginProcedure.IsLogining, DataManagerPool.DisableGlobalSave));
            // Waits, because the game tries again only some time after the service could not be reached.
            Assert.Equal(code != LoginFailCode.ServerConnection, loginProcedure.CheckServerConnection());
            // Ends the attempt that the line above may have started. The frames after it let the
            // pause before a new try run out.
            SendEvent(GlobalEventType.HttpWebRequestError, "refused", "", (int)HttpProtocolType.ServerTime);
            game.RunFrames(610);
        }

        // The connection failures caused on purpose between the passes carry another code and are
        // not counted. In the ServerConnection case no attempt was running then, so none was
        // added. A failure reported twice would give more than three.
        Assert.Equal(
            3,
            loginProcedure.Failures.Count(failure => failure.Code == code && failure.Message is "refused" or "5: refused" || failure.Message == timeOut));
    }

    [Fact]
    public void ALostConfirmationDoesNotFailTheLogin()
    {
        // With isDataUploaded false the login does not end at LoginSynDataOver but goes on waiting
        // for a confirmation. After ten silent seconds it counts as a success.
        AdvanceToRequest(HttpProtocolType.Version, isDataUploaded: false);
        SendEvent(GlobalEventType.LoginSynDataOver);
        Assert.True(loginProcedure.IsLogining);
        PassSecondsWithoutAnswers(10);
        Assert.Equal((1, 0), (loginProcedure.SuccessCount, loginProcedure.Failures.Count));
    }

    [Fact]
    public void WithoutANetworkTheLoginFailsAtOnce()
    {
        loginProcedure.Dispose();
        loginProcedure.Init("https://service.test", "");
        // True means that the attempt was started, although its failure has already been recorded
        // when the call returns.
        Assert.True(loginProcedure.CheckServerConnection());
        Assert.Equal((LoginFailCode.ServerConnection, ""), loginProcedure.Failures[^1]);
    }

    /// <summary>
    /// The text names the stage that goes wrong: no reply from the platform, the service or the
    /// binding, or a binding reply whose param is an array instead of a string. An empty text lets
    /// the change succeed.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("platform")]
    [InlineData("service")]
    [InlineData("binding")]
    [InlineData("answer")]
    public void ATouristChangesToANewAccountOrStaysATourist(string failing)
    {
        LogIn(uid: 7);
        GlobalData.LoginUserID = "7";
        Assert.True(loginProcedure.CutoverLogin());
        // The game stands still while the platform's login is open, and the callback sets it going
        // again.
        Assert.Equal(0, Time.Scale);
        if (failing != "platform")
        {
            AppUserManager.Instance.loginCallback("""{"code":"1","userInfo":"{userId=me, type=2}"}""");
            Assert.Equal(1, Time.Scale);
            if (failing != "service")
            {
                // The new account comes with uid 8, but the binding answers with 7: the player
                // keeps the old uid and gets the new user and the token "bound".
                SendEvent(GlobalEventType.ReceiveLogin, new ResponseLoginInfo.Data { uid = 8, token = "new", isNewPlayer = true });
                if (failing != "binding")
                    SendEvent(GlobalEventType.ServerBindOver, $$$"""{"data":{"uid":7,"token":"bound","param":{{{(failing == "answer" ? "[]" : "\"p\"")}}}}}""");
                // The login waits on only if the answer to the binding is missing.
                Assert.Equal(failing == "binding", loginProcedure.IsLogining);
            }
        }

        // Waits longer for the platform, because its own login window may cover the game for a minute.
        PassSecondsWithoutAnswers(failing == "platform" ? 71 : 10);
        Assert.Equal((false, false, 7, "7"), (loginProcedure.IsLogining, DataManagerPool.DisableGlobalSave, loginProcedure.Uid, GlobalData.LoginUserID));
        // User, token and account type change together or not at all. After a failure at any stage
        // the tourist's values are back.
        Assert.Equal(failing.Length == 0 ? ("me", "bound", AccountType.Account) : ("device", "old", AccountType.Tourist),
            (loginProcedure.SdkUser?.userId, loginProcedure.useInfo.Token, ILoginProcedure.accountType));
        Assert.Equal(failing.Length == 0 ? 0 : 1, loginProcedure.Failures.Count);
        // The player is still the same, and can try again.
        Assert.True(loginProcedure.CutoverLogin());
    }

    [Theory]
    [InlineData("{userId=me, type=2}", "me")]
    [InlineData("{type=2}", "device")]
    public void ThePlatformMayAnswerAtOnceOrWithoutAUser(string answer, string expected)
    {
        LogIn(uid: 7);
        GlobalData.LoginUserID = "7";
        // Answers from inside the call, before CutoverLogin has returned. The clock must still run
        // afterwards, and a reply without a userId keeps the user "device". The code is a number
        // here and a string in the test above; both are accepted.
        game.Platform.OnCall = method =>
        {
            if (method == "loginComStatic")
                AppUserManager.Instance.loginCallback($$"""{"code":1,"userInfo":"{{answer}}"}""");
        };
        Assert.True(loginProcedure.CutoverLogin());
        Assert.Equal((1, expected), (Time.Scale, loginProcedure.SdkUser?.userId));
    }

    [Fact]
    public void ADeletedAccountLeavesNoLoginData()
    {
        LogIn(uid: 7);
        // 2 reports a finished deletion, which also wipes the saved user, so that the next start
        // cannot log in with it.
        SendEvent(GlobalEventType.ReceiveLoginOut, 2);
        Assert.Equal((0, -1, ""), (loginProcedure.Uid, loginProcedure.LastUid, GlobalData.LoginUserID));
        Assert.Null(Util.ReadLoginUserInfo());
    }

    /// <summary>
    /// The error events carry the number of their request last. The login compares it with the
    /// request it waits for, which is why 99 has no effect.
    /// </summary>
    private static void SendEvent(string eventName, params object?[] arguments) => MsgDispatcher.SendMessage(eventName, arguments);

    /// <summary>
    /// Completes a login, since the data counts as uploaded by default and LoginSynDataOver is then
    /// the last event needed.
    /// </summary>
    private void LogIn(long uid)
    {
        AdvanceToRequest(HttpProtocolType.Version, uid);
        SendEvent(GlobalEventType.LoginSynDataOver);
    }

    // Leads the login to the point where it sends this request.
    private void AdvanceToRequest(HttpProtocolType request, long uid = 7, bool isDataUploaded = true)
    {
        Assert.True(loginProcedure.CheckServerConnection());
        if (request == HttpProtocolType.ServerTime)
            return;
        // The server time ends the connection check, and TestLogin answers that with Login(), so
        // the login request follows without a further call.
        SendEvent(GlobalEventType.ReceiveServerTime, 5L);
        if (request != HttpProtocolType.Login)
            SendEvent(GlobalEventType.ReceiveLogin, new ResponseLoginInfo.Data { uid = uid, token = "old", isDataUploaded = isDataUploaded });
    }

    // Lets time pass without any answer.
    private void PassSecondsWithoutAnswers(int seconds)
    {
        // Removes the open requests first, so that their refused connections cannot be reported
        // before the timeout.
        WebRequestManager.Instance.RemoveAllWebRequests();
        // Passes one second of real time per step but scales the game time. While the game stands
        // still the first value is 0, so the timeout for the platform has to count the second.
        for (var i = 0; i < seconds; i++)
            FerroxEntry.GetModule<FsmManager>().Update(Time.Scale, 1);
    }

    /// <summary>
    /// Takes the player's part: goes on to the login once the server is reached and agrees to the
    /// binding at once. Outcomes are kept for the assertions.
    /// </summary>
    private sealed class TestLogin : LoginProcedureBase
    {
        public TestLogin() => IsDefaultTouristLogin = true;

        public List<(LoginFailCode Code, string Message)> Failures { get; } = [];

        public int SuccessCount { get; private set; }

        public override void SuccessToConnectionServer() => Login();

        public override void LoginSuccess() => SuccessCount++;

        public override void ShowBindConfirmTips() => FireEvent(LoginFSMEvent.LoginBindResult, true);

        public override void LoginFail(LoginFailCode code, string message)
        {
            Failures.Add((code, message));
            // The base still has to handle the failure; recording it replaces nothing.
            base.LoginFail(code, message);
        }
    }
}
