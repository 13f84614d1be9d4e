using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Somebody plays the first missions, and home leads him from one thing to the next.</summary>
public sealed class GuideTests
{
    private const int HomeWithoutSave = 4;
    private const int FramesUntilNext = 600;
    private const int LastMission = 1010;
    private const int Settled = 60;
    private const int FramesToSee = 20;
    private const int Kestrel = 50002;

    private static GuideUI? Window => WindowHands.Find<GuideUI>();

    [Theory]
    [InlineData("follows", "201 401 1601 1602 501 502 503 701 702 703 1301 1302 1303 901 902 1101 1102 1103 1201 1202 1203 1401 1402 1403 601 602 603 1701 1702")]
    [InlineData("skips", "201 1601 501 701 1301 901 1101 1201 1401 601 1701")]
    [InlineData("finds nothing", "201 1601 501 701 1301 901 1101 1201 1401 601 1701")]
    public void TheFirstDaysLeadFromOneThingToTheNext(string player, string steps)
    {
        using var run = new PlayerRun();
        var game = run.Game;
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        var seen = new List<int>();
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.M == 1 && mission.id <= LastMission))
        {
            FirstDays.Win(mission);
            foreach (var _ in GuideGroupDictionary.GetParamList().Where(guide => guide.MissionID == mission.id && guide.id != FirstDays.Preparation))
            {
                ComeHome(game);
                seen.AddRange(Answer(game, player));
            }
        }

        Assert.Equal(steps, string.Join(' ', seen));
        // Each ends with something done, such as these two.
        Assert.Equal(player == "follows", PlayerShipControl.I.GetShipData(Kestrel)!.Level > 1 && !StoreControl.I.IsFree(SupplyType.Ultimate));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void WhatThePlayerHasFoundByHimselfIsNotExplained()
    {
        const int Hunt = 13, Tasks = 9;
        using var run = new PlayerRun();
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            FirstDays.Win(mission);
        ComeHome(run.Game);
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        Assert.Equal("True False", IsDue());
        // The one that has waited for it comes all the same.
        Count(PlayEvent.P_BossChallenge_Play_);
        Assert.Equal("False True", IsDue());
        Count(PlayEvent.A_DailyTaskObtain);
        Assert.Equal("False False", IsDue());

        static void Count(PlayEvent what) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, 1, 1);
        static string IsDue() => $"{GuideControl.I.TryOpen(Hunt)} {GuideControl.I.TryOpen(Tasks)}";
    }

    [Fact]
    public void AGuideThatNobodySawComesAnotherTime()
    {
        const int NextMission = 2;
        using var run = new PlayerRun();
        FirstDays.Win(MissionDictionary.GetParam(1001)!);
        ComeHome(run.Game);
        FerroxEntry.GetModule<UIModule>().Show<MailMainUI>();
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        for (var i = 0; i < 2; i++)
        {
            Assert.True(GuideControl.I.TryOpen(NextMission));
            run.Game.FrameUntil(static () => GuideControl.I.GetCurrentGuide() == NextMission);
            run.Game.Frame(Settled);
            Assert.Null(Window!.Shown);
            Window.CloseSelf();
            run.Game.Frame(Settled);
        }

        Assert.Empty(run.Game.Errors);
    }

    [Fact]
    public void AGuideThatTheGameEndedWithComesAgainButNotForEver()
    {
        const int NextMission = 2;
        using var run = new PlayerRun();
        FirstDays.Win(MissionDictionary.GetParam(1001)!);
        var met = new List<bool>();
        for (var start = 0; start < 4; start++)
        {
            run.Return();
            RiRodiDoruRadudu.Instance.OpenGuide = true;
            met.Add(GuideControl.I.TryOpen(NextMission));
            Assert.Equal(met[^1], IsNext(run.Game));
        }

        Assert.Equal([true, true, true, false], met);
    }

    private static void ComeHome(GameRun game)
    {
        LoadingControl.Instance.StartNormalLoading(HomeWithoutSave);
        HomeControl.I.ClearHome();
        game.ComeHome();
        game.Frame(Settled);
        // Whoever comes from a hunt finds himself there.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.SelectMissionUI);
    }

    // The steps that came.
    private static List<int> Answer(GameRun game, string player)
    {
        var steps = new List<int>();
        while (IsNext(game))
        {
            var step = Window!.Shown!;
            steps.Add(step.id);
            Assert.True(step.Lit.All(static path => Runtime.Current.Scenes.Find(path) is { ActiveInHierarchy: true }), $"Step {step.id} speaks of what is not there.");
            // Whoever taps before he can have seen it taps twice.
            game.Frame(FramesToSee);
            if (player == "follows")
                game.Tap(Window.Get("ClickButton"));
            else if (player == "skips")
                game.Tap(Window.Get("JumpButton"));
            else
                Runtime.Current.Scenes.Find(step.mousePath)!.SetActive(false);
            game.FrameUntil(() => Window?.Shown != step);
        }

        Assert.True(GuideControl.I.GetCurrentGuide() < 1);
        return steps;
    }

    private static bool IsNext(GameRun game)
    {
        for (var frame = 0; frame < FramesUntilNext && Window?.Shown is null; frame++)
        {
            game.Frame();
            if (FirstDays.Waiting is { } waiting)
                game.Tap(waiting);
        }

        return Window?.Shown is not null;
    }
}
