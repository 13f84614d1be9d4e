/*
 * Checks the path of a login from the platform's raw text to the login procedure, and the storing
 * of the last user. A recording procedure is installed in AppUserManager before each test, and
 * turns its callbacks into short texts for comparison. The tests feed in well-formed, odd and
 * damaged answers, and check as well that passwords and tokens stay out of the file or the log.
 */
using System.Text;
using Ferrox.Login;
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class PlatformLoginTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly RecordingLoginProcedure loginProcedure = new();

    public PlatformLoginTests() => AppUserManager.Instance.LoginProcedure = loginProcedure;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("{userId=me, userName= a=b,userId=you,nickName=,odd}", "me| a=b||")]
    [InlineData("userName=cut, off", "|cut||")]
    [InlineData("", null)]
    public void UserDataIsParsedFromThePlatformsText(string text, string? expected)
    {
        // The first of two equal keys wins, space before a key is dropped, and a value keeps its
        // leading space and any further equals sign. A comma ends a value, so "cut, off" becomes
        // "cut"; an empty text gives no user.
        var user = Util.ResolveUserInfo(text);
        Assert.Equal(expected, user is null ? null : $"{user.userId}|{user.userName}|{user.nickName}|{user.plat}");
    }

    [Fact]
    public void TheLastUserIsKeptWithoutHisPassword()
    {
        Assert.Null(Util.ReadLoginUserInfo());
        Util.SaveLoginUserInfo(new LoginUserData { userId = "星", type = "2", password = "secret" });
        var file = Path.Combine(game.DataFolder, "LocalFile", "UserData", "LoginUserInfo.txt");
        Assert.DoesNotContain("secret", Encoding.UTF8.GetString(XXTEAHelper.Decrypt(File.ReadAllBytes(file), "KaLuMorn")));
        // The restart comes before reading, so that the user has to come from the file and not
        // from memory.
        game.Restart();
        Assert.Equal(("星", "2", null), Util.ReadLoginUserInfo() is { } user ? (user.userId, user.type, user.password) : default);

        File.WriteAllText(file, "no such thing");
        Assert.Null(Util.ReadLoginUserInfo());
        Util.DeleteLoginInfo();
        // Deleting a second time must not throw, although the file is already gone.
        Util.DeleteLoginInfo();
        Assert.False(File.Exists(file));
    }

    [Theory]
    [InlineData("""{"code":1,"userInfo":"{userId=me,password=secret}"}""", 1, "{userId=me,password=secret}")]
    [InlineData("""{"code":"odd"}""", 0, "")]
    [InlineData("[]", 0, "")]
    public void TheLoginProcedureReceivesThePlatformsAnswer(string answer, int code, string user)
    {
        var heard = 0;
        AppUserManager.Instance.LoginComStatic_Override(1, (_, _) => heard++);
        AppUserManager.Instance.loginCallback(answer);
        AppUserManager.Instance.loginCallback(answer);
        // The procedure hears both answers, while the callback passed in above is used up by the
        // first. A code that is no number, or JSON that is no object, becomes code 0 with an empty
        // user.
        Assert.Equal([$"{code} {user}", $"{code} {user}"], loginProcedure.RecordedEvents);
        Assert.Equal(1, heard);
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("secret"));
    }

    [Theory]
    [InlineData(5, 0, "0", "phone")]
    [InlineData(2, 1, "2", "me")]
    [InlineData(2, 8, "11", "me")]
    [InlineData(2, 4, null, "me")]
    public void PlatformAccountTypesAreMappedToLoginTypes(int type, int subType, string? expected, string userId)
    {
        game.Platform.Answers["serverLoginGetUserInfoStatic"] = $$$"""
            {"userId":"me","token":"secret","accountInfo":[{"type":{{{type}}},"subType":{{{subType}}}}],"userInfo":{"deviceId":"phone"}}
            """;
        AppUserManager.Instance.serverLoginResultCallBack("""{"type":"1"}""");
        game.Platform.Answers["serverLoginGetUserInfoStatic"] = "damaged";
        // A damaged user answer still leads to a user object, but with blank fields: "1" followed
        // by three separators. With type 3, no user is passed at all.
        AppUserManager.Instance.serverLoginResultCallBack("""{"type":1}""");
        AppUserManager.Instance.serverLoginResultCallBack("""{"type":3}""");
        // Type 5 takes the device id as user id, and an unmapped pair such as 2 and 4 leaves the
        // login type null, which prints as nothing.
        Assert.Equal([$"1 {expected} {userId} phone", "1   ", "3"], loginProcedure.RecordedEvents);
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("secret") || line.Contains("phone"));
    }

    [Theory]
    [InlineData(1019, true)]
    [InlineData(1004, true)]
    [InlineData(1005, false)]
    public void ServerErrorCodesCanInvalidateTheLogin(int code, bool ends)
    {
        ILoginProcedure.accountType = AccountType.Account;
        MsgDispatcher.ClearEvent();
        VexaSDKManager.InitSDK();
        // Initialising twice must not register the error handler twice, or the expected events
        // below would appear doubled.
        VexaSDKManager.InitSDK();
        // A message with the code alone leaves the login as it is; the longer form that follows
        // can end it.
        MsgDispatcher.SendMessage(GlobalEventType.HttpServerErrorCode, code);
        Assert.True(AppUserManager.Instance.IsUseServer);
        MsgDispatcher.SendMessage(GlobalEventType.HttpServerErrorCode, code, "", 4);
        Assert.Equal(!ends, AppUserManager.Instance.IsUseServer);
        Assert.Equal(ends ? ["invalid", $"invalid {code}"] : [], loginProcedure.RecordedEvents);
    }

    private sealed class RecordingLoginProcedure : ILoginProcedure
    {
        public List<string> RecordedEvents { get; } = [];

        public override void Init(string url, string appVersion) { }

        public override void LoginInvalid() => RecordedEvents.Add("invalid");

        public override void LoginInvalid(int code) => RecordedEvents.Add($"invalid {code}");

        public override void loginCallback(int code, string userInfo) => RecordedEvents.Add($"{code} {userInfo}");

        public override void loginCallback3p0(int type, LoginUserData? user)
            => RecordedEvents.Add(user is null ? $"{type}" : $"{type} {user.type} {user.userId} {user.deviceId}");
    }
}
