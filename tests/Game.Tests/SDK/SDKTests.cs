using Ferrox.Login;

namespace Pavik.Game.Tests;

public sealed class SDKTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void CallsGoToThePlatformUnlessAnotherSDKStandsInOrNone()
    {
        run.Platform.Answers["getVersionName"] = "1.2.3";
        run.Platform.Answers["getDaysByFirstLaunch"] = 5;
        Assert.Equal(("1.2.3", 5), Ask());
        SDKToolManager.Instance.ShowUnionGameStatic(2, "other");
        Assert.Equal("showUnionGameStatic(2, other)", run.Platform.Calls[^1]);

        VexaSDKManager.Instance.OtherPlatformSdk = new MiniGame();
        Assert.Equal(("1.2.3", 5), Ask());
        AppSetting.EPlatformType = EReleasePlatform.RPWebGL_DY;
        Assert.Equal(("mini", 0), Ask());

        run.Platform.Calls.Clear();
        AppSetting.IsIgnoreSDK = true;
        Assert.Equal((null, 0), Ask());
        SDKToolManager.Instance.ShowToast("hello");
        Assert.Empty(run.Platform.Calls);

        static (string?, int) Ask() => (AppInfoManager.Instance.GetVersionName(), SDKToolManager.Instance.GetDaysByFirstLaunch());
    }

    [Fact]
    public void TheLogNamesNoDevice()
    {
        run.Platform.Answers["getDeviceId"] = "0123456789abcdef";
        Assert.Equal("0123456789abcdef", AppInfoManager.Instance.GetDeviceId());
        ReportManager.Instance.ReportLoginUserIDChange("", "0123456789abcdef");
        Assert.Contains(run.Logged, line => line.Contains("getDeviceId"));
        Assert.DoesNotContain(run.Logged, line => line.Contains("0123456789abcdef"));
    }

    [Fact]
    public void ASwitchIsAskedOnceUntilItIsToBeRefreshed()
    {
        run.Platform.Answers["isShowVideoStatic"] = true;
        Assert.True(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo));
        run.Platform.Answers["isShowVideoStatic"] = false;
        Assert.True(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo));
        Assert.False(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo, refresh: true));
    }

    [Fact]
    public void ReportsTellWhatHasAValue()
    {
        AppSetting.GameCode = "pavik";
        ReportManager.Instance.Reportclient_error(1005, "a \"full\" disk");
        ReportManager.Instance.ReportLoginUserIDChange("", "7");
        ReportManager.Instance.ReportLoginUserIDChange("7", "7");
        Assert.Equal(
        [
            """onNewEvent(engine_error, {"engine_errorid":1005,"engine_errormsg":"a \"full\" disk","game_name":"pavik"})""",
            """onNewEvent(login_userid_change, {"login_uid":"7","login_lastuid":"空","game_name":"pavik"})""",
        ], run.Platform.Calls);
    }

    [Theory]
    [InlineData(AccountType.OnlyLogin, false, false)]
    [InlineData(AccountType.None, false, false)]
    [InlineData(AccountType.Tourist, false, true)]
    [InlineData(AccountType.Account, true, false)]
    public void OnlyAValidLoginUsesTheServer(AccountType account, bool isInvalid, bool expected)
    {
        (ILoginProcedure.accountType, ILoginProcedure.IsLoginInvalid) = (account, isInvalid);
        Assert.Equal(expected, AppUserManager.Instance.IsUseServer);
    }

    [Theory]
    [InlineData(true, false, true, false)]
    [InlineData(false, false, false, false)]
    [InlineData(false, true, true, true)]
    public void ABuildForPlayersWarnsWhenItWritesItsLog(bool isForDevelopers, bool supportsLog, bool writes, bool warns)
    {
        run.Platform.Answers["isDebugVersion"] = isForDevelopers;
        run.Platform.Answers["isSupportLogStatic"] = supportsLog;
        FerroxEntry.CommonSettings();
        Assert.Equal(writes, CLog.IsShowLog);
        Assert.Equal(warns, run.Platform.Calls.Contains("showToast(警告：正式包开启了日志)"));
        Assert.Equal(warns, run.Platform.Calls.Exists(call => call.Contains("gmtool_showlog")));
    }

    [Fact]
    public void ADesktopKnowsItsDeviceItsDaysAndItsNetwork()
    {
        NativeBridge.Current = new DesktopBridge();
        var device = Runtime.Current.Device;
        Assert.Equal(device.Id, AppInfoManager.Instance.GetDeviceId());
        Assert.Equal(0, SDKToolManager.Instance.GetDaysByFirstLaunch());
        device.UtcNow = device.UtcNow.AddDays(3);
        Assert.Equal(3, SDKToolManager.Instance.GetDaysByFirstLaunch());
        device.Reachability = Reachability.None;
        Assert.Equal(0, SDKToolManager.Instance.GetNetworkingStateStatic());
        device.Reachability = Reachability.LocalNetwork;
        Assert.Equal(1, SDKToolManager.Instance.GetNetworkingStateStatic());
    }

    [Fact]
    public void WhoeverLeavesADesktopForOtherGamesComesBackToThisOne()
    {
        NativeBridge.Current = new DesktopBridge();
        GameStart.Begin();
        run.FrameUntil(static () => GameBoot.EnterGame);
        FerroxEntry.BackToGameGameMenu();
        run.FrameUntil(static () => !GameBoot.EnterGame);
        run.FrameUntil(static () => GameBoot.EnterGame);
    }

    [Fact]
    public void ToastsOutliveScenesAndPausesAndDoNotPileUp()
    {
        NativeBridge.Current = new DesktopBridge();
        foreach (var words in (string[])["saved", "no network", "saved"])
            SDKToolManager.Instance.ShowToast(words);
        Time.Scale = 0;
        Runtime.Current.Scenes.Open("next");
        run.Frame();
        Assert.Equal(["no network", "saved"], Shown());
        run.Frame(200);
        Assert.Empty(Shown());

        static IEnumerable<string> Shown() => Runtime.Current.Scenes.FindComponents<Text>().Select(text => text.Content);
    }

    private sealed class MiniGame : ISDK
    {
        public override string GetVersionName() => "mini";
    }
}
