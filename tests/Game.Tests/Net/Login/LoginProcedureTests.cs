using CommonGameModule.Login;
using Ferrox.Login;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace Pavik.Game.Tests;

public sealed class LoginProcedureTests : IDisposable
{
    private const string Step = "Enter 'CommonGameModule.Login.";

    private readonly GameRun run = new();
    private readonly TestLogin login = new();

    public LoginProcedureTests()
    {
        AppSetting.MineGameName = "Pavik_test";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindMineGamePath();
        DataManagerPool.Instance.OnInit();
        run.Platform.Answers["getDeviceId"] = "device";
        run.Platform.Answers["showLogin"] = true;
        login.Init("http://127.0.0.1:1", "");
        run.Frame();
    }

    private string[] Steps => [.. run.Logged.Where(static line => line.Contains(Step)).Select(static line => line.Split('\'')[1].Split('.')[^1])];

    public void Dispose() => run.Dispose();

    [Fact]
    public void WhoeverLogsInForTheFirstTimeIsATouristAndStaysTheSame()
    {
        LogIn(uid: 7);
        Assert.Equal(["IdelState", "CheckServerConnection", "ServerConnectionOver", "LoginSDK", "LoginServer", "LoginSynData", "LoginSuccess"], Steps);
        Assert.Equal((7, AccountType.Tourist, false, false), (login.Uid, ILoginProcedure.accountType, login.IsLogining, DataManagerPool.DisableGlobalSave));
        var known = Util.ReadLoginUserInfo()!;
        Assert.Equal((LoginUserData.Tourist, "device"), (known.type, known.userId));

        // The account service no longer knows the login; the next one needs no platform.
        run.Platform.Answers["getDeviceId"] = "another";
        VexaSDKManager.InitSDK();
        Tell(GlobalEventType.HttpServerErrorCode, HttpErrorCode.TOKEN_Replaced, "", 4);
        Assert.False(AppUserManager.Instance.IsUseServer);
        LogIn(uid: 7);
        Assert.Equal(("device", true), (login.SdkUser?.userId, AppUserManager.Instance.IsUseServer));
    }

    [Theory]
    [InlineData(HttpProtocolType.ServerTime, LoginFailCode.ServerConnection, "检查服务器连接超时")]
    [InlineData(HttpProtocolType.Login, LoginFailCode.LoginServer, "登录服务器超时")]
    [InlineData(HttpProtocolType.Version, LoginFailCode.SynData, "同步数据超时")]
    [InlineData(HttpProtocolType.GetPlayerData, LoginFailCode.SynData, "同步数据超时")]
    public void ALoginEndsWithWhateverFails(HttpProtocolType request, LoginFailCode code, string timeOut)
    {
        foreach (var (eventName, reason) in ((string, string)[])[(GlobalEventType.HttpWebRequestError, "refused"), (GlobalEventType.HttpServerErrorCode, "5: refused"), ("", timeOut)])
        {
            GoTo(request);
            // Others ask as well.
            Tell(GlobalEventType.HttpWebRequestError, "refused", "", 99);
            if (eventName == GlobalEventType.HttpWebRequestError)
                Tell(eventName, "refused", "", (int)request);
            else if (eventName == GlobalEventType.HttpServerErrorCode)
                Tell(eventName, 5, "refused", (int)request);
            else
                Pass(code == LoginFailCode.SynData ? 30 : 10);
            Assert.Equal((code, reason), login.Failures[^1]);
            Assert.Equal((AccountType.None, 0, "", false, false), (ILoginProcedure.accountType, login.Uid, GlobalData.LoginUserID, login.IsLogining, DataManagerPool.DisableGlobalSave));
            // The service is left in peace for a while.
            Assert.Equal(code != LoginFailCode.ServerConnection, login.CheckServerConnection());
            Tell(GlobalEventType.HttpWebRequestError, "refused", "", (int)HttpProtocolType.ServerTime);
            run.Frame(610);
        }

        Assert.Equal(3, login.Failures.Count(failure => failure.Code == code && failure.Message is "refused" or "5: refused" || failure.Message == timeOut));
    }

    [Fact]
    public void AConfirmationThatIsLostCostsNoLogin()
    {
        GoTo(HttpProtocolType.Version, isDataUploaded: false);
        Tell(GlobalEventType.LoginSynDataOver);
        Assert.True(login.IsLogining);
        Pass(10);
        Assert.Equal((1, 0), (login.Successes, login.Failures.Count));
    }

    [Fact]
    public void WithoutANetworkNobodyWaits()
    {
        login.Dispose();
        login.Init("https://service.test", "");
        Assert.True(login.CheckServerConnection());
        Assert.Equal((LoginFailCode.ServerConnection, ""), login.Failures[^1]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("platform")]
    [InlineData("service")]
    [InlineData("binding")]
    [InlineData("answer")]
    public void ATouristWhoChangesToANewAccountKeepsEverythingOrStaysHimself(string failing)
    {
        LogIn(uid: 7);
        GlobalData.LoginUserID = "7";
        Assert.True(login.CutoverLogin());
        Assert.Equal(0, Time.Scale);
        if (failing != "platform")
        {
            AppUserManager.Instance.loginCallback("""{"code":"1","userInfo":"{userId=me, type=2}"}""");
            Assert.Equal(1, Time.Scale);
            if (failing != "service")
            {
                Tell(GlobalEventType.ReceiveLogin, new ResponseLoginInfo.Data { uid = 8, token = "new", isNewPlayer = true });
                if (failing != "binding")
                    Tell(GlobalEventType.ServerBindOver, $$$"""{"data":{"uid":7,"token":"bound","param":{{{(failing == "answer" ? "[]" : "\"p\"")}}}}}""");
                // Nobody waits for what has come.
                Assert.Equal(failing == "binding", login.IsLogining);
            }
        }

        // The platform may cover the game for a minute.
        Pass(failing == "platform" ? 71 : 10);
        Assert.Equal((false, false, 7, "7"), (login.IsLogining, DataManagerPool.DisableGlobalSave, login.Uid, GlobalData.LoginUserID));
        Assert.Equal(failing.Length == 0 ? ("me", "bound", AccountType.Account) : ("device", "old", AccountType.Tourist),
            (login.SdkUser?.userId, login.useInfo.Token, ILoginProcedure.accountType));
        Assert.Equal(failing.Length == 0 ? 0 : 1, login.Failures.Count);
        // Whoever has stayed himself can try again.
        Assert.True(login.CutoverLogin());
    }

    [Theory]
    [InlineData("{userId=me, type=2}", "me")]
    [InlineData("{type=2}", "device")]
    public void APlatformMayAnswerAtOnceOrWithNobody(string answer, string expected)
    {
        LogIn(uid: 7);
        GlobalData.LoginUserID = "7";
        run.Platform.Called = method =>
        {
            if (method == "loginComStatic")
                AppUserManager.Instance.loginCallback($$"""{"code":1,"userInfo":"{{answer}}"}""");
        };
        Assert.True(login.CutoverLogin());
        Assert.Equal((1, expected), (Time.Scale, login.SdkUser?.userId));
    }

    [Fact]
    public void AnAccountThatIsGivenUpLeavesNothing()
    {
        LogIn(uid: 7);
        Tell(GlobalEventType.ReceiveLoginOut, 2);
        Assert.Equal((0, -1, ""), (login.Uid, login.LastUid, GlobalData.LoginUserID));
        Assert.Null(Util.ReadLoginUserInfo());
    }

    private static void Tell(string eventName, params object?[] arguments) => MsgDispatcher.SendMessage(eventName, arguments);

    private void LogIn(long uid)
    {
        GoTo(HttpProtocolType.Version, uid);
        Tell(GlobalEventType.LoginSynDataOver);
    }

    // To where this is asked.
    private void GoTo(HttpProtocolType request, long uid = 7, bool isDataUploaded = true)
    {
        Assert.True(login.CheckServerConnection());
        if (request == HttpProtocolType.ServerTime)
            return;
        Tell(GlobalEventType.ReceiveServerTime, 5L);
        if (request != HttpProtocolType.Login)
            Tell(GlobalEventType.ReceiveLogin, new ResponseLoginInfo.Data { uid = uid, token = "old", isDataUploaded = isDataUploaded });
    }

    // Nobody answers meanwhile.
    private void Pass(int seconds)
    {
        WebRequestManager.Instance.RemoveAllWebRequests();
        for (var i = 0; i < seconds; i++)
            FerroxEntry.GetModule<FsmManager>().Update(Time.Scale, 1);
    }

    private sealed class TestLogin : LoginProcedureBase
    {
        public TestLogin() => IsDefaultTouristLogin = true;

        public List<(LoginFailCode Code, string Message)> Failures { get; } = [];

        public int Successes { get; private set; }

        public override void SuccessToConnectionServer() => Login();

        public override void LoginSuccess() => Successes++;

        public override void ShowBindConfirmTips() => FireEvent(LoginFSMEvent.LoginBindResult, true);

        public override void LoginFail(LoginFailCode code, string message)
        {
            Failures.Add((code, message));
            base.LoginFail(code, message);
        }
    }
}
