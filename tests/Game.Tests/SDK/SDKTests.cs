/*
 * Checks the managers through which the game talks to its platform, for apps, users,
 * advertisements and tools. The GameRun stands in for the platform: Answers holds replies by
 * method name, Calls records what was asked, and LogLines and Errors collect what was written. A
 * test sets answers or static switches such as AppSetting.IsIgnoreSDK, then calls a manager, sends
 * input or delivers a platform message, and compares the result. Tests of the desktop replace
 * NativeBridge.Current by a DesktopBridge first, because the managers pass their calls to whatever
 * bridge is set there.
 */
using Ferrox.Login;

namespace Pavik.Game.Tests;

public sealed class SDKTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void CallsGoToThePlatformUnlessTheSDKIsReplacedOrIgnored()
    {
        game.Platform.Answers["getVersionName"] = "1.2.3";
        game.Platform.Answers["getDaysByFirstLaunch"] = 5;
        Assert.Equal(("1.2.3", 5), ReadVersionAndDays());
        SDKToolManager.Instance.ShowUnionGameStatic(2, "other");
        Assert.Equal("showUnionGameStatic(2, other)", game.Platform.Calls[^1]);

        VexaSDKManager.Instance.OtherPlatformSdk = new MiniGameSdk();
        // Setting another SDK has no effect alone. It takes over only when the platform type is
        // changed too.
        Assert.Equal(("1.2.3", 5), ReadVersionAndDays());
        AppSetting.EPlatformType = EReleasePlatform.RPWebGL_DY;
        // MiniGameSdk overrides only the version name, so the days come from the default of its
        // base class, 0, and no longer from the platform's 5.
        Assert.Equal(("mini", 0), ReadVersionAndDays());

        game.Platform.Calls.Clear();
        AppSetting.IsIgnoreSDK = true;
        // When the SDK is ignored, questions get default values and commands such as ShowToast end
        // before they reach the platform.
        Assert.Equal((null, 0), ReadVersionAndDays());
        SDKToolManager.Instance.ShowToast("hello");
        Assert.Empty(game.Platform.Calls);

        static (string?, int) ReadVersionAndDays() => (AppInfoManager.Instance.GetVersionName(), SDKToolManager.Instance.GetDaysByFirstLaunch());
    }

    [Fact]
    public void TheLogContainsNoDeviceId()
    {
        game.Platform.Answers["getDeviceId"] = "0123456789abcdef";
        Assert.Equal("0123456789abcdef", AppInfoManager.Instance.GetDeviceId());
        // The id could reach the log as an answer, in a report or as a login argument, so the test
        // takes all three ways.
        ReportManager.Instance.ReportLoginUserIDChange("", "0123456789abcdef");
        AppUserManager.Instance.ServerNoUiLoginAppStatic("qq", "0123456789abcdef", "0123456789abcdef");
        // Proves that the call was logged at all. Without this, an empty log would satisfy the
        // next assertion.
        Assert.Contains(game.LogLines, line => line.Contains("getDeviceId"));
        Assert.DoesNotContain(game.LogLines, line => line.Contains("0123456789abcdef"));
    }

    [Fact]
    public void EachPlatformCallIsLogged()
    {
        game.Platform.Answers["linkToWeiboProfileInfo"] = true;
        VexaSDKManager.InitSDK();
        game.RunFrames();
        // Drops the lines written during initialisation, so only the calls below are compared.
        game.LogLines.Clear();
        AppInfoManager.Instance.LinkToWeiboProfileInfo("page");
        AppInfoManager.Instance.IsWifi();
        AppInfoManager.Instance.SetAppChannelId(3);
        // No line is expected for this call, so the list goes straight from the channel id to the
        // login.
        SDKToolManager.Instance.StopEffect(1);
        // The open id appears only by its length, "2 characters", and the last argument is missing
        // from the line altogether.
        AppUserManager.Instance.ServerNoUiLoginAppStatic("qq", "12", "secret");
        // From here on the lines name the proxy layer (代理层) instead of Android (安卓), because the
        // calls no longer reach the platform.
        AppSetting.IsIgnoreSDK = true;
        AppInfoManager.Instance.GetIDFA();
        AdsManager.Instance.IsCustomVideoReadyStatic(2);
        Assert.Equal(
        [
            "调用安卓linkToWeiboProfileInfo:: eurl[page] 返回值为：[True]",
            "调用安卓isWifi::  返回值为：[False]",
            "调用安卓setAppChannelId: channelId[3]",
            "调用安卓serverNoUiLoginAppStatic: atype[qq]openId[2 characters]",
            "调用代理层getIDFA: 结果为:[0 characters]",
            "调用代理层isCustomVideoReadyStatic:flag[2] 结果为:[False]",
        ], game.LogLines.Select(static line => line[line.IndexOf("调用", StringComparison.Ordinal)..]));
    }

    [Fact]
    public void AReportingFailureDoesNotReachTheGame()
    {
        // Makes every platform call throw. OnEvent must still return normally, and the exception
        // must appear as exactly one logged error.
        game.Platform.OnCall = static _ => throw new InvalidOperationException("no line");
        ReportManager.Instance.OnEvent("open", "shop");
        Assert.Contains("no line", Assert.Single(game.Errors));
    }

    [Fact]
    public void AFunctionSwitchIsCachedUntilRefreshed()
    {
        game.Platform.Answers["isShowVideoStatic"] = true;
        Assert.True(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo));
        game.Platform.Answers["isShowVideoStatic"] = false;
        // The platform now says false, but the first answer is kept. Only a call with refresh asks
        // again.
        Assert.True(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo));
        Assert.False(SDKExtension.IsOpen(SDKOpenFunction.AdsVideo, refresh: true));
    }

    [Fact]
    public void AButtonIsVisibleOnlyWhileItsFunctionIsEnabled()
    {
        var manager = VexaSDKManager.Instance;
        game.Platform.Answers["isShowFeedback"] = true;
        VexaSDKManager.InitSDK();
        game.RunFrames(2);
        // The two buttons get their state in different ways: feedback from a platform answer,
        // consent from a message that arrives later.
        var (feedback, consent) = (CreateButton(), CreateButton());
        SDKExtension.BindFunctionBtn(SDKOpenFunction.ShowFeedback, feedback);
        SDKExtension.BindFunctionBtn(SDKOpenFunction.GDPRUser, consent);
        Assert.Equal((true, false), (feedback.SceneObject.ActiveInHierarchy, consent.SceneObject.ActiveInHierarchy));
        // The result is accepted in capitals, and a button that is already bound changes as soon
        // as the message arrives.
        manager.isRequestLocationInEeaOrUnknownCallback("""{"result":"TRUE"}""");
        Assert.True(consent.SceneObject.ActiveInHierarchy);
        // An unreadable message counts as no, so it hides a button that was visible before.
        manager.isRequestLocationInEeaOrUnknownCallback("damaged");
        Assert.False(consent.SceneObject.ActiveInHierarchy);
        // Binding also gives the button its action, so a click reaches the platform without
        // further setup.
        feedback.Clicked.Invoke();
        Assert.Equal("showFeedback()", game.Platform.Calls[^1]);

        static Button CreateButton() => new SceneObject("button", hasRect: true).AddComponent<Button>();
    }

    /// <summary>
    /// A readable name is passed on, a name that leads out of the folder starts nothing, which
    /// leaves null, and an unreadable message starts with an empty name.
    /// </summary>
    [Theory]
    [InlineData("""{"gameName":"Pavik_2"}""", "Pavik_2")]
    [InlineData("""{"gameName":"../elsewhere"}""", null)]
    [InlineData("damaged", "")]
    public void ThePlatformStartsGamesByTheirNames(string message, string? expected)
    {
        string? started = null;
        VexaSDKManager.Instance.AdddStartGameAction(name => started = name);
        // Calls the method by its name on the manager's scene object, which is how messages from
        // the platform arrive.
        VexaSDKManager.Instance.SceneObject.CallOnComponents("showEngineGame", message);
        Assert.Equal(expected, started);
    }

    /// <summary>
    /// The kind comes from a known word within the name and the number from the digits after it:
    /// "oppo12" gives 1 and 12. In "vivo_oppo" the word oppo decides, and a name without digits has
    /// the number 0.
    /// </summary>
    [Theory]
    [InlineData("oppo12", 1, 12)]
    [InlineData("huawei", 4, 0)]
    [InlineData("vivo_oppo", 1, 0)]
    [InlineData("elsewhere", 0, 0)]
    public void AnAppChannelNameYieldsItsKindAndNumber(string name, int kind, int number)
    {
        game.Platform.Answers["getAppChannel"] = name;
        Assert.Equal((kind, number), AppInfoManager.Instance.GetAppChannel_Override());
    }

    /// <summary>
    /// The online parameter comes first: "0" closes the console and "1" opens it, whatever the
    /// platform says about logging. Only an empty parameter leaves the decision to
    /// isSupportLogStatic.
    /// </summary>
    [Theory]
    [InlineData("", true, true)]
    [InlineData("", false, false)]
    [InlineData("0", true, false)]
    [InlineData("1", false, true)]
    public void ReleaseBuildsOpenTheConsoleOnlyForDevelopers(string parameter, bool supportsLog, bool expected)
    {
        game.Platform.Answers["isDebugVersion"] = false;
        game.Platform.Answers["getOnlineConfigParams"] = parameter;
        game.Platform.Answers["isSupportLogStatic"] = supportsLog;
        Assert.Equal(expected, SDKToolManager.Instance.IsCanShowGM());
    }

    [Fact]
    public void FiveQuickTapsAtTheScreenEdgesRequestTheConsole()
    {
        var opened = 0;
        game.Platform.Answers["isDebugVersion"] = false;
        VexaSDKManager.InitSDK();
        MsgDispatcher.AddEventListener(GlobalEventType.AppChangeTestMode, _ => opened++);
        // The seconds between the taps also count while the game is paused.
        Time.Scale = 0;
        // Five taps in the middle of the screen don't count, since only the edges do.
        Tap(5, y: 960);
        Tap(4, y: 20);
        // The second of waiting ends the series, so four taps before it and four after it don't
        // add up to five.
        game.RunFrames(60);
        Tap(4, y: 20);
        Assert.Equal(0, opened);
        // The fifth tap is at the opposite edge, which shows that both edges count towards one
        // series.
        Tap(1, y: 1900);
        Assert.Equal(1, opened);

        void Tap(int count, float y)
        {
            for (var i = 0; i < count; i++)
            {
                // Press and release come in separate frames, so a tap takes two frames and five
                // taps stay well below a second.
                game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(500, y)));
                game.RunFrames(1, new InputEvent(InputKind.PointerUp, new Vector2(500, y)));
            }
        }
    }

    [Fact]
    public void ReportsContainOnlyFieldsWithAValue()
    {
        AppSetting.GameCode = "pavik";
        ReportManager.Instance.Reportclient_error(1005, "a \"full\" disk");
        // There was no earlier id, which is reported as "空", meaning empty.
        ReportManager.Instance.ReportLoginUserIDChange("", "7");
        // The id stays the same, so this call must send nothing. Only two reports are expected.
        ReportManager.Instance.ReportLoginUserIDChange("7", "7");
        Assert.Equal(
        [
            """onNewEvent(engine_error, {"engine_errorid":1005,"engine_errormsg":"a \"full\" disk","game_name":"pavik"})""",
            """onNewEvent(login_userid_change, {"login_uid":"7","login_lastuid":"空","game_name":"pavik"})""",
        ], game.Platform.Calls);
    }

    /// <summary>
    /// A tourist counts as a login that may use the server. An account loses that right once its
    /// login has become invalid.
    /// </summary>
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

    /// <summary>
    /// Logging is on for developers or where the platform supports it, but only a release build
    /// with logging on gives the warning, both as a toast and as a call that contains
    /// gmtool_showlog.
    /// </summary>
    [Theory]
    [InlineData(true, false, true, false)]
    [InlineData(false, false, false, false)]
    [InlineData(false, true, true, true)]
    public void AReleaseBuildWarnsWhenLoggingIsOn(bool isForDevelopers, bool supportsLog, bool writes, bool warns)
    {
        game.Platform.Answers["isDebugVersion"] = isForDevelopers;
        game.Platform.Answers["isSupportLogStatic"] = supportsLog;
        FerroxEntry.CommonSettings();
        Assert.Equal(writes, CLog.IsShowLog);
        Assert.Equal(warns, game.Platform.Calls.Contains("showToast(警告：正式包开启了日志)"));
        Assert.Equal(warns, game.Platform.Calls.Exists(call => call.Contains("gmtool_showlog")));
    }

    [Fact]
    public void TheDesktopProvidesDeviceIdDaysOfUseAndNetworkState()
    {
        NativeBridge.Current = new DesktopBridge();
        var device = Runtime.Current.Device;
        Assert.Equal(device.Id, AppInfoManager.Instance.GetDeviceId());
        Assert.Equal(0, SDKToolManager.Instance.GetDaysByFirstLaunch());
        // Days are counted from the first use, so moving the clock three days on turns 0 into 3.
        device.UtcNow = device.UtcNow.AddDays(3);
        Assert.Equal(3, SDKToolManager.Instance.GetDaysByFirstLaunch());
        device.Reachability = Reachability.None;
        // The state is 0 without a network and 1 with a local one.
        Assert.Equal(0, SDKToolManager.Instance.GetNetworkingStateStatic());
        device.Reachability = Reachability.LocalNetwork;
        Assert.Equal(1, SDKToolManager.Instance.GetNetworkingStateStatic());
    }

    [Fact]
    public void ADesktopCountsItsStartsAndHasNoAdvertisements()
    {
        // Each round uses a new bridge after a restart, so the second count of 2 can come only
        // from saved data.
        for (var start = 1; start < 3; start++)
        {
            NativeBridge.Current = new DesktopBridge();
            Assert.Equal((start, true), (AppInfoManager.Instance.GetStartNum(), AppInfoManager.Instance.IsInstallVersion()));
            // A desktop claims that advertisements are removed and also that a video is ready.
            Assert.Equal((1, true), (AdsManager.Instance.GetRemoveAdsState(), AdsManager.Instance.isVideoReady()));
            Assert.Equal("", AppInfoManager.Instance.GetOnlineConfigParams("unknown"));
            game.Restart();
        }
    }

    [Fact]
    public void EscapeOpensTheExitDialogUnlessAnInputFieldIsActive()
    {
        TestUi.Start(game);
        VexaSDKManager.InitSDK();
        var field = new SceneObject("field", FerroxEntry.GetModule<UIModule>().UIRoot, hasRect: true).AddComponent<InputField>();
        field.TextComponent = new SceneObject("label", field.Transform, hasRect: true).AddComponent<Text>();
        EventSystem.Current!.Select(field.SceneObject);
        // The frame lets the selected field become active before a key arrives.
        game.RunFrames();
        // The first Escape is taken by the field, which gives up the input. Only the second one
        // reaches the exit dialog.
        PressKey("Escape");
        Assert.DoesNotContain("showExitDialog()", game.Platform.Calls);
        PressKey("Escape");
        Assert.Contains("showExitDialog()", game.Platform.Calls);

        void PressKey(string key)
        {
            // Key down and key up take a frame each, so the second Escape counts as a new press.
            game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: key));
            game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: key));
        }
    }

    [Fact]
    public void LeavingForTheGameMenuRestartsTheGameOnADesktop()
    {
        NativeBridge.Current = new DesktopBridge();
        GameStart.Begin();
        game.RunUntil(static () => GameBoot.EnterGame);
        FerroxEntry.BackToGameGameMenu();
        // Waits until the flag falls. Without this step the last wait would end at once, on the
        // value from the first start.
        game.RunUntil(static () => !GameBoot.EnterGame);
        game.RunUntil(static () => GameBoot.EnterGame);
    }

    [Fact]
    public void ToastsSurviveSceneChangesAndExpireDuringAPause()
    {
        NativeBridge.Current = new DesktopBridge();
        // The repeated text must not be shown twice: the first "saved" disappears and the later
        // one stands last.
        foreach (var words in (string[])["saved", "no network", "saved"])
            SDKToolManager.Instance.ShowToast(words);
        Time.Scale = 0;
        Runtime.Current.Scenes.OpenEmptyScene("next");
        game.RunFrames();
        Assert.Equal(["no network", "saved"], GetShownTexts());
        // 200 frames are over three seconds. They must end the toasts although the time scale is
        // 0.
        game.RunFrames(200);
        Assert.Empty(GetShownTexts());

        static IEnumerable<string> GetShownTexts() => Runtime.Current.Scenes.FindComponents<Text>().Select(text => text.Content);
    }

    /// <summary>
    /// ISDK is a class with default answers, so a replacement overrides only what it supports.
    /// </summary>
    private sealed class MiniGameSdk : ISDK
    {
        public override string GetVersionName() => "mini";
    }
}
