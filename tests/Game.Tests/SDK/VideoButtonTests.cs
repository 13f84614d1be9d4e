/*
 * Checks how video advertisements are requested, answered and offered on buttons. ShowVideo asks
 * AdsManager for a video and records the answer in recordedEvents, while FinishVideo delivers the
 * platform's message about its end. Between the two, GlobalData.IsLookVideo marks a running
 * request and must be false again once the request is answered or dropped. The constructor enables
 * videos and sets a small table with the rows 1 and 2, and one test replaces it by the real
 * configuration to check the ids used in code and templates.
 */
using System.Reflection;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class VideoButtonTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly List<string> recordedEvents = [];

    public VideoButtonTests()
    {
        foreach (var question in (string[])["isShowVideoStatic", "isVideoReadyStatic"])
            game.Platform.Answers[question] = true;
        VexaSDKManager.InitSDK();
        game.RunFrames(2);
        // Row 2 is of the kind Condition, whose buttons start hidden. There is no row 3, which a
        // test below relies on.
        VideoBtnManager.SetVideoBtnData(new Dictionary<int, VideoBtnData>
        {
            [1] = new() { id = 1, VideFlag = VideFlag.Flag2, showType = BtnShowType.MultipleShow, ReportLable = "x" },
            [2] = new() { id = 2, showType = BtnShowType.Condition },
        });
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The seconds say when the platform answers, and the result "0" means watched. A second answer
    /// is ignored. A message at 100 seconds still counts, but at 130 the request has already been
    /// answered with False. A quote as result makes the message unreadable, so the answer carries
    /// no flag.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1.0 }, "0", "1 True")]
    [InlineData(new[] { 1.0, 2 }, "0", "1 True")]
    [InlineData(new[] { 100.0 }, "0", "1 True")]
    [InlineData(new[] { 1.0 }, "1", "1 False")]
    [InlineData(new[] { 1.0 }, "\"", " False")]
    [InlineData(new double[0], "", "1 False")]
    [InlineData(new[] { 130.0 }, "0", "1 False")]
    public void EachVideoRequestIsAnsweredOnce(double[] seconds, string result, string expected)
    {
        ShowVideo();
        // Runs past 130 seconds, so that an answer after the time limit would show up as a second
        // event.
        for (var second = 1; second < 140; second++)
        {
            game.RunFrames(60);
            if (seconds.Contains(second))
                FinishVideo(result);
        }

        Assert.Equal([expected], recordedEvents);
        Assert.False(GlobalData.IsLookVideo);
    }

    [Fact]
    public void AVideoRequestIsRefusedWhileAnotherVideoPlays()
    {
        ShowVideo();
        // Gives the first request time to reach the platform, so the next one meets a running
        // video.
        game.RunFrames(60);
        AdsManager.Instance.ShowVide(0, (_, _) => recordedEvents.Add("refused"));
        FinishVideo("0");
        // The refusal comes first because it is given at once, while the first request still waits
        // for its message.
        Assert.Equal(["refused", "1 True"], recordedEvents);
        Assert.Single(game.Platform.Calls, static call => call.StartsWith("showVideoStatic("));

        // If the platform fails to show a video, the answer comes at once.
        game.RunFrames(240);
        // A lambda can throw within a conditional expression, so only this method fails and other
        // calls still work.
        game.Platform.OnCall = static method => _ = method == "showVideoStatic" ? throw new InvalidOperationException("no video") : 0;
        ShowVideo();
        game.RunFrames(30);
        Assert.Equal("1 False", recordedEvents[^1]);
        Assert.False(GlobalData.IsLookVideo);
    }

    [Fact]
    public void NoVideoStartsAfterTheSDKIsReinitialised()
    {
        ShowVideo();
        // The request hasn't reached the platform yet. The new start must drop it and clear the
        // mark, or every later video would be refused.
        VexaSDKManager.InitSDK();
        game.RunFrames(30);
        Assert.DoesNotContain(game.Platform.Calls, static call => call.StartsWith("showVideoStatic("));
        Assert.False(GlobalData.IsLookVideo);
    }

    [Fact]
    public void VideoButtonsAreBlockedBrieflyAfterAPressOrAVideo()
    {
        // Both buttons share one table row, which lets the test show that a block applies to other
        // buttons too.
        var (first, second) = (CreateButton<UIVideoBtn>(1), CreateButton<UIVideoBtn>(1));
        first.AddVideoPlayCallBack(watched => recordedEvents.Add($"{watched}"));
        game.RunFrames(2);
        first.OnSubmit();
        game.RunFrames(30);
        // Half a second after the first press this one is ignored, so only one video call is
        // recorded.
        first.OnSubmit();
        FinishVideo("0");
        game.RunFrames(150);
        // 2.5 seconds after the video even the other button is still blocked. After 5 seconds it
        // works.
        second.OnSubmit();
        Assert.Equal(["True"], recordedEvents);
        Assert.Single(game.Platform.Calls, static call => call == "showVideoStatic(1)");
        // The label "x" comes from the table row and is added to the report about the watched
        // video.
        Assert.Contains(game.Platform.Calls, static call => call.StartsWith("onEvent(videoalive_") && call.Contains(", x"));
        game.RunFrames(150);
        second.OnSubmit();
        game.RunFrames(30);
        Assert.Equal("showVideoStatic(1)", game.Platform.Calls[^1]);
    }

    [Fact]
    public void AVideoButtonNeedsItsTableRowAndAReadyVideo()
    {
        Assert.False(CreateButton<UIVideoBtn>(3).SceneObject.ActiveSelf);
        var conditional = CreateButton<UIVideoBtn>(2);
        Assert.False(conditional.SceneObject.ActiveSelf);
        // The check also sets the visibility: it shows the button when a video is ready and hides
        // it again when none is.
        Assert.True(conditional.CheckCanShowVideo());
        Assert.True(conditional.SceneObject.ActiveSelf);
        game.Platform.Answers["isVideoReadyStatic"] = false;
        Assert.False(conditional.CheckCanShowVideo());
        Assert.False(conditional.SceneObject.ActiveSelf);
    }

    /// <summary>Tests the ids of the videos that code uses: constants whose names end with "VideoId", and the rules of the battle modes.</summary>
    [Fact]
    public void EveryVideoButtonIdHasATableRow()
    {
        game.LoadConfiguration();
        ConfigRead.IsUserEngineJson = true;
        // Discards the table from the constructor, so that the rows are read from the
        // configuration just loaded.
        VideoBtnManager.ResetInit();
        var inCode = typeof(BtnVideo).Assembly.GetTypes().Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(static field => field is { IsLiteral: true, FieldType: var type } && type == typeof(int) && field.Name.EndsWith("VideoId"))
            .Select(static field => (int)field.GetRawConstantValue()!);
        var inModes = BattleModes.All.SelectMany(static rules => new[] { rules.WinAdId, rules.ReviveAdId, rules.DefeatAdId });
        // Hidden buttons in the templates are included too. Numbers of 0 or less are no table ids
        // and are left out.
        var inTemplates = Directory.EnumerateFiles(Runtime.Current.Options.ContentFolder, "*.prefab.strova3d", SearchOption.AllDirectories)
            .SelectMany(static file => Bundle.Open(Path.GetRelativePath(Runtime.Current.Options.ContentFolder, file))!.LoadAll<SceneObject>())
            .SelectMany(static template => template.GetComponentsInChildren<UIVideoBtn>(includeInactive: true))
            .Select(static button => button.videoID)
            .Where(static number => number > 0);
        int[] numbers = [.. inCode, .. inModes, .. inTemplates];
        // These known ids must be among those found. Otherwise a search that finds nothing would
        // pass the check below, which also treats a missing row as a failure.
        Assert.Subset(numbers.ToHashSet(), new HashSet<int> { 1001, 2001, 2010, 5001 });
        // No button may be of the kind Condition, which stays hidden until its screen asks for it.
        Assert.All(
            numbers,
            static number => Assert.NotEqual(BtnShowType.Condition, VideoBtnManager.GetVideoBtnData(number)?.showType ?? BtnShowType.Condition));
    }

    /// <summary>
    /// The result is inserted without escaping, so a test can break the message on purpose by
    /// passing a quote.
    /// </summary>
    private static void FinishVideo(string result)
        => VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", $$"""{"videoFlag":"1","result":"{{result}}"}""");

    private static T CreateButton<T>(int videoId) where T : UIVideoBtn, new()
    {
        var place = new SceneObject("button", hasRect: true);
        // The object is inactive while the button is added, so the button first becomes active
        // with its id already set.
        place.SetActive(false);
        var button = place.AddComponent<T>();
        button.videoID = videoId;
        place.SetActive(true);
        return button;
    }

    private void ShowVideo() => AdsManager.Instance.ShowVide(1, (flag, isWatched) => recordedEvents.Add($"{flag} {isWatched}"));
}
