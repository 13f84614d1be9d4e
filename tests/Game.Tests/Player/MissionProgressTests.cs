/*
 * Checks how campaign progress follows from won missions: which mission is open on each track,
 * which rewards can be claimed, and where home leads the player next. The constructor fills the
 * chapter, mission and item tables and then starts the progress manager on a new save; the tests
 * drive that manager and read its answers back. Several tests pass the result of OnSave straight
 * to OnInit, because some answers are worked out on loading and not when raw data is written.
 * xUnit creates a new instance for each test case, so no case sees the wins of another through
 * these fields.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class MissionProgressTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so the game run exists before the first
    /// table row is added.
    /// </summary>
    private readonly GameRun game = new();

    public MissionProgressTests()
    {
        AddRows(ChapterDictionary.Instance,
            """{"id":1,"Missions":[1001,1002,1003],"MaxLevel":10}""",
            """{"id":2,"Missions":[2001,2002],"MaxLevel":20}""",
            """{"id":3,"Missions":[3001],"MaxLevel":30}""");
        // The order of play across the planets. A mission's place here decides its power and its
        // follower, so inserting an id shifts the expected values of the home tests.
        int[] normal = [1001, 1002, 1003, 2001, 2002, 3001];
        // Harder tracks reuse the normal ids plus 100 or 200, so 1101 and 1201 are the harder
        // forms of 1001.
        for (var track = 0; track <= 200; track += 100)
            for (var i = 0; i < normal.Length; i++)
            {
                // The last place of a track has no follower, so 3001, 3101 and 3201 get -1.
                var next = i + 1 < normal.Length ? normal[i + 1] + track : -1;
                // Home compares these powers. Mission 2001 at place 3 asks for 30, 1101 for 0 +
                // 100 / 5 = 20, and 1201 for 40, so after 1003 home leads to 1101 before 2001. The
                // last entry of the reward text has no item and amount, and the star test looks
                // for it in the logged errors.
                AddRows(MissionDictionary.Instance, $$"""
                    {"id":{{normal[i] + track}},"Recpower":{{10 * i + track / 5}},"NextMissionID":{{next}},"missionReward":"1001-5;1002-6;broken"}
                    """);
            }

        AddRows(STRItemDictionary.Instance, """{"id":1001}""", """{"id":1002}""");
        AddRows(JumpUICheckDictionary.Instance, """{"id":6,"LevelLimit":1002}""", """{"id":49,"LevelLimit":1003}""");
        // Runs after the tables are filled, since the answers for a new save, such as the first
        // mission 1001, come from them.
        PlayDataManager.OnInit(null, isNewSave: true);
    }

    /// <summary>
    /// Has the name of its type, so calls read like static ones but reach the instance that is
    /// current at the moment of the call.
    /// </summary>
    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A harder track opens a mission only after the same mission is won on the track below. In the
    /// fourth row 1102 is won but 1002 is not, so the second track stays at 1102; with 1001 to 1003
    /// won it goes on to 1103. The ship level is the MaxLevel of the planet that holds the furthest
    /// normal mission, so 2002 gives 20.
    /// </summary>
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
        // Without RemoveEmptyEntries, the empty list of the first row would yield one empty text
        // and int.Parse would throw.
        foreach (var id in passed.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(int.Parse(id))!);
        // Enum.GetValues sorts by value, so the order of the ids in the expected text depends on
        // the values of MissionMode.
        Assert.Equal(furthest, string.Join(' ', Enum.GetValues<MissionMode>().Select(PlayDataManager.GetLastMissionIDByMode)));
        Assert.Equal(shipLevel, PlayDataManager.GetShipMaxLevel());

        // A new save belongs to another player. The first player's progress comes back with the first save.
        var saved = PlayDataManager.OnSave();
        PlayDataManager.OnInit(null, isNewSave: true);
        Assert.Equal(1001, PlayDataManager.GetLastMissionIDByMode(MissionMode.Normal));
        PlayDataManager.OnInit(saved, isNewSave: false);
        Assert.Equal(furthest, string.Join(' ', Enum.GetValues<MissionMode>().Select(PlayDataManager.GetLastMissionIDByMode)));
    }

    /// <summary>
    /// The row is written as raw data, past SetMissionPass, so the furthest mission stays at 1001
    /// until the save is loaded. Loading then finds that 1002 follows the won mission, although the
    /// save has no entry for it.
    /// </summary>
    [Fact]
    public void ANewlyAddedMissionOpensAfterTheLastWonMission()
    {
        PlayDataManager.SetData("P_M21001", 2);
        Assert.Equal(1001, PlayDataManager.GetLastMissionIDByMode(MissionMode.Normal));
        PlayDataManager.OnInit(PlayDataManager.OnSave(), isNewSave: false);
        Assert.Equal(1002, PlayDataManager.GetLastMissionIDByMode(MissionMode.Normal));
    }

    [Fact]
    public void StarsPayOnceAndTheThirdCompletesTheMission()
    {
        var mission = MissionDictionary.GetParam(1001)!;
        PlayDataManager.SetMissionPass(mission);
        PlayDataManager.SetMissionStarInfo(mission, [(0, 1), (1, 0), (4, 1)]);
        // A star that was earned stays when a later battle reports 0 for it, and a repeated star
        // isn't counted again. That leaves types 0 and 4, which makes 2.
        PlayDataManager.SetMissionStarInfo(mission, [(0, 0), (1, 0), (4, 1)]);
        Assert.Equal(
            (2, 1, 0, 1),
            (PlayDataManager.GetStarCount(mission), PlayDataManager.GetStarState(mission, 0), PlayDataManager.GetStarState(mission, 1),
                PlayDataManager.GetStarState(mission, 4)));
        // The call without arguments gives the chapter that has a reward waiting: 1 for mission
        // 1001 here, and 2 after the star for 2101 below.
        Assert.Equal(
            (true, true, false, 1),
            (PlayDataManager.HasCanGetRwd(1001), PlayDataManager.HasCanGetRwdByChapter(1),
                PlayDataManager.HasCanGetRwdByChapterWithMode(1, MissionMode.Hard), PlayDataManager.HasCanGetRwd()));

        // With two stars the claim pays what is due, but the mission stays at Pass. GetReward is
        // reached only by the claim after the third star.
        PlayDataManager.GetMissionFinishReward(1001);
        Assert.Equal(
            (false, MissionFinishState.Pass, 1),
            (PlayDataManager.HasCanGetRwd(1001), PlayDataManager.GetMissionFinishState(1001), PlayDataManager.GetData("MissionFinishRwd_10012")));
        // Five star types are set one by one, two of them for the second time, and the count still
        // ends at 3.
        for (var type = 0; type < 5; type++)
            PlayDataManager.SetMissionStarInfo(mission, [(type, 1)]);
        Assert.Equal((3, true), (PlayDataManager.GetStarCount(mission), PlayDataManager.HasCanGetRwd(1001)));
        PlayDataManager.GetMissionFinishReward(1001);
        Assert.Equal((false, MissionFinishState.GetReward), (PlayDataManager.HasCanGetRwd(1001), PlayDataManager.GetMissionFinishState(1001)));
        // A malformed reward entry is logged and does not stop the claim. An error that doesn't
        // name that entry fails the test.
        Assert.All(game.Errors, static error => Assert.Contains("broken", error));

        PlayDataManager.SetMissionStarInfo(MissionDictionary.GetParam(2101)!, [(0, 1)]);
        Assert.Equal(2, PlayDataManager.HasCanGetRwd());
    }

    [Fact]
    public void EachVideoDoublesOnlyItsOwnReward()
    {
        int[] rewards = [1, 2, 3, 4];
        foreach (var reward in (int[])[2, 2, 4, 3])
            PlayDataManager.SetADCompleted(1001, reward);
        Assert.Equal([false, true, true, false], rewards.Select(reward => PlayDataManager.CheckMissionAD(1001, reward)));
        // The rewards share one number with a decimal digit for each: reward 2 stands as 10 and
        // reward 3 as 100, together 110. The second call for reward 2 adds nothing, and reward 4
        // leaves no trace.
        Assert.Equal(110, PlayDataManager.GetData("MissionRewardADnum_1001"));
    }

    [Fact]
    public void EachPlanetRemembersItsCurrentMission()
    {
        // On a new save planet 2 has no mission of its own to show, so the first mission 1001 is
        // returned for it. The 1003 is the last mission of planet 1.
        Assert.Equal((1, 1001, 1003), (PlayDataManager.GetLastPlanetID(), PlayDataManager.GetPlanetMissionID(2), PlayDataManager.GetNextPlanetFirstMission()));
        foreach (var id in (int[])[1001, 1002, 1003, 2001, 2002])
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        Assert.Equal((2, 2002, -1), (PlayDataManager.GetLastPlanetID(), PlayDataManager.GetPlanetMissionID(2), PlayDataManager.GetNextPlanetFirstMission()));
        var chapter = ChapterDictionary.GetParam(1)!;
        // The current mission is kept per track: planet 1 was left at 1003 on the normal track,
        // while its hard track still stands at the first mission.
        Assert.Equal(
            (1003, 1101),
            (PlayDataManager.GetPlanetMissionID(chapter, MissionMode.Normal), PlayDataManager.GetPlanetMissionID(chapter, MissionMode.Hard)));
        // Counts the steps along NextMissionID. From 1002 the way to 3001 leads over 1003, 2001
        // and 2002, which makes 4.
        Assert.Equal(
            (1, 2, 4),
            (PlayDataManager.GetDicToStage(1001, 1002), PlayDataManager.GetDicToStage(1002, 2001), PlayDataManager.GetDicToStage(1002, 3001)));
        // Mission id 0 counts as no condition. Mission 3001 is open after 2002 but not won, and
        // being open is not enough.
        Assert.Equal((true, false), (PlayDataManager.CheckPassWithUnlock(0, false), PlayDataManager.CheckPassWithUnlock(3001, false)));
        Assert.Equal(
            (true, true),
            (PlayDataManager.CheckPassWithUnlock(UIEnum.ExploreUI, false), PlayDataManager.CheckPassWithUnlock(UIEnum.LuckyDrawUI, false)));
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
        // Replays the flights in the order written. The sign is read from the text and the id from
        // its absolute value, so -2002 is a defeat in mission 2002.
        foreach (var flight in flown.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (flight == ">")
            {
                PlayDataManager.MoveToNextMission();
                continue;
            }

            var mission = MissionDictionary.GetParam(Math.Abs(int.Parse(flight)))!;
            // The mission must be chosen before its result is recorded, because the last planet
            // and its current mission are what home shows afterwards.
            PlayDataManager.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
            if (flight[0] == '-')
                PlayDataManager.RecordLossAndOfferEasierMission(mission);
            else
                PlayDataManager.SetMissionPass(mission);
            // Reloading after each battle proves that the way on is kept in the save and not just
            // in memory. The continue above skips this step for a ">".
            PlayDataManager.OnInit(PlayDataManager.OnSave(), isNewSave: false);
        }

        // Home has nothing to lead to if it already shows the next mission, so rows such as 1003,
        // 1003 need no explicit false. The false is written out where the two differ and a defeat
        // holds home back.
        leadsOn &= next != shown;
        Assert.Equal(
            (shown, next, leadsOn),
            (PlayDataManager.GetPlanetMissionID(PlayDataManager.GetLastPlanetID()), PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
        // MoveToNextMission returns null when no move is pending.
        Assert.Equal(leadsOn ? next : null, PlayDataManager.MoveToNextMission()?.id);
        // The move uses up the pending state but keeps the target, so a second call would not lead
        // the player further.
        Assert.Equal((next, false), (PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
    }

    [Fact]
    public void AfterTheWholeCampaignHomeStaysAtTheLastWonMission()
    {
        // The list ends with 3201, so that is the last mission won, and no unwon mission is left
        // to lead to.
        MissionDictionary.GetParamList().ForEach(PlayDataManager.SetMissionPass);
        Assert.Equal((MissionDictionary.GetParamList()[^1].id, false), (PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
        foreach (var again in (int[])[1002, 3001])
        {
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(again)!);
            Assert.Equal((again, false), (PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
        }

        // Marks mission 3201 as new.
        PlayDataManager.SetData("P_M23201", (int)MissionFinishState.Unlock);
        // The raw entry takes effect on loading, which then finds an unwon mission and makes home
        // lead there.
        PlayDataManager.OnInit(PlayDataManager.OnSave(), isNewSave: false);
        Assert.Equal((3201, true), (PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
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
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(id)!);
        // Together with the two raw entries below, this replaces what the wins above recorded. The
        // reload must then work out the way on by itself: a stored 3001, which asks for 50, still
        // gives way to 1101, which asks for 20. If 3001 itself is chosen, home stays there, since
        // it is open and not yet won.
        PlayDataManager.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(chosen), chosen);
        PlayDataManager.SetData("NextPlanetMission", wayOn);
        PlayDataManager.SetData("LeftMission", 0);
        PlayDataManager.OnInit(PlayDataManager.OnSave(), isNewSave: false);
        Assert.Equal((next, isLedOn), (PlayDataManager.GetNextMissionID(), PlayDataManager.HasPendingNextMission));
    }

    [Fact]
    public void EndlessLevelsAndDifferentBossesCountOnlyOnce()
    {
        AddRows(EndlessLevelDictionary.Instance, """{"id":200001}""", """{"id":200002}""");
        for (var i = 0; i < 3; i++)
        {
            PlayDataManager.SetEndlessLevelPass();
            // Claimed between the second and the third win, so that the third would show if it set
            // the claimed state 3 back to 2. It also has no further level to open, so the count
            // stays at 2.
            if (i == 1)
                PlayDataManager.GetEndlessRwd(200002);
        }

        Assert.Equal(
            (200002, 2, 2, 3),
            (PlayDataManager.GetCurEndlessLevelID(), PlayDataManager.GetTotalPassLevelCount(), PlayDataManager.GetEndlessLevelState(200001),
                PlayDataManager.GetEndlessLevelState(200002)));
        // Boss 7 is beaten twice and boss 8 once. The overall count takes different bosses, the
        // single count takes victories, and both come to 2.
        foreach (var boss in (int[])[7, 7, 8])
            PlayDataManager.AddBeatBossCount(boss);
        Assert.Equal((2, 2), (PlayDataManager.GetAllBeatCount(), PlayDataManager.GetSingleBeatCount(7)));
    }
}
