/*
 * Checks when the player is asked to rate the game, and where the answers lead. The constructor
 * gives the platform answers that permit a request, and a test overrides the one it needs. Window
 * tests click buttons by name and then compare the recorded platform calls, the close callback and
 * the stored flag. The rewarded variant is tested through a recording procedure in place of a
 * window.
 */
namespace Pavik.Game.Tests;

public sealed class RatingTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private int closeCount;

    public RatingTests()
    {
        TestUi.Start(game);
        UserDataPrefs.OnInit();
        var answers = game.Platform.Answers;
        answers["isShowEvaluate"] = true;
        answers["getNetworkingStateStatic"] = 1;
        answers["getDurationTimeStatic"] = 30;
        VexaSDKManager.InitSDK();
        game.RunFrames();
    }

    private IEnumerable<string> RatingCalls
        => game.Platform.Calls.Where(static call => call.StartsWith("onEvent(") || call.StartsWith("showEvaluate(") || call.StartsWith("showFeedback("));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("", 0, 0, true)]
    [InlineData("getNetworkingStateStatic", 0, 0, false)]
    [InlineData("isShowEvaluate", false, 0, false)]
    [InlineData("getOnlineConfigParams", "0", 0, false)]
    [InlineData("getOnlineConfigParams", "3.4", 0, false)]
    [InlineData("getDesignModeStatic", 1, 0, false)]
    [InlineData("", 0, 31, false)]
    [InlineData("", 0, 30, true)]
    public void ARatingIsRequestedOnceADayIfAllConditionsHold(string method, object answer, float firstSeconds, bool expected)
    {
        // An empty method name changes no condition, so those rows test the answers from the
        // constructor.
        game.Platform.Answers[method] = answer;
        AppUserManager.Instance.SetFirstEvaluateTimes(firstSeconds);
        // The platform's duration of 30 has to reach the given seconds: 30 passes and 31 does not.
        Assert.Equal(expected, AppUserManager.Instance.ShowEvaluate_M(null));
        // Holds in every row: either a condition still fails, or the first call has used up the
        // day's request.
        Assert.False(AppUserManager.Instance.ShowEvaluate_M(null));
    }

    [Theory]
    [InlineData("2.5", "4", "xingpinjia, open1|xingpinjia, click4", 0, true)]
    [InlineData("2.5", "5", "xingpinjia, open1|xingpinjia, click5|store", 1, true)]
    [InlineData("2.1", "1", "xingpinjia, open1|xingpinjia, click1|store", 1, true)]
    [InlineData("odd", "NewBtnNext", "xingpinjia, open1|xingpinjia, close", 1, false)]
    [InlineData("1", "btnUnLike", "pingjia, open1|pingjia, feedback|feedback", 1, true)]
    [InlineData("1", "btnWait", "pingjia, open1|pingjia, close", 1, false)]
    [InlineData("1", "btnGoEvaluate", "pingjia, open1|pingjia, like|store", 1, true)]
    [InlineData("2.51", "btnXwNo", "", 1, false)]
    [InlineData("2.51", "btnXwGoEvaluate", "store", 1, true)]
    public void RatingAnswersLeadToTheStoreOrTheFeedback(string mode, string button, string told, int closes, bool isDone)
    {
        EvaluateUI.ShowEvaluateUI(mode, null, () => closeCount++);
        game.RunFrames(30);
        // With mode "2.5", 4 stars do not lead to the store but 5 do, while with "2.1" a single
        // star is enough.
        Click(button);
        Assert.Equal(
            told,
            string.Join('|', RatingCalls).Replace("onEvent(", "").Replace(")", "").Replace("showEvaluate(", "store").Replace("showFeedback(", "feedback"));
        // Leaving by a close or wait button counts as a close but not as done, so the player can
        // be asked again.
        Assert.Equal((closes, isDone), (closeCount, GlobalData.IsShowEvaluate == 1));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ALowRatingAsksForReasonsAndTheThirdRequestIsTheLast()
    {
        EvaluateUI.ShowEvaluateUI("2.5", null, () => closeCount++);
        game.RunFrames(30);
        Click("2");
        // The chosen stars are the images under "Choise", so a rating of 2 has to show exactly "1"
        // and "2".
        Assert.Equal(["1", "2"], FindOutlet("Choise").GetComponentsInChildren<Image>().Select(static star => star.Name));
        Assert.False(FindOutlet("NewBtnNext").ActiveInHierarchy);
        Click("NewBtnTrue");
        Assert.Equal("showFeedback()", RatingCalls.Last());

        // The answer above marked the rating as done; the flag is reset so that the next calls
        // start from an open request.
        GlobalData.SetIsShowEvaluate(0);
        // The window is used again, and keeps the look that the first call gave it.
        EvaluateUI.ShowEvaluateUI("1", null, null);
        Assert.Equal(0, GlobalData.IsShowEvaluate);
        Assert.True(FindOutlet("Choise").ActiveInHierarchy);
        EvaluateUI.ShowEvaluateUI("1", null, null);
        // The third showing sets the flag without any click. The close count stays at 1, since the
        // later calls pass no callback.
        Assert.Equal((1, 3, 1), (GlobalData.IsShowEvaluate, GlobalData.ShowEvaluateUICount, closeCount));
        Assert.Single(Runtime.Current.Scenes.FindComponents<UIOutlet>(), static outlet => outlet.Name.StartsWith("EvaluateUI"));
    }

    [Theory]
    [InlineData("3.4", 4, true)]
    [InlineData("3.5", 4, false)]
    public void ARewardedRatingIsRewardedOnce(string mode, int stars, bool isRewarded)
    {
        var procedure = new RecordingProcedure();
        // No procedure is set yet, so this choice must leave no trace in the steps or the platform
        // calls.
        AppUserManager.Instance.DriveEvaluateUserChoise(stars);
        AppUserManager.Instance.SetDriveEvaluateProcedure(procedure);
        procedure.OpenByType(mode);
        AppUserManager.Instance.DriveEvaluateUserChoise(stars);
        // A second choice after the first must be ignored, even with more stars.
        AppUserManager.Instance.DriveEvaluateUserChoise(5);
        // Time scale 0 shows that the delay before the reward does not depend on game time: it is
        // absent after 299 frames and there two frames later.
        Time.Scale = 0;
        game.RunFrames(299);
        Assert.Equal(["open", "close"], procedure.RecordedSteps);
        game.RunFrames(2);
        Assert.Equal(isRewarded, procedure.RecordedSteps.Contains("reward"));
        Assert.Equal(isRewarded ? ["onEvent(jilihaoping, 4X)", "showEvaluate()"] : ["onEvent(jilihaoping, 4X)"], RatingCalls);
    }

    private static SceneObject FindOutlet(string name)
        => Runtime.Current.Scenes.FindComponents<UIOutlet>().Select(outlet => outlet.Find(name)).First(static found => found is not null)!;

    /// <summary>
    /// Names that are numbers are stars, found as children of "NoChoise"; other names are looked up
    /// as outlets. Visibility is asserted first, because the click event is invoked directly and
    /// not through input.
    /// </summary>
    private static void Click(string name)
    {
        var button = int.TryParse(name, out _) ? FindOutlet("NoChoise").Transform.Find(name)!.SceneObject : FindOutlet(name);
        Assert.True(button.ActiveInHierarchy);
        button.GetComponent<Button>()!.Clicked.Invoke();
    }

    private sealed class RecordingProcedure : IDriveEvaluateProcedure
    {
        public List<string> RecordedSteps { get; } = [];

        protected override void OpenDirveEvaluateUI() => RecordedSteps.Add("open");

        protected override void SendReward() => RecordedSteps.Add("reward");

        protected override void CloseDirveEvaluateUI() => RecordedSteps.Add("close");
    }
}
