using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class MissionProgressTests : IDisposable
{
    private readonly GameRun run = new();

    public MissionProgressTests()
    {
        Put(ChapterDictionary.Instance,
            """{"id":1,"Missions":[1001,1002,1003],"MaxLevel":10}""",
            """{"id":2,"Missions":[2001,2002],"MaxLevel":20}""",
            """{"id":3,"Missions":[3001],"MaxLevel":30}""");
        int[] normal = [1001, 1002, 1003, 2001, 2002, 3001];
        for (var track = 0; track <= 200; track += 100)
            for (var i = 0; i < normal.Length; i++)
            {
                var next = i + 1 < normal.Length ? normal[i + 1] + track : -1;
                Put(MissionDictionary.Instance, $$"""
                    {"id":{{normal[i] + track}},"Recpower":{{10 * i + track / 5}},"NextMissionID":{{next}},"missionReward":"1001-5;1002-6;broken"}
                    """);
            }

        Put(STRItemDictionary.Instance, """{"id":1001}""", """{"id":1002}""");
        Put(JumpUICheckDictionary.Instance, """{"id":6,"LevelLimit":1002}""", """{"id":49,"LevelLimit":1003}""");
        Progress.OnInit(null, isNewSave: true);
    }

    private static PlayDataManager Progress => PlayDataManager.Instance;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("", "1001 1101 1201", 10)]
    [InlineData("1001", "1002 1101 1201", 10)]
    [InlineData("1001 1002", "1003 1101 1201", 10)]
    [InlineData("1001 1101 1102", "1002 1102 1201", 10)]
    [InlineData("1001 1002 1101", "1003 1102 1201", 10)]
    [InlineData("1001 1002 1003 2001 1101 1102", "2002 1103 1201", 20)]
    [InlineData("1001 1002 1003 2001 1101 1102 1103", "2002 2101 1201", 20)]
    [InlineData("1001 1002 1003 2001 2002 3001 1101 1201 1102 1202", "3001 1103 1202", 30)]
    public void EachTrackOpensMissionByMission(string passed, string furthest, int shipLevel)
    {
        foreach (var id in passed.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Progress.SetMissionPass(MissionDictionary.GetParam(int.Parse(id))!);
        Assert.Equal(furthest, string.Join(' ', Enum.GetValues<MissionMode>().Select(Progress.GetLastMissionIDByMode)));
        Assert.Equal(shipLevel, Progress.GetShipMaxLevel());

        // A new save belongs to another player. The first player's progress comes back with the first save.
        var saved = Progress.OnSave();
        Progress.OnInit(null, isNewSave: true);
        Assert.Equal(1001, Progress.GetLastMissionIDByMode(MissionMode.Normal));
        Progress.OnInit(saved, isNewSave: false);
        Assert.Equal(furthest, string.Join(' ', Enum.GetValues<MissionMode>().Select(Progress.GetLastMissionIDByMode)));
    }

    [Fact]
    public void ANewlyAddedMissionOpensAfterTheLastWonMission()
    {
        Progress.SetData("P_M21001", 2);
        Assert.Equal(1001, Progress.GetLastMissionIDByMode(MissionMode.Normal));
        Progress.OnInit(Progress.OnSave(), isNewSave: false);
        Assert.Equal(1002, Progress.GetLastMissionIDByMode(MissionMode.Normal));
    }

    [Fact]
    public void StarsPayOnceAndTheThirdCompletesTheMission()
    {
        var mission = MissionDictionary.GetParam(1001)!;
        Progress.SetMissionPass(mission);
        Progress.SetMissionStarInfo(mission, [(0, 1), (1, 0), (4, 1)]);
        Progress.SetMissionStarInfo(mission, [(0, 0), (1, 0), (4, 1)]);
        Assert.Equal(
            (2, 1, 0, 1),
            (Progress.GetStarCount(mission), Progress.GetStarState(mission, 0), Progress.GetStarState(mission, 1), Progress.GetStarState(mission, 4)));
        Assert.Equal(
            (true, true, false, 1),
            (Progress.HasCanGetRwd(1001), Progress.HasCanGetRwdByChapter(1),
                Progress.HasCanGetRwdByChapterWithMode(1, MissionMode.Hard), Progress.HasCanGetRwd()));

        Progress.GetMissionFinishReward(1001);
        Assert.Equal(
            (false, MissionFinishState.Pass, 1),
            (Progress.HasCanGetRwd(1001), Progress.GetMissionFinishState(1001), Progress.GetData("MissionFinishRwd_10012")));
        for (var type = 0; type < 5; type++)
            Progress.SetMissionStarInfo(mission, [(type, 1)]);
        Assert.Equal((3, true), (Progress.GetStarCount(mission), Progress.HasCanGetRwd(1001)));
        Progress.GetMissionFinishReward(1001);
        Assert.Equal((false, MissionFinishState.GetReward), (Progress.HasCanGetRwd(1001), Progress.GetMissionFinishState(1001)));
        Assert.All(run.Errors, static error => Assert.Contains("broken", error));

        Progress.SetMissionStarInfo(MissionDictionary.GetParam(2101)!, [(0, 1)]);
        Assert.Equal(2, Progress.HasCanGetRwd());
    }

    [Fact]
    public void EachVideoDoublesOnlyItsOwnReward()
    {
        int[] rewards = [1, 2, 3, 4];
        foreach (var reward in (int[])[2, 2, 4, 3])
            Progress.SetADCompleted(1001, reward);
        Assert.Equal([false, true, true, false], rewards.Select(reward => Progress.CheckMissionAD(1001, reward)));
        Assert.Equal(110, Progress.GetData("MissionRewardADnum_1001"));
    }

    [Fact]
    public void EachPlanetRemembersItsCurrentMission()
    {
        Assert.Equal((1, 1001, 1003), (Progress.GetLastPlanetID(), Progress.GetPlanetMissionID(2), Progress.GetNextPlanetFirstMission()));
        foreach (var id in (int[])[1001, 1002, 1003, 2001, 2002])
            Progress.SetMissionPass(MissionDictionary.GetParam(id)!);
        Assert.Equal((2, 2002, -1), (Progress.GetLastPlanetID(), Progress.GetPlanetMissionID(2), Progress.GetNextPlanetFirstMission()));
        var chapter = ChapterDictionary.GetParam(1)!;
        Assert.Equal((1003, 1101), (Progress.GetPlanetMissionID(chapter, MissionMode.Normal), Progress.GetPlanetMissionID(chapter, MissionMode.Hard)));
        Assert.Equal(
            (1, 2, 4),
            (PlayDataManager.GetDicToStage(1001, 1002), PlayDataManager.GetDicToStage(1002, 2001), PlayDataManager.GetDicToStage(1002, 3001)));
        Assert.Equal((true, false), (Progress.CheckPassWithUnlock(0, false), Progress.CheckPassWithUnlock(3001, false)));
        Assert.Equal((true, true), (Progress.CheckPassWithUnlock(UIEnum.ExploreUI, false), Progress.CheckPassWithUnlock(UIEnum.LuckyDrawUI, false)));
    }

    // The missions that the player flies, with a minus if they are lost. After each battle the game is started again.
    // At a ">", the game isn't started again, and home has already moved on to the next mission.
    // Each mission asks for 10 more power than the one before, and each harder track for 20 more.
    [Theory]
    [InlineData("", 1001, 1001)]
    [InlineData("1001 1002", 1003, 1003)]
    // After the last mission of a planet's track, home moves on to the mission that asks for the least power.
    [InlineData("1001 1002 1003", 1003, 1101)]
    [InlineData("1001 1002 1003 1101", 1102, 1102)]
    [InlineData("1001 1002 1003 1101 1102 1103", 1103, 2001)]
    [InlineData("1001 1002 1003 1101 1102 1103 2001 2002", 2002, 1201)]
    [InlineData("1001 1002 1003 2001 2002 3001", 3001, 1101)]
    // Before the player may choose between tracks, missions of the other tracks don't count.
    [InlineData("1002 1001 1101 1102", 1102, 1003)]
    // Home can't move on to mission 2102, because it is still locked.
    [InlineData("1001 1002 1003 2001 2101", 2101, 1101)]
    // After the player has won an old mission again, home leads back to the new mission that was left for it.
    // This works again and again, and also if home was about to lead there.
    [InlineData("1001 1002 1003 2001 1001", 1001, 2002)]
    [InlineData("1001 1002 1003 2001 1001 1003", 1003, 2002)]
    [InlineData("1001 1002 1003 1001", 1001, 1101)]
    [InlineData("1001 1002 1003 > 1001 2001 1002", 1002, 2002)]
    // After a defeat in an old mission, home does not lead on.
    [InlineData("1001 1002 1003 2001 -1003 -1003", 1003, 2002, false)]
    [InlineData("1001 1002 1003 2001 -1003 -1003 1003", 1003, 2002)]
    // A player who loses a new mission twice in a row is led to one that asks for less.
    [InlineData("1001 1002 1003 2001 -2002", 2002, 2002)]
    [InlineData("1001 1002 1003 2001 -2002 -2002", 2002, 1101)]
    [InlineData("1001 1002 1003 2001 -2002 -2002 -2002", 2002, 2002)]
    [InlineData("1001 1002 1003 2001 -2002 -2002 -2002 -2002", 2002, 1101)]
    [InlineData("1001 1002 1003 2001 -2002 -2002 -1101 -2002", 2002, 2002)]
    [InlineData("1001 1002 1003 2001 -2002 1001 -2002", 2002, 2002)]
    [InlineData("1001 1002 1003 2001 -2002 -1001 -2002", 2002, 2002)]
    [InlineData("1001 1002 1003 -1101 -1101 -1101", 1101, 1101)]
    // Before home moves on to a mission that asks for more than the lost one, it leads back to the lost one, but only once.
    [InlineData("1001 1002 1003 -2001 -2001 1101", 1102, 1102)]
    [InlineData("1001 1002 1003 -2001 -2001 1101 1102", 1103, 2001)]
    [InlineData("1001 1002 1003 -2001 -2001 1101 1102 2001", 2002, 2002)]
    [InlineData("1001 1002 1003 -2001 -2001 1101 1102 > 1201", 1202, 1202)]
    public void HomeShowsTheLastFlownMissionAndLeadsToTheNext(string flown, int shown, int next, bool leadsOn = true)
    {
        foreach (var flight in flown.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (flight == ">")
            {
                Progress.GoOn();
                continue;
            }

            var mission = MissionDictionary.GetParam(Math.Abs(int.Parse(flight)))!;
            Progress.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
            if (flight[0] == '-')
                Progress.SetMissionLost(mission);
            else
                Progress.SetMissionPass(mission);
            Progress.OnInit(Progress.OnSave(), isNewSave: false);
        }

        leadsOn &= next != shown;
        Assert.Equal(
            (shown, next, leadsOn),
            (Progress.GetPlanetMissionID(Progress.GetLastPlanetID()), Progress.GetNextMissionID(), Progress.HasPendingNextMission));
        Assert.Equal(leadsOn ? next : null, Progress.GoOn()?.id);
        Assert.Equal((next, false), (Progress.GetNextMissionID(), Progress.HasPendingNextMission));
    }

    [Fact]
    public void AfterTheWholeCampaignHomeStaysAtTheLastWonMission()
    {
        MissionDictionary.GetParamList().ForEach(Progress.SetMissionPass);
        Assert.Equal((MissionDictionary.GetParamList()[^1].id, false), (Progress.GetNextMissionID(), Progress.HasPendingNextMission));
        foreach (var again in (int[])[1002, 3001])
        {
            Progress.SetMissionPass(MissionDictionary.GetParam(again)!);
            Assert.Equal((again, false), (Progress.GetNextMissionID(), Progress.HasPendingNextMission));
        }

        // Marks mission 3201 as new.
        Progress.SetData("P_M23201", (int)MissionFinishState.Unlock);
        Progress.OnInit(Progress.OnSave(), isNewSave: false);
        Assert.Equal((3201, true), (Progress.GetNextMissionID(), Progress.HasPendingNextMission));
    }

    // Saves of earlier versions may contain these states.
    [Theory]
    [InlineData(2002, 0, 1101, true)]
    [InlineData(2002, 3001, 1101, true)]
    [InlineData(2101, 0, 1101, true)]
    [InlineData(3001, 0, 3001, false)]
    [InlineData(1002, 0, 1101, false)]
    public void OlderSavesLeadOnOnlyFromAMissionThatNoOtherFollows(int chosen, int wayOn, int next, bool isLedOn)
    {
        foreach (var id in (int[])[1001, 1002, 1003, 2001, 2002])
            Progress.SetMissionPass(MissionDictionary.GetParam(id)!);
        Progress.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(chosen), chosen);
        Progress.SetData("NextPlanetMission", wayOn);
        Progress.SetData("LeftMission", 0);
        Progress.OnInit(Progress.OnSave(), isNewSave: false);
        Assert.Equal((next, isLedOn), (Progress.GetNextMissionID(), Progress.HasPendingNextMission));
    }

    [Fact]
    public void EndlessLevelsAndDifferentBossesCountOnlyOnce()
    {
        Put(EndlessLevelDictionary.Instance, """{"id":200001}""", """{"id":200002}""");
        for (var i = 0; i < 3; i++)
        {
            Progress.SetEndlessLevelPass();
            if (i == 1)
                Progress.GetEndlessRwd(200002);
        }

        Assert.Equal(
            (200002, 2, 2, 3),
            (Progress.GetCurEndlessLevelID(), Progress.GetTotalPassLevelCount(), Progress.GetEndlessLevelState(200001), Progress.GetEndlessLevelState(200002)));
        foreach (var boss in (int[])[7, 7, 8])
            Progress.AddBeatBossCount(boss);
        Assert.Equal((2, 2), (Progress.GetAllBeatCount(), Progress.GetSingleBeatCount(7)));
    }
}
