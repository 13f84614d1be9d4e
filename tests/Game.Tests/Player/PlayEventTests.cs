/*
 * Checks which saved counters each play event changes. A text table pairs an event number and an
 * optional id with the expected counters. The helper clears the counters, sends the event twice
 * and writes the result in the same form, so a table line can be compared with the answer as a
 * whole. The constructor prepares the ships, the pilot and the table rows from which levels, stars
 * and rarities in the counter names are taken.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class PlayEventTests : IDisposable
{
    private const int RecordedItemId = 5;
    private const int UnrecordedItemId = 6;

    // Each event is sent twice with an amount of 3. So a counter of 2 counts events, 6 adds up amounts, and 3 keeps the last amount.
    private const string ExpectedCounters = """
        1 50002: A_Ship_Level_Count 2, A_Ship_Level_10 2, A_Ship_Level_3_10 2
        1 50003: A_Ship_Level_Count 2
        2 50002: A_Ship_Star_Count 2, A_Ship_Star_4 2, A_Ship_Star_3_4 2
        3 7: A_WingmanLevel_Count 2, A_WingmanLevel_0 2, A_WingmanLevel_2_0 2
        4 7: A_WingmanStar_Count 2, A_Wingman_Star_1 2, A_Wingman_Star_2_1 2, A_Wingman_Star_2_Count 2
        366 11: A_Pilot_Level_Count 2, A_Pilot_Level_25 2, A_Pilot_Level_4_25 2
        367 11: A_Pilot_Star_Count 2, A_Pilot_Star_6 2, A_Pilot_Star_4_6 2
        365 4: A_PilotCount 3, A_PilotCount4 2
        390: MiLevel 1, A_MilitaryRank 1
        5 2: A_Solt_UpLevel_Count 2, A_Solt_UpLevel_2 3
        6 1: A_OpenSupply_Count 2, A_OpenSupply_1 6
        7 101: A_OpenEquipment_Count 2, A_OpenEquipment_101 6
        8 5: A_BuyItem_Count 2, A_BuyItem_5 6
        9 5: A_UseItem_5 6
        9 6: nothing
        23 5: A_GetItem_5 6
        23 6: nothing
        11 9: A_AD_Watch 6
        12: A_AD_Insert 6
        13: A_Equipment_Equip 2
        14: A_Equipment_Destroy 6
        15: A_Equipment_Mix 2
        17: A_BuyDailyGoods 2
        18: A_GetIdleReward 2
        19: A_AchievementObtain 2
        20: A_DailyTaskObtain 2
        21: A_ActivityObtain 2
        22: A_DailyLoginGame 2
        24: A_SevenDaySignLoginGame 6
        370: A_COSBoxCount 6
        371: A_COSShopCount 2
        380: D_ActivityLevelData 3
        400: A_LuckyDraw 3
        301 8: A_ExploreBoxEnlock 2, A_ExploreBoxEnlock_8 6
        302: A_ExploreUseFuel 6
        303: A_ExploreFuelNotEnought 2
        304 8: A_ExploreProgress_8 3
        100: B_KillEnemyCount 6
        201 1001: P_M1Count 2, P_M11001 2
        202 200001: P_InfinityMission_Pass_Count 2, P_InfinityMission_Pass_200001 2
        203 9: P_BossChallenge_Pass_Count 2, P_BossChallenge_Pass_9 2
        204 1: P_ResourceChallenge_Pass_Count 2, P_ResourceChallenge_Pass_1 2
        205 1001: P_Mission_Play_Count 2, P_M_P_1001 2
        206 9: P_BossChallenge_Play_Count 2, P_BossChallenge_Play_9 2
        207 200001: P_InfinityMission_Play_Count 2, P_InfinityMission_Play_200001 2
        208 1: P_ResourceChallenge_Play_Count 2, P_ResourceChallenge_Play_1 2
        214 1: P_SurPvp_Play_Count 2, P_SurPvp_Play_1 2
        213: P_NI_Play_ 6
        363: P_NI_Play_Pass_Count 3, P_InfinityMission_Pass_Count 2
        364: P_PVP_Play_Pass_Count 2
        """;

    /// <summary>
    /// These numbers must leave the save empty. An event that gets a counter has to move from here
    /// to the table above.
    /// </summary>
    private static readonly int[] UncountedEventIds = [10, 200, 209, 210, 211, 212, 215, 250, 305, 320, 330, 340, 362, 368, 999];

    private readonly GameRun game = new();

    public PlayEventTests()
    {
        AddRows(ShipShowDataDictionary.Instance, """{"id":50002,"Rare":3}""", """{"id":50003,"Rare":3}""");
        AddRows(WingmanDictionary.Instance, """{"id":7,"Rare":2,"StarMax":5}""");
        AddRows(PilotShowConfigDictionary.Instance, """{"id":11,"Rare":4}""");
        AddRows(militaryDictionary.Instance, """{"id":1}""");
        // The flags decide whether using or getting an item is counted, which is why events 9 and
        // 23 change a counter for item 5 and none for item 6.
        AddRows(STRItemDictionary.Instance, $$"""{"id":{{RecordedItemId}},"NoteUse":true,"NoteGet":true}""", $$"""{"id":{{UnrecordedItemId}}}""");
        // The star comes before the level: star 4 and level 10, which return in A_Ship_Star_4 and
        // A_Ship_Level_10. The ship below has level 11 and changes the total alone. Wingman 7
        // isn't given to the player, so its counters name level 0 and star 1.
        PlayerShipControl.I.GetAllShip()[50002] = new UserShipData(50002, 4, 10);
        PlayerShipControl.I.GetAllShip()[50003] = new UserShipData(50003, 4, 11);
        PilotControl.I.GetAllPilot()[11] = new UserPilotData(11, 6, 25);
        PlayDataControl.I.OnInit();
        // After an account is switched, everything must still be counted only once.
        MsgDispatcher.SendMessage("InitAfterLogin");
        // If a repeated login added another listener, events would count double and the 2s in the
        // table would become 4s.
        MsgDispatcher.SendMessage("InitAfterLogin");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryEventChangesItsOwnCounters()
    {
        // The raw string takes its line ends from the source text, so the table must be stored
        // with plain line feeds. A carriage return would stay at the end of each line and break
        // the comparison.
        var lines = ExpectedCounters.Split('\n');
        // The part before the colon is what gets sent, and the helper repeats it in its answer, so
        // a failure shows the event concerned.
        Assert.Equal(lines, lines.Select(static line => SendEventTwiceAndDescribeCounters(line[..line.IndexOf(':')])));
        Assert.Equal(
            UncountedEventIds.Select(static number => $"{number} 1: nothing"),
            UncountedEventIds.Select(static number => SendEventTwiceAndDescribeCounters($"{number} 1")));
        // A pilot's star event must also leave a log line, so this check has to follow the sending
        // above.
        Assert.Contains(
            game.LogLines,
            static line => line.Contains("养成点升级上报", StringComparison.Ordinal) && line.Contains("StarUp,对象:Pilot", StringComparison.Ordinal));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The id 404 has no table row, and the last case sends no id at all. Both must pass without a
    /// counter, even the overall one for its kind.
    /// </summary>
    [Theory]
    [InlineData(PlayEvent.A_Ship_Level_, 404)]
    [InlineData(PlayEvent.A_Pilot_Star_, 404)]
    [InlineData(PlayEvent.A_GetItem_, 404)]
    [InlineData(PlayEvent.A_Ship_Star_, null)]
    public void EventsWithUnknownIdsAreNotCounted(PlayEvent what, int? id)
        => Assert.EndsWith(": nothing", SendEventTwiceAndDescribeCounters($"{(int)what} {id}".TrimEnd()));

    // Sends the event with this number, and perhaps an id, and returns all counters that it has changed.
    private static string SendEventTwiceAndDescribeCounters(string line)
    {
        // An empty save removes the counters of the event before, so the answer holds just what
        // this event changes.
        PlayDataManager.Instance.OnInit(new PlayData_Save(), isNewSave: false);
        var numbers = line.Split(' ').Select(int.Parse).ToArray();
        // The amount 3 stands between the event and the id. Without an id the array ends after the
        // amount, so the receiver gets a shorter list and not a null.
        object?[] args = numbers is [var alone] ? [(PlayEvent)alone, 3] : [(PlayEvent)numbers[0], 3, numbers[1]];
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, args);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, args);
        // The counters are read from the save in its own order, so the table must name them in
        // that order too.
        var counters = PlayDataManager.Instance.OnSave().stringIntKVList!.ConvertAll(static counter => $"{counter.n} {counter.v}");
        return $"{line}: {(counters.Count > 0 ? string.Join(", ", counters) : "nothing")}";
    }
}
