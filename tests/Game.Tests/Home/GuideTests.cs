/*
 * Plays the first missions as a new player would and checks which guides appear, in what order,
 * and when they stop being offered. ReloadHome brings the home screen back after a win,
 * WaitForNextStep runs frames until the guide window shows a step, and FinishAllSteps answers step
 * after step until no more come. Other tests ask GuideControl directly whether a guide would open.
 * Guides are off until OpenGuide is set, which most tests do only after their preparation so that
 * no guide starts during it.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the guides that lead a new player from one thing to the next, while the first missions are won.</summary>
public sealed class GuideTests
{
    private const int HomeLoadTypeWithoutSave = 4;
    private const int MaxFramesUntilNextStep = 600;
    private const int LastMissionId = 1010;
    private const int SettleFrameCount = 60;
    private const int FramesBeforeTap = 20;
    private const int KestrelShipId = 50002;

    private static GuideUI? GuideWindow => WindowActions.FindWindow<GuideUI>();

    /// <summary>
    /// A player who follows sees all steps of a guide, such as 501, 502 and 503. One who skips, or
    /// whose target has vanished, sees only the first, 501. Step 401 comes only to the player who
    /// follows.
    /// </summary>
    [Theory]
    [InlineData("follows",
        "201 401 1601 1602 501 502 503 701 702 703 1301 1302 1303 901 902 1101 1102 1103 1201 1202 1203 1401 1402 1403 601 602 603 1701 1702")]
    [InlineData("skips", "201 1601 501 701 1301 901 1101 1201 1401 601 1701")]
    [InlineData("finds nothing", "201 1601 501 701 1301 901 1101 1201 1401 601 1701")]
    public void GuidesAppearInOrderAfterTheFirstMissions(string player, string steps)
    {
        using var run = new PlayerRun();
        var game = run.Game;
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        var seen = new List<int>();
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.M == 1 && mission.id <= LastMissionId))
        {
            NewPlayerSimulator.WinMission(mission);
            // Home is loaded once for each guide that belongs to the mission. The loop variable
            // isn't used, because the game itself decides which guide appears.
            foreach (var _ in GuideGroupDictionary.GetParamList()
                .Where(guide => guide.MissionID == mission.id && guide.id != NewPlayerSimulator.PreparationGuideId))
            {
                ReloadHome(game);
                seen.AddRange(FinishAllSteps(game, player));
            }
        }

        Assert.Equal(steps, string.Join(' ', seen));
        // Only a player who follows the guides has raised the ship's level and opened the free box.
        Assert.Equal(player == "follows", PlayerShipControl.I.GetShipData(KestrelShipId)!.Level > 1 && !StoreControl.I.IsBoxFree(SupplyType.Ultimate));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void NoGuideExplainsAFeatureThePlayerHasAlreadyUsed()
    {
        const int Hunt = 13, Tasks = 9;
        using var run = new PlayerRun();
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            NewPlayerSimulator.WinMission(mission);
        ReloadHome(run.Game);
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        Assert.Equal("True False", TryOpenBothGuides());
        // The guide about tasks has to wait for the guide about the hunt. A player who has already hunted doesn't need that one, so the guide about tasks
        // comes at once.
        SendPlayEvent(PlayEvent.P_BossChallenge_Play_);
        Assert.Equal("False True", TryOpenBothGuides());
        SendPlayEvent(PlayEvent.A_DailyTaskObtain);
        Assert.Equal("False False", TryOpenBothGuides());

        static void SendPlayEvent(PlayEvent what) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, 1, 1);
        // The hunt is tried first, so the answer for the tasks is given while the guide about the
        // hunt has just been accepted or refused.
        static string TryOpenBothGuides() => $"{GuideControl.I.TryOpen(Hunt)} {GuideControl.I.TryOpen(Tasks)}";
    }

    [Fact]
    public void AGuideThatWasNeverVisibleIsOfferedAgain()
    {
        const int NextMission = 2;
        using var run = new PlayerRun();
        NewPlayerSimulator.WinMission(MissionDictionary.GetParam(1001)!);
        ReloadHome(run.Game);
        // With the mail window open, the guide starts but can't show its step. That is the state
        // this test needs.
        FerroxEntry.GetModule<UIModule>().Show<MailMainUI>();
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        // The second round is the real test: if a guide that nobody saw counted as done, TryOpen
        // would return false here.
        for (var i = 0; i < 2; i++)
        {
            Assert.True(GuideControl.I.TryOpen(NextMission));
            run.Game.RunUntil(static () => GuideControl.I.GetCurrentGuide() == NextMission);
            run.Game.RunFrames(SettleFrameCount);
            Assert.Null(GuideWindow!.VisibleStep);
            GuideWindow.CloseSelf();
            run.Game.RunFrames(SettleFrameCount);
        }

        Assert.Empty(run.Game.Errors);
    }

    [Fact]
    public void AGuideInterruptedByQuittingReturnsAtMostTwice()
    {
        const int NextMission = 2;
        using var run = new PlayerRun();
        NewPlayerSimulator.WinMission(MissionDictionary.GetParam(1001)!);
        var met = new List<bool>();
        // The first offer and two returns make three times true; the fourth start must refuse.
        for (var start = 0; start < 4; start++)
        {
            run.CloseAndRestart();
            RiRodiDoruRadudu.Instance.OpenGuide = true;
            met.Add(GuideControl.I.TryOpen(NextMission));
            // The answer of TryOpen has to match what appears on the screen. On the last start
            // this waits through all 600 frames to show that no step comes.
            Assert.Equal(met[^1], WaitForNextStep(run.Game));
        }

        Assert.Equal([true, true, true, false], met);
    }

    /// <summary>
    /// Loads home anew, so that a guide due after the last win gets its chance. It returns only
    /// when home is ready and has settled.
    /// </summary>
    private static void ReloadHome(GameRun game)
    {
        LoadingControl.Instance.StartNormalLoading(HomeLoadTypeWithoutSave);
        HomeControl.I.ClearHome();
        game.RunUntilHome();
        game.RunFrames(SettleFrameCount);
        // After a hunt, home opens the hunts again, but the guides begin at the missions.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.SelectMissionUI);
    }

    // Answers all steps that come, and returns their numbers.
    private static List<int> FinishAllSteps(GameRun game, string player)
    {
        var steps = new List<int>();
        // Ends when no step has appeared within the limit of frames, so a guide that hangs between
        // two steps shows up as a missing number in the result.
        while (WaitForNextStep(game))
        {
            var step = GuideWindow!.VisibleStep!;
            steps.Add(step.id);
            // Everything that the step lights up must be there and active before the step is
            // answered, since the answer may change the screen.
            Assert.True(
                step.Lit.All(static path => Runtime.Current.Scenes.FindActiveObject(path) is { ActiveInHierarchy: true }),
                $"Step {step.id} speaks of what is not there.");
            // Waits first: a tap that comes before the player can have seen the step counts as the second half of a double tap.
            game.RunFrames(FramesBeforeTap);
            // The third kind of player taps nothing. The object that the step points at is hidden,
            // and the guide has to end by itself instead of blocking the game.
            if (player == "follows")
                game.Tap(GuideWindow.Get("ClickButton"));
            else if (player == "skips")
                game.Tap(GuideWindow.Get("JumpButton"));
            else
                Runtime.Current.Scenes.FindActiveObject(step.mousePath)!.SetActive(false);
            // Waits for a different step or none, so the same step is never counted twice in a
            // row.
            game.RunUntil(() => GuideWindow?.VisibleStep != step);
        }

        // No guide may still be running once the steps have stopped.
        Assert.True(GuideControl.I.GetCurrentGuide() < 1);
        return steps;
    }

    /// <summary>
    /// Returns as soon as a step is visible, or false after 600 frames. Some guides wait for a
    /// button to be pressed first, so that button is tapped whenever the simulator names one.
    /// </summary>
    private static bool WaitForNextStep(GameRun game)
    {
        for (var frame = 0; frame < MaxFramesUntilNextStep && GuideWindow?.VisibleStep is null; frame++)
        {
            game.RunFrames();
            if (NewPlayerSimulator.ButtonBeforeGuide is { } waiting)
                game.Tap(waiting);
        }

        return GuideWindow?.VisibleStep is not null;
    }
}
