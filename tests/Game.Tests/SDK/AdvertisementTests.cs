/*
 * Plays the platform's part through prepared answers and callbacks, and checks how the game shows,
 * pauses for and takes back its adverts. The constructor starts the UI before the SDK, then clears
 * the recorded platform calls so that each test sees only its own. Platform messages are delivered
 * by method name to the components of the VexaSDKManager object, and the tests read the outcome
 * from the recorded calls and from the scene.
 */
namespace Pavik.Game.Tests;

/// <summary>Tests the adverts that come without the player asking for them, on platforms that have them.</summary>
public sealed class AdvertisementTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public AdvertisementTests()
    {
        TestUi.Start(game);
        VexaSDKManager.InitSDK();
        game.Platform.Calls.Clear();
    }

    private static AdsManager AdsManager => AdsManager.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 60, false)]
    [InlineData(0, 120, true)]
    [InlineData(1, 120, false)]
    public void InterstitialsStartAfterAWhileUnlessAdsAreRemoved(int areRemoved, int seconds, bool expected)
    {
        var told = 0;
        MsgDispatcher.AddEventListener(GlobalEventType.ShowInterst, _ => told++);
        (game.Platform.Answers["getRemoveAdsState"], game.Platform.Answers["getDurationTimeStatic"]) = (areRemoved, seconds);
        // The limit is inclusive: at 60 seconds nothing comes, at exactly 120 the advert does.
        // With adverts removed, the time no longer matters.
        AdsManager.SetFirstInterstTimes(120);
        AdsManager.ShowInterst(IsPauseGame: false);
        Assert.Equal((expected, expected ? 1 : 0), (game.Platform.Calls.Exists(static call => call.StartsWith("showInterstitialStatic(")), told));
        AdsManager.ShowBanner(1, filterHighMemorySDK: true);
        // The banner depends on the removal state alone, so it appears even in the case where 60
        // seconds were too short for an interstitial.
        Assert.Equal(areRemoved == 0, game.Platform.Calls.Contains("showBannerStatic(1, True)"));
    }

    [Fact]
    public void TheTimeScaleIsRestoredAfterAnInterstitial()
    {
        // A value other than 1 shows that the earlier scale is put back and not just a default.
        Time.Scale = 2;
        AdsManager.ShowInterst(IsPauseGame: true);
        game.RunFrames(10);
        // The second advert comes while the first still holds the game paused. If it stored the
        // current scale it would store 0, and the game would stay frozen afterwards. Input is off
        // during the pause as well, hence the null event system.
        AdsManager.ShowInterst(IsPauseGame: true);
        Assert.Equal((0, null), (Time.Scale, EventSystem.Current));
        game.RunFrames(60);
        Assert.Equal(2, Time.Scale);
        Assert.NotNull(EventSystem.Current);
    }

    [Theory]
    [InlineData(0, "True False False 0", false)]
    [InlineData(1, "False True False 0", true)]
    [InlineData(2, "False True True 0", true)]
    [InlineData(3, "True False True 1", true)]
    public void APanelHidesItsOwnPartsBehindAPlatformAdvert(int status, string expected, bool isShown)
    {
        game.Platform.Answers["getAdsStatusStatic"] = status;
        game.Platform.Answers["showAdsStatic"] = 7;
        var root = TestBundle.CreateObject("""
            <Object Name="Panel" Rect="center size=600x400">
              <Object Name="PictureRect" Rect="top size=600x300"> <Image/> <Object Name="Words" Rect="stretch"> <Text/> </Object> </Object>
              <Object Name="FooterRect" Rect="bottom size=600x100"> <Image/> </Object>
            </Object>
            """).RectTransform;
        root.SetParent(FerroxEntry.GetModule<UIModule>().UIRoot!, keepWorld: false);
        // The platform answers with 7 as the advert's id, which the later removal must name. With
        // status 0 no advert is asked for and the result is -1.
        Assert.Equal(isShown ? 7 : -1, AdsManager.ShowInformationFlow(root));
        var picture = root.Find("PictureRect")!;
        // The expected text lists whether the picture's image is enabled, whether its mask is
        // active, whether the footer's image is enabled, and the alpha of the words. The mask is
        // not part of the layout above, so showing the advert has to create it, even with status
        // 0.
        Assert.Equal(
            expected,
            $"{picture.GetComponent<Image>()!.Enabled} {picture.Find("PictureMask")!.SceneObject.ActiveSelf} "
                + $"{root.Find("FooterRect")!.GetComponent<Image>()!.Enabled} {picture.GetComponentInChildren<Text>()!.Color.A}");

        // An advert that the platform has taken back must not return when the window changes its size.
        game.Platform.Calls.Clear();
        VexaSDKManager.Instance.SceneObject.CallOnComponents("requestGameOverBigAdsCallback", """{"result":"3"}""");
        VexaSDKManager.Instance.SceneObject.CallOnComponents("notifyScreenSizeChanged", "");
        game.RunFrames(30);
        // Only the removal may be recorded. A new show call after the size change would mean that
        // the advert had come back.
        Assert.Equal(isShown ? ["removeAdsWidgetStatic(7)"] : [], game.Platform.Calls.Where(static call => call.Contains("Ads")));
    }

    [Fact]
    public void TheVideoButtonOfAModelFollowsTheVideoStatus()
    {
        (game.Platform.Answers["isShowVideoStatic"], game.Platform.Answers["isVideoReadyStatic"]) = (true, true);
        SDKExtension.IsOpen(SDKOpenFunction.AdsVideo, refresh: true);
        VideoBtnManager.SetVideoBtnData(new Dictionary<int, VideoBtnData> { [1] = new() { id = 1, showType = BtnShowType.SingleShow } });
        var place = new SceneObject("model");
        // The object stays inactive until videoID is set, so that the component does not wake up
        // with a default id.
        place.SetActive(false);
        var model = place.AddComponent<ModelVideoBtn>();
        model.videoID = 1;
        place.SetActive(true);
        game.RunFrames(2);
        Assert.Equal(BtnState.Active, model.btnstate);
        (string, BtnState)[] states = [("1", BtnState.ActiveNotClick), ("5", BtnState.ActiveNotClick), ("2", BtnState.Active), ("0", BtnState.Hide)];
        // The order matters for the last check: status "0" comes at the end and hides the button,
        // which also deactivates its object.
        foreach (var (status, expected) in states)
        {
            VexaSDKManager.Instance.SceneObject.CallOnComponents("setVideoButtonStatus", $$"""{"status":"{{status}}"}""");
            Assert.Equal(expected, model.btnstate);
        }

        Assert.False(place.ActiveSelf);
    }
}
