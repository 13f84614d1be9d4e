/*
 * Checks how pilots are unlocked, levelled and given stars, and how their attributes, goals and
 * shared ranks are worked out. The constructor fills the item and pilot tables with small round
 * numbers, from which the expected values can be calculated by hand, and starts recording the
 * pilot events. The tests then act through the pilot controller and compare items, stored data and
 * the recorded events.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class PilotTests : IDisposable
{
    private const int BadgesItemId = 60;

    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public PilotTests()
    {
        // The three lessons give 100, 1000 and 10000 experience, and item 60 is the badge that
        // pays for pilots and stars.
        AddRows(STRItemDictionary.Instance,
            """{"id":3001,"ItemEffectArray":[{"values":["100"]}]}""", """{"id":3002,"ItemEffectArray":[{"values":["1000"]}]}""",
            """{"id":3003,"ItemEffectArray":[{"values":["10000"]}]}""", """{"id":60}""");
        // Unlocking costs 5 badges. LevelType 1 points to the level rows from 10001 on.
        for (var id = 1; id <= 10; id++)
            AddRows(PilotShowConfigDictionary.Instance, $$"""{"id":{{id}},"LevelType":1,"Rare":3,"UnlockItems":[60,5]}""");
        for (var level = 1; level <= 6; level++)
            AddRows(PilotLevelConfigDictionary.Instance, $$"""{"id":{{10000 + level}},"Exp":{{100 * level}},"Hp":{{10 * level}},"Attack":{{level}}}""");
        // The id is the star times 100 plus the pilot, so 205 is star 2 of pilot 5. Pilot 5 has no
        // row for star 3 and pilot 3 none for star 2, which ends their way up.
        AddRows(PilotStarConfigDictionary.Instance,
            """{"id":105,"PilotId":5,"MaxLevel":4,"Consume":[60,2],"PieceChange":[60,20],"Attribute":"1_100,267_7,44_5,44_6,2_9,broken","Effect":77}""",
            """{"id":205,"PilotId":5,"MaxLevel":6,"Consume":[60,2],"PieceChange":[60,30],"Attribute":"24_8"}""",
            """{"id":103,"PilotId":3,"MaxLevel":5,"Attribute":"11_50"}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args =>
        {
            // Lets through three kinds of event and keeps their arguments as text, so
            // "A_PilotCount 1 3" is the event, the amount 1 and the rarity 3.
            if (args is [PlayEvent.A_PilotCount or PlayEvent.A_Pilot_Level_ or PlayEvent.A_Pilot_Star_, ..])
                recordedEvents.Add(string.Join(' ', args));
        });
    }

    private static PilotControl PilotControl => PilotControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void APilotIsPaidForOnceAndDuplicatesBecomePieces()
    {
        Assert.False(PilotControl.TryUnlockPilot(5));
        UserItemControl.OnlyAddItem(BadgesItemId, 9);
        // The calls run from left to right, so the second one meets a pilot that is already owned.
        // One payment leaves 9 - 5 = 4 badges, and the unknown pilot 99 costs nothing.
        Assert.Equal((true, false, false), (PilotControl.TryUnlockPilot(5), PilotControl.TryUnlockPilot(5), PilotControl.TryUnlockPilot(99)));
        Assert.Equal((4, 5, 1), (UserItemControl.GetItemNum(BadgesItemId), PilotControl.GetBattlePilot(), PilotControl.GetPilotStar(5)));

        // Raised to star 2 so that a repeated unlock would be noticed if it set the star back to
        // 1.
        PilotControl.GetPilotData(5)!.Star = 2;
        PilotControl.SetBattlePilot(0);
        PilotControl.UnlockPilot(5, star: 1, level: 1);
        PilotControl.UnlockPilot(99, star: 1, level: 1);
        // The duplicate brings the 20 badges of the star 1 row, not the 30 of star 2, so 4 + 20 =
        // 24. It sends no second event.
        Assert.Equal((24, 5, 2), (UserItemControl.GetItemNum(BadgesItemId), PilotControl.GetBattlePilot(), PilotControl.GetPilotStar(5)));
        Assert.Equal(["A_PilotCount 1 3"], recordedEvents);
    }

    /// <summary>
    /// Small lessons are used first if they suffice, otherwise a larger one replaces them: for
    /// 10600 the 600 above one large lesson exceeds five small ones, so two large ones are taken.
    /// If everything held is too little, the first count is 1000 above the held one and the worth
    /// is 0. In the largest case, 214748 large and 4 middle lessons make 2,147,484,000, which is
    /// cut to the highest int.
    /// </summary>
    [Theory]
    [InlineData("5 2 1", 1500, "5 1 0", 1500)]
    [InlineData("5 2 1", 2600, "0 0 1", 10000)]
    [InlineData("5 2 1", 12450, "5 2 1", 12500)]
    [InlineData("5 2 1", 12501, "1005 2 1", 0)]
    [InlineData("0 0 0", 1, "1000 0 0", 0)]
    [InlineData("5 2 1", -9, "0 0 0", 0)]
    [InlineData("0 2000000000 2000000000", 2147483647, "0 4 214748", 2147483647)]
    [InlineData("5 0 3", 10600, "0 0 2", 20000)]
    [InlineData("5 1 0", 600, "0 1 0", 1000)]
    public void ExperienceIsTakenFromTheItemsThatWasteLeast(string held, int need, string taken, int worth)
    {
        AddLessons(held);
        var pairs = PilotControl.GetUseExp(need, out var total);
        // The result is a flat list of item id and count in turn, with an entry for a lesson even
        // if none of it is used.
        Assert.Equal([3001, 3002, 3003], pairs.Chunk(2).Select(static pair => pair[0]));
        Assert.Equal((taken, worth), (string.Join(' ', pairs.Chunk(2).Select(static pair => pair[1])), total));
    }

    [Fact]
    public void ExperienceAboveTheLevelLimitIsKeptForOtherPilots()
    {
        PilotControl.UnlockPilot(5, star: 1, level: 1);
        PilotControl.UnlockPilot(3, star: 1, level: 1);
        Assert.False(PilotControl.UpLevelPilotNew(5, 1));
        AddLessons("3 1 0");
        // Level 1 costs 100 and level 2 costs 200, so two levels cost 300. Three levels are
        // possible because star 1 ends at level 4, although 1300 would pay for more than their
        // 600.
        Assert.Equal((300, 3, 1300), (PilotControl.GetPilotUpLevelCost(5, 2), PilotControl.GetPilotUpLevelCount(5), PilotControl.GetTotalExp()));
        Assert.True(PilotControl.UpLevelPilotNew(5, 2));
        // Three small lessons pay the 300 exactly, so the large one is not touched.
        Assert.Equal((2 + 1, 0, 1), (PilotControl.GetPilotData(5)!.Level, UserItemControl.GetItemNum(3001), UserItemControl.GetItemNum(3002)));

        // Two more levels cost 700, but the pilot's star allows only one of them.
        Assert.True(PilotControl.UpLevelPilotNew(5, 2));
        // The lesson of 1000 is used up for one level at 300, and the other 700 go into the store
        // that the pilots share.
        Assert.Equal((4, 700), (PilotControl.GetPilotData(5)!.Level, PlayDataControl.I.GetData("PilotExp_")));
        Assert.False(PilotControl.UpLevelPilotNew(5, 1));
        Assert.True(PilotControl.UpLevelPilotNew(3, 1));
        // One level was asked for, but the stored 700 carry pilot 3 over three levels for 100 +
        // 200 + 300, up to its level 4, and 100 remain.
        Assert.Equal((4, 100), (PilotControl.GetPilotData(3)!.Level, PlayDataControl.I.GetData("PilotExp_")));
        // The first two events are the unlocks. After them comes one event per level gained, not
        // one per call.
        Assert.Equal(
            ["A_Pilot_Level_ 1 5", "A_Pilot_Level_ 1 5", "A_Pilot_Level_ 1 5", "A_Pilot_Level_ 1 3", "A_Pilot_Level_ 1 3", "A_Pilot_Level_ 1 3"],
            recordedEvents[2..]);

        // The sum is far above the range of int and must stop at its highest value instead of
        // turning negative.
        AddLessons("2000000000 2000000000 2000000000");
        Assert.Equal(int.MaxValue, PilotControl.GetTotalExp());
    }

    [Fact]
    public void NoStarIsPaidForAboveTheHighestStar()
    {
        PilotControl.UnlockPilot(5, star: 1, level: 4);
        Assert.False(PilotControl.UpStarPilot(5));
        UserItemControl.OnlyAddItem(BadgesItemId, 10);
        Assert.Equal((true, false), (PilotControl.CheckPilotCanUpStar(5), PilotControl.CheckPilotCanUpStar(3)));
        // The first step costs 2 of 10 badges. The second is refused although 8 are left, because
        // no row for star 3 exists, and pilot 3 isn't owned.
        Assert.Equal((true, false, false), (PilotControl.UpStarPilot(5), PilotControl.UpStarPilot(5), PilotControl.UpStarPilot(3)));
        Assert.Equal((2, 4, 8), (PilotControl.GetPilotStar(5), PilotControl.GetPilotData(5)!.Level, UserItemControl.GetItemNum(BadgesItemId)));
        Assert.Equal("A_Pilot_Star_ 1 5", recordedEvents[^1]);
        // A goal kind of 3 and a pilot that isn't owned fail even with a goal of 0.
        Assert.Equal(
            (true, true, false, false),
            (PilotControl.CheckPilotMission(5, ShipMission.Star, 2), PilotControl.CheckPilotMission(5, ShipMission.Level, 4),
                PilotControl.CheckPilotMission(5, (ShipMission)3, 0), PilotControl.CheckPilotMission(3, ShipMission.Own, 0)));
    }

    /// <summary>
    /// Health and attack of the level are added only if the star's text names that attribute. Star
    /// row 105 at level 2 gives 100 + 20 health and 7 + 2 attack, while 205 names neither and gives
    /// just its 8. Of a repeated attribute the last value counts, so 44 gives 6. An unknown level
    /// or star gives zeros.
    /// </summary>
    [Theory]
    [InlineData(105, 2, "120 9 0 0 0 0 0 6 0")]
    [InlineData(205, 2, "0 0 0 8 0 0 0 0 0")]
    [InlineData(105, 7, "0 0 0 0 0 0 0 0 0")]
    [InlineData(305, 1, "0 0 0 0 0 0 0 0 0")]
    public void StarAndLevelGiveAttributes(int star, int level, string values)
        => Assert.Equal(values, string.Join(' ', PilotControl.GetPilotData(star, level)));

    [Fact]
    public void AllOwnedPilotsAddTheirAttributes()
    {
        PilotControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
        PilotControl.UnlockPilot(5, star: 1, level: 2);
        PilotControl.UnlockPilot(3, star: 1, level: 4);
        // Nothing forces a new calculation here, so the unlocks after Init must reach the sum by
        // themselves. Pilot 3 adds 50 + 4 attack but no health, since its star row names none.
        var sum = PlayerPropertiesManager.Instance.GetAll(force: false);
        Assert.Equal((120, 9 + 54), (sum.HP, sum.Attack));
    }

    [Fact]
    public void TheChosenPilotIsListedFirstAndBringsASkill()
    {
        foreach (var id in (int[])[3, 5, 9])
            PilotControl.UnlockPilot(id, star: 1, level: 1);
        PilotControl.SetBattlePilot(5);
        // The chosen pilot leads, then come the other owned ones, here 9 before 3, and then the
        // rest by rising id.
        Assert.Equal([5, 9, 3, 1, 2, 4, 6, 7, 8, 10], PilotControl.GetPilotList());
        Assert.Equal([77], PilotControl.GetBattlePilotBuffList(5));
        Assert.Empty(PilotControl.GetBattlePilotBuffList(1));
        Assert.Equal(
            (true, false),
            (PilotControl.IsPilotInBattle(PilotShowConfigDictionary.GetParam(5)!), PilotControl.IsPilotInBattle(PilotShowConfigDictionary.GetParam(3)!)));
    }

    [Fact]
    public void TheFreeDrawIsCountedDownInHours()
    {
        CountdownManager.Instance.OnInit(null, isNewSave: false);
        Assert.Equal((true, "00:00:00"), (PilotControl.HasPilotFree(), PilotControl.GetPilotFreeTime()));
        // 82861 seconds are 23 hours (82800), one minute and one second.
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_PilotFree, CountdownManager.UnitTime + 82_861, MyGlobalEventType.CD_PilotFree, []);
        Assert.Equal((false, "23:01:01"), (PilotControl.HasPilotFree(), PilotControl.GetPilotFreeTime()));
    }

    [Fact]
    public void GoalsFollowOneAnotherAndEachPaysOnce()
    {
        AddRows(PilotCollectRewardDictionary.Instance,
            """{"id":11,"MS":1,"Type":"A_PilotCount","Num":1,"Rewards":[60,1]}""", """{"id":21,"MS":2,"Type":"other","Num":1}""",
            """{"id":12,"MS":1,"Type":"A_PilotCount","Num":2,"Rewards":[60,2]}""", """{"id":13,"MS":1,"Type":"A_PilotCount","Num":9}""");
        PlayDataControl.I.SetData("A_PilotCount", 2);
        // The goals are judged at login, so the count has to be set before this call.
        PilotControl.InitAfterLogin();
        Assert.Equal(
            (11, 21, true, 2),
            (PilotControl.GetCurCollect(1)!.id, PilotControl.GetCurCollect(2)!.id, PilotControl.CheckMissionRedDot(), PilotControl.GetMissionProgress(13)));
        Assert.Null(PilotControl.GetCurCollect(3));

        var refreshes = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.Pilot_MissionRefresh, _ => refreshes++);
        // Goal 13 needs 9 pilots and is refused, the second claim of 11 pays nothing, and 99 is
        // unknown. Two claims succeed and bring 1 + 2 = 3 badges.
        foreach (var id in (int[])[13, 11, 11, 12, 99])
            PilotControl.ClaimMission(id);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal(
            (2, 3, 13, false),
            (refreshes, UserItemControl.GetItemNum(BadgesItemId), PilotControl.GetCurCollect(1)!.id, PilotControl.CheckMissionRedDot()));

        PlayDataControl.I.SetData("A_PilotCount", 9);
        // Writing the count directly doesn't change the goal's state. The login below does, and
        // after the claim the last goal stays the current one with state 2.
        Assert.Equal(0, PilotControl.GetMissionState(13));
        PilotControl.InitAfterLogin();
        PilotControl.ClaimMission(13);
        PilotControl.InitAfterLogin();
        Assert.Equal((13, 2), (PilotControl.GetCurCollect(1)!.id, PilotControl.GetMissionState(13)));
    }

    /// <summary>
    /// Below the first threshold of 5 the first rank already holds. The improvement lists attribute
    /// and value before and after, and leaves out the unchanged 11. From 502 to 503, whose
    /// attributes stand in another order, it is empty, and the highest rank is its own successor.
    /// </summary>
    [Theory]
    [InlineData(2, 501, 502, "1 100 1 150", 100)]
    [InlineData(9, 501, 502, "1 100 1 150", 100)]
    [InlineData(10, 502, 503, "", 150)]
    [InlineData(30, 503, 503, "", 200)]
    public void TheStarsOfAllPilotsTogetherGiveARank(int stars, int rank, int next, string improvement, int health)
    {
        AddRows(PilotGroupRankDictionary.Instance,
            """{"id":501,"Type":1,"Num":5,"Attribute":"11_20,1_100"}""", """{"id":502,"Type":1,"Num":10,"Attribute":"11_20,1_150"}""",
            """{"id":503,"Type":1,"Num":30,"Attribute":"1_200,11_30"}""", """{"id":601,"Type":2,"Num":1,"Attribute":""}""");
        // Written straight into the collection so that the stars of both pilots add up to the
        // wanted number. The login below then works out the ranks.
        PilotControl.GetAllPilot()[3] = new UserPilotData(3, stars - 1, 1);
        PilotControl.GetAllPilot()[5] = new UserPilotData(5, 1, 1);
        PilotControl.InitAfterLogin();
        Assert.Equal((rank, next), (PilotControl.GetCurentUnityPowerStarRank()!.id, PilotControl.GetNextUnityPowerStarRank()!.id));
        Assert.Equal(improvement, string.Join(' ', PilotControl.GetUnityPowerStarImproveAttribute() ?? []));
        Assert.Equal((601, 0), (PilotControl.GetCurrentUnityPowerLvRank()!.id, PilotControl.GetUnityPowerLvAttribute().Length));
        Assert.Null(PilotControl.GetUnityPowerLvImproveAttribute());

        var sum = new PropertiesDic();
        PilotControl.AddAttributesTo(sum);
        // Only pilot 5 brings health, 100 + 10 at level 1, and the rank adds its own, so the first
        // row gives 210.
        Assert.Equal(PilotControl.GetPilotData(105, 1)[0] + health, sum.HP);
    }

    private static void AddLessons(string counts)
    {
        // The position picks the lesson, so "3 1 0" adds three of 3001 and one of 3002.
        foreach (var (place, count) in counts.Split(' ').Select(int.Parse).Index())
            UserItemControl.OnlyAddItem(3001 + place, count);
    }
}
