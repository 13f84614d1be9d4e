/*
 * Tests the rules of ChallengeControl by direct calls, without opening windows. A test adds small
 * JSON rows to the static dictionaries, sets saved values by their keys, calls the control and
 * reads back what it stored or returned. xUnit creates the class anew for each test case, so the
 * constructor's GameRun and rows come before every case, and Dispose ends that game after it.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ChallengeTests : IDisposable
{
    private readonly GameRun game = new();

    public ChallengeTests()
    {
        // Item 7 is the item that the endless lane rows below pay out.
        AddRows(STRItemDictionary.Instance, """{"id":7,"Type":2}""");
        AddRows(StageDictionary.Instance, """{"id":1001}""");
    }

    /// <summary>
    /// The property has the same name as its type, which C# allows. It asks for the instance at
    /// each use, so no test holds on to one from an earlier game.
    /// </summary>
    private static ChallengeControl ChallengeControl => ChallengeControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A win opens the difficulty after the one played, up to 2. The second win repeats the same
    /// difficulty and must open nothing more: with degree 0, two wins store 1 and not 2.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    public void BeatingABossUnlocksItsNextDifficulty(int degree, int open)
    {
        (ChallengeControl.CurBossInfo, ChallengeControl.CurSelectDegree) = (new BossInfo { id = 100007 }, degree);
        // Only one try is left for two wins, so the 0 expected below also shows that the remaining
        // count doesn't become negative.
        DailyDataControl.I.SetData("Daily_ChallengeCount_1", 1);
        Assert.True(ChallengeControl.CheckBossFirstKill());
        ChallengeControl.WinBoss();
        ChallengeControl.WinBoss();
        Assert.Equal((open, false, 0, 2), (PlayDataControl.GetData("BeatSingleBossDegree_100007"), ChallengeControl.CheckBossFirstKill(),
            ChallengeControl.GetRemainChallengeCount(1), PlayDataManager.Instance.GetSingleBeatCount(100007)));
        Assert.Equal((100007, degree), (ChallengeControl.GetCurBossID(), PlayDataControl.GetData("LastBossDegree")));
    }

    [Fact]
    public void EachDayBringsAnotherUnlockedBoss()
    {
        AddRows(BossInfoDictionary.Instance,
            """{"id":100001,"missionID":1005,"w":1}""",
            """{"id":100002,"missionID":1007,"w":1}""",
            """{"id":100003,"missionID":1010,"w":1}""");
        // These marks belong to missions 1005 and 1007. Mission 1010 gets none, so boss 100003
        // stays locked and must not be picked.
        PlayDataControl.SetData("P_M21005", 2);
        PlayDataControl.SetData("P_M21007", 2);
        var picked = new List<int>();
        for (var day = 0; day < 4; day++)
        {
            ChallengeControl.RefreshBoss();
            picked.Add(PlayDataControl.GetData("CurBossID_"));
        }

        // Which boss comes first is left open. With two unlocked bosses and no repeat on the next
        // day, the picks have to alternate.
        Assert.Equal([picked[0], picked[1], picked[0], picked[1]], picked);
        Assert.Equal([100001, 100002], picked.Distinct().Order());
    }

    [Fact]
    public void EachBossOffersHisNextReward()
    {
        AddRows(BossRewardDictionary.Instance,
            """{"id":101,"bossID":2,"count":1}""", """{"id":102,"bossID":2,"count":3}""", """{"id":201,"bossID":1,"count":1}""",
            """{"id":1,"bossID":-1,"count":1}""", """{"id":301,"bossID":3,"count":1}""");
        PlayDataManager.Instance.AddBeatBossCount(2);
        // The list holds three rewards, one for each bossID and in the order of these IDs. Reward
        // 301 of boss 3 finds no place yet.
        Assert.Equal([1, 201, 101], ChallengeControl.GetBossRwdIDLst());
        Assert.True(ChallengeControl.IsBossHasRwdCanGet());
        ChallengeControl.UpdateBossRwdStep(101);
        ChallengeControl.UpdateBossRwdStep(1);
        // Reward 101 gives way to 102, the next one of boss 2. Reward 1 has no successor, so its
        // place goes to 301.
        Assert.Equal([201, 102, 301], ChallengeControl.GetBossRwdIDLst());
        // Reward 102 needs three wins, but boss 2 was beaten once.
        Assert.False(ChallengeControl.IsBossHasRwdCanGet());
    }

    [Fact]
    public void InfinityBoxesAreSavedUntilOpened()
    {
        // Only box 1 is sent with clear, so it starts a new list. Boxes 2 and 3 are then put in
        // front of it, which gives 3, 2, 1.
        foreach (var box in (int[])[1, 2, 3])
            ChallengeControl.SetTempBoxData(new UserItemData(box, 1), clear: box == 1);
        // Loads the list again as after a login, so the assertion sees what was saved and not just
        // what was in memory.
        ChallengeControl.InitAfterLogin();
        Assert.Equal([3, 2, 1], ChallengeControl.InfinityBoxData.Select(static box => box.ID));
        ChallengeControl.SetTempBoxData(new UserItemData(4, 1), clear: true);
        ChallengeControl.InitAfterLogin();
        Assert.Equal([4], ChallengeControl.InfinityBoxData.Select(static box => box.ID));
        ChallengeControl.ClearBoxData();
        ChallengeControl.InitAfterLogin();
        Assert.Empty(ChallengeControl.InfinityBoxData);
    }

    /// <summary>
    /// An expected entry is a mission and the index of a wave, counted from 0. Kind 0 gives the
    /// first two waves of the missions before the chapter's last one, kind 1 gives the last wave of
    /// those missions, and kind 2 the last wave of the last mission. Kind 5 gives nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "1001 0,1001 1,1002 0,1002 1")]
    [InlineData(1, "1001 2,1002 2")]
    [InlineData(2, "1003 2")]
    [InlineData(5, "")]
    public void RandomWavesAreDrawnFromMissionsByKind(int kind, string possible)
    {
        const string Waves = """[{"ATKCoe":0},{"ATKCoe":1},{"ATKCoe":2}]""";
        // The constructor has already added a row 1001 without waves. The expected results need
        // this later row to take its place.
        for (var id = 1001; id <= 1003; id++)
            AddRows(StageDictionary.Instance, $$"""{"id":{{id}},"enemyTeamIDs":{{Waves}}}""");
        AddRows(ChapterDictionary.Instance, """{"id":1,"Missions":[1001,1002,1003]}""");
        // Wave numbers start at 1 here, so 1 and 2 become the indexes 0 and 1. No mission has a
        // ninth wave, so 9 must add nothing.
        AddRows(InfinityRateDictionary.Instance, """{"id":1,"rate":5,"randomChapter":[1],"randomWave":[1,2,9]}""", """{"id":2,"rate":6}""");
        AddRows(InfinityWaveDictionary.Instance, $$"""{"id":10000,"randomType":{{kind}},"enemyRate":[5]}""");
        // The draws are random. Sixty calls make it very unlikely that one of the at most four
        // possible waves is missed, so the whole set can be compared.
        var drawn = Enumerable.Range(0, 60)
            .SelectMany(static _ => ChallengeControl.PVPModelWaves(1, 3))
            .Select(static wave => wave.Replace('_', ' ')).Distinct().Order();
        Assert.Equal(possible, string.Join(',', drawn));
        Assert.Equal(possible.Length > 0, ChallengeControl.SetChildWavesByWave(InfinityWaveDictionary.GetParam(10000)) is not null);
        // Rate 6 has a row, but the row names no chapters to draw from, so the result is null.
        Assert.Null(ChallengeControl.SetChildWavesByWave(new InfinityWave { enemyRate = [6] }));
    }

    [Fact]
    public void UnclaimedEndlessLaneRewardsAreMailedWhenTheLaneCloses()
    {
        // With the level at 200011, the reward of 200005 is already taken, that of 200010 is due,
        // and 200015 is not reached yet.
        AddRows(EndlessRewardDictionary.Instance,
            """{"id":200005,"rewardLst":[7,20]}""",
            """{"id":200010,"rewardLst":[7,40]}""",
            """{"id":200015,"rewardLst":[7,60]}""");
        AddRows(EndlessRankDictionary.Instance,
            """{"id":1,"levelSection":[200001,200010],"rewardLst":[7,1]}""",
            """{"id":2,"levelSection":[200011,200020],"rewardLst":[7,2]}""");
        AddRows(EndlessLevelDictionary.Instance, [.. Enumerable.Range(200001, 20).Select(static id => $$"""{"id":{{id}}}""")]);
        // The player has just lit the tenth lamp.
        SetDataManager.Instance.SetData("EndlessLevelID_", 200011);
        PlayDataControl.SetData("EndlessLevelFinish_200001", 2);
        PlayDataManager.Instance.GetEndlessRwd(200005);
        ChallengeControl.EndlessRewardsMail();
        Assert.Empty(TempDataManager.Instance.GetUserMailData());

        AddRows(JumpUICheckDictionary.Instance, """{"id":12,"EnumCount":11,"LevelLimit":0}""", """{"id":61,"EnumCount":60,"LevelLimit":0}""");
        // Two weeks have ended, and their rewards were not fetched.
        DailyDataControl.I.SetData(StrConst.SendRankRwd, 2);
        // The second call must not send the same rewards again, so one mail is expected after
        // both.
        ChallengeControl.EndlessRewardsMail();
        ChallengeControl.EndlessRewardsMail();
        // The mail also contains the reward of the last week, which an earlier version left out.
        Assert.Equal(["7_40;7_6"], GetMailedRewards());
        // This value lets another mail go out. It contains only one week's reward, 7_2, because
        // the lamp reward and the earlier weeks were paid by the first mail.
        PlayDataControl.SetData("EndlessMail", 1);
        ChallengeControl.EndlessRewardsMail();
        ChallengeControl.EndlessRewardsMail();
        Assert.Equal(["7_40;7_6", "7_2"], GetMailedRewards());
        Assert.Empty(ChallengeControl.GetEndlessUnGetedRwdIDLst());

        // The lane is closed now, so no badge may ask the player to take its reward.
        SetDataManager.Instance.SetData("EndlessLevelID_", 200016);
        // Level 200016 lies beyond 200015, so that lamp's reward is now due, and yet the badge
        // must count 0.
        Assert.Single(ChallengeControl.GetEndlessUnGetedRwdIDLst());
        Assert.Equal(0, new RedDotTrigger_Endless_Rwd().GetBadgeCount(null));

        // An attachment is written as item_count, with entries parted by semicolons. 7_6 is three
        // weeks of the second rank's reward of 2.
        static IEnumerable<string> GetMailedRewards() => TempDataManager.Instance.GetUserMailData().Values.Select(static mail => mail.attachment);
    }
}
