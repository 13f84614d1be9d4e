/*
 * Translates an event into changes of saved counters by means of two tables. UpdateCounters looks
 * up the event's rules; for levels and stars of ships, wingmen and pilots it first finds the
 * current grade and rarity through ImprovedStats, adds them to the details and reports the
 * improvement. Each CounterRule then checks its condition, fills in its key and adds to or
 * replaces the number in PlayDataManager. The small Create methods at the end build the kinds of
 * rules that the table uses.
 */
namespace Proj_pavik;

/// <summary>
/// Changes the counters for each action of the player.
/// Their keys follow no rule, but must stay, because quests, achievements and saved data contain them.
/// </summary>
internal static class PlayEventCounters
{
    /// <summary>
    /// The keys that contain a level are counted only at multiples of this number, so level 10 has
    /// counters of its own and level 12 has none.
    /// </summary>
    private const int CountedLevelInterval = 5;

    /// <summary>
    /// All rules of an event must stand in one array, because a second entry for the same event
    /// would silently replace the first. For a ship of rarity 3 that reaches level 10, the first
    /// entry adds 1 to A_Ship_Level_Count, A_Ship_Level_10 and A_Ship_Level_3_10; at level 11 only
    /// A_Ship_Level_Count grows. Rules whose keys contain {grade} or {rare} need an entry in
    /// ImprovedStats too, since UpdateCounters fills in both values from there.
    /// </summary>
    private static readonly Dictionary<PlayEvent, CounterRule[]> Rules = new()
    {
        [PlayEvent.A_Ship_Level_] =
        [
            CreateCountRule("A_Ship_Level_Count"), CreateEveryFifthLevelRule("A_Ship_Level_{grade}"), CreateEveryFifthLevelRule("A_Ship_Level_{rare}_{grade}"),
        ],
        [PlayEvent.A_Ship_Star_] =
        [
            CreateCountRule("A_Ship_Star_Count"), CreateCountRule("A_Ship_Star_{grade}"), CreateCountRule("A_Ship_Star_{rare}_{grade}"),
        ],
        [PlayEvent.A_WingmanLevel_] =
        [
            CreateCountRule("A_WingmanLevel_Count"), CreateEveryFifthLevelRule("A_WingmanLevel_{grade}"),
            CreateEveryFifthLevelRule("A_WingmanLevel_{rare}_{grade}"),
        ],
        [PlayEvent.A_WingmanStar_] =
        [
            CreateCountRule("A_WingmanStar_Count"), CreateCountRule("A_Wingman_Star_{grade}"),
            CreateCountRule("A_Wingman_Star_{rare}_{grade}"), CreateCountRule("A_Wingman_Star_{rare}_Count"),
        ],
        [PlayEvent.A_Pilot_Level_] =
        [
            CreateCountRule("A_Pilot_Level_Count"), CreateEveryFifthLevelRule("A_Pilot_Level_{grade}"),
            CreateEveryFifthLevelRule("A_Pilot_Level_{rare}_{grade}"),
        ],
        [PlayEvent.A_Pilot_Star_] =
        [
            CreateCountRule("A_Pilot_Star_Count"), CreateCountRule("A_Pilot_Star_{grade}"), CreateCountRule("A_Pilot_Star_{rare}_{grade}"),
        ],
        [PlayEvent.A_PilotCount] = [CreateSetToAmountRule("A_PilotCount"), CreateCountRule("A_PilotCount{id}")],
        [PlayEvent.A_MilitaryRank] = [new("A_MilitaryRank", static _ => MilitaryControl.I.GetCurrentMilitaryId(), ReplacesValue: true)],
        [PlayEvent.A_Solt_UpLevel_] = [CreateCountRule("A_Solt_UpLevel_Count"), CreateSetToAmountRule("A_Solt_UpLevel_{id}")],

        [PlayEvent.A_OpenSupply_] = [CreateCountRule("A_OpenSupply_Count"), CreateAddAmountRule("A_OpenSupply_{id}")],
        [PlayEvent.A_OpenEquipment_] = [CreateCountRule("A_OpenEquipment_Count"), CreateAddAmountRule("A_OpenEquipment_{id}")],
        [PlayEvent.A_BuyItem_] = [CreateCountRule("A_BuyItem_Count"), CreateAddAmountRule("A_BuyItem_{id}")],
        [PlayEvent.A_UseItem] = [CreateAddAmountRule("A_UseItem_{id}") with { Condition = static details => GetItem(details) is { NoteUse: true } }],
        [PlayEvent.A_GetItem_] = [CreateAddAmountRule("A_GetItem_{id}") with { Condition = static details => GetItem(details) is { NoteGet: true } }],

        [PlayEvent.A_AD_Watch] = [CreateAddAmountRule("A_AD_Watch")],
        [PlayEvent.A_AD_Insert] = [CreateAddAmountRule("A_AD_Insert")],
        [PlayEvent.A_Equipment_Equip] = [CreateCountRule("A_Equipment_Equip")],
        [PlayEvent.A_Equipment_Destroy] = [CreateAddAmountRule("A_Equipment_Destroy")],
        [PlayEvent.A_Equipment_Mix] = [CreateCountRule("A_Equipment_Mix")],
        [PlayEvent.A_BuyDailyGoods] = [CreateCountRule("A_BuyDailyGoods")],
        [PlayEvent.A_GetIdleReward] = [CreateCountRule("A_GetIdleReward")],
        [PlayEvent.A_AchievementObtain] = [CreateCountRule("A_AchievementObtain")],
        [PlayEvent.A_DailyTaskObtain] = [CreateCountRule("A_DailyTaskObtain")],
        [PlayEvent.A_ActivityObtain] = [CreateCountRule("A_ActivityObtain")],
        [PlayEvent.A_DailyLoginGame] = [CreateCountRule("A_DailyLoginGame")],
        [PlayEvent.A_SevenDaySignLoginGame] = [CreateAddAmountRule("A_SevenDaySignLoginGame")],
        [PlayEvent.A_COSBoxCount] = [CreateAddAmountRule("A_COSBoxCount")],
        [PlayEvent.A_COSShopCount] = [CreateCountRule("A_COSShopCount")],
        [PlayEvent.A_LuckyDraw] = [CreateSetToAmountRule("A_LuckyDraw")],
        [PlayEvent.D_ActivityLevelData] = [CreateSetToAmountRule("D_ActivityLevelData")],

        [PlayEvent.A_ExploreBoxEnlock] = [CreateCountRule("A_ExploreBoxEnlock"), CreateAddAmountRule("A_ExploreBoxEnlock_{id}")],
        [PlayEvent.A_ExploreUseFuel] = [CreateAddAmountRule("A_ExploreUseFuel")],
        [PlayEvent.A_ExploreFuelNotEnought] = [CreateCountRule("A_ExploreFuelNotEnought")],
        [PlayEvent.A_ExploreProgress_] = [CreateSetToAmountRule("A_ExploreProgress_{id}")],

        [PlayEvent.B_KillEnemyCount] = [CreateAddAmountRule("B_KillEnemyCount")],
        [PlayEvent.P_M1] = [CreateCountRule("P_M1Count"), CreateCountRule("P_M1{id}")],
        [PlayEvent.P_M_P_] = [CreateCountRule("P_Mission_Play_Count"), CreateCountRule("P_M_P_{id}")],
        [PlayEvent.P_InfinityMission_Pass_] = [CreateCountRule("P_InfinityMission_Pass_Count"), CreateCountRule("P_InfinityMission_Pass_{id}")],
        [PlayEvent.P_InfinityMission_Play_] = [CreateCountRule("P_InfinityMission_Play_Count"), CreateCountRule("P_InfinityMission_Play_{id}")],
        [PlayEvent.P_BossChallenge_Pass_] = [CreateCountRule("P_BossChallenge_Pass_Count"), CreateCountRule("P_BossChallenge_Pass_{id}")],
        [PlayEvent.P_BossChallenge_Play_] = [CreateCountRule("P_BossChallenge_Play_Count"), CreateCountRule("P_BossChallenge_Play_{id}")],
        [PlayEvent.P_ResourceChallenge_Pass_] = [CreateCountRule("P_ResourceChallenge_Pass_Count"), CreateCountRule("P_ResourceChallenge_Pass_{id}")],
        [PlayEvent.P_ResourceChallenge_Play_] = [CreateCountRule("P_ResourceChallenge_Play_Count"), CreateCountRule("P_ResourceChallenge_Play_{id}")],
        [PlayEvent.P_SurPvp_Play_] = [CreateCountRule("P_SurPvp_Play_Count"), CreateCountRule("P_SurPvp_Play_{id}")],
        [PlayEvent.P_NI_Play_] = [CreateAddAmountRule("P_NI_Play_")],
        // The ladder has replaced the endless lane, so levels of the ladder also count for the achievements of the lane.
        [PlayEvent.P_NI_Play_Pass_Count] = [CreateSetToAmountRule("P_NI_Play_Pass_Count"), CreateCountRule("P_InfinityMission_Pass_Count")],
        [PlayEvent.P_PVP_Play_Pass_Count] = [CreateCountRule("P_PVP_Play_Pass_Count")],
    };

    /// <summary>
    /// The functions run when the event is handled, so the event must be sent after the level or
    /// star has changed, or the old grade is counted. Grades come from the player's own data,
    /// rarities from the game's tables. An event listed here also needs an entry in Rules, because
    /// UpdateCounters returns before the report if it finds none.
    /// </summary>
    private static readonly Dictionary<PlayEvent, ImprovableStat> ImprovedStats = new()
    {
        [PlayEvent.A_Ship_Level_] = new(DevelopObject.Ship, DevelopTarget.LevelUp, static id => PlayerShipControl.I.GetShipData(id)?.Level, GetShipRarity),
        [PlayEvent.A_Ship_Star_] = new(DevelopObject.Ship, DevelopTarget.StarUp, static id => PlayerShipControl.I.GetShipData(id)?.Star, GetShipRarity),
        [PlayEvent.A_WingmanLevel_] = new(DevelopObject.Wingman, DevelopTarget.LevelUp, static id => WingmanControl.I.GetWingmanLevel(id), GetWingmanRarity),
        [PlayEvent.A_WingmanStar_] = new(DevelopObject.Wingman, DevelopTarget.StarUp, static id => WingmanControl.I.GetWingmanStar(id), GetWingmanRarity),
        [PlayEvent.A_Pilot_Level_] = new(DevelopObject.Pilot, DevelopTarget.LevelUp, static id => PilotControl.I.GetPilotData(id)?.Level, GetPilotRarity),
        [PlayEvent.A_Pilot_Star_] = new(DevelopObject.Pilot, DevelopTarget.StarUp, static id => PilotControl.I.GetPilotData(id)?.Star, GetPilotRarity),
    };

    /// <summary>Changes all counters that belong to this event. Some events have none.</summary>
    public static void UpdateCounters(PlayEvent what, PlayEventDetails details)
    {
        if (!Rules.TryGetValue(what, out var rules))
            return;
        if (ImprovedStats.TryGetValue(what, out var growth))
        {
            // An event without an id is looked up as id 0.
            var id = details.Id ?? 0;
            // Both values are needed before anything is reported or counted. If either is missing,
            // even the plain total of the event stays as it is.
            if (growth.FindLevelOrStar(id) is not { } grade || growth.FindRarity(id) is not { } rare)
            {
                Log.Error($"'{what}' is not counted: the player has no {growth.OwnerKind} {id}.");
                return;
            }

            // Makes a changed copy, so the caller's details keep their values. The rules below
            // must get this copy, because their keys and the level condition depend on it.
            details = details with { LevelOrStar = grade, Rarity = rare };
            // Stands outside the loop, so an improvement is reported once, however many counters
            // it changes.
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, growth.ImprovementKind, growth.OwnerKind, id, grade, 0);
        }

        foreach (var rule in rules)
            rule.Apply(details);
    }

    /// <summary>
    /// Counts the event itself and ignores its Amount. If Amount is 10 and Id is 7,
    /// A_OpenSupply_Count grows by 1, while A_OpenSupply_7 grows by 10 through CreateAddAmountRule.
    /// </summary>
    private static CounterRule CreateCountRule(string key) => new(key, static _ => 1);

    private static CounterRule CreateAddAmountRule(string key) => new(key, static details => details.Amount);

    /// <summary>
    /// Amount must be the whole new value here, not the increase: with 12 saved and an Amount of
    /// 15, the counter becomes 15, not 27.
    /// </summary>
    private static CounterRule CreateSetToAmountRule(string key) => new(key, static details => details.Amount, ReplacesValue: true);

    /// <summary>
    /// Copying with a new Condition is fine, but a new Key must not be set this way: the copy keeps
    /// the old result of the check for placeholders, which is made only when a rule is constructed.
    /// </summary>
    private static CounterRule CreateEveryFifthLevelRule(string key)
        => CreateCountRule(key) with { Condition = static details => details.LevelOrStar % CountedLevelInterval == 0 };

    /// <summary>
    /// Serves the conditions for used and received items. Without a row for the id the result is
    /// null, which fails their pattern, so nothing is counted.
    /// </summary>
    private static STRItem? GetItem(PlayEventDetails details) => STRItemDictionary.GetParam(details.Id ?? 0);

    /// <summary>
    /// Null means that the table has no row for the ship; UpdateCounters then skips the event. The
    /// same holds for the two methods below.
    /// </summary>
    private static int? GetShipRarity(int id) => ShipShowDataDictionary.GetParam(id)?.Rare;

    private static int? GetWingmanRarity(int id) => WingmanDictionary.GetParam(id)?.Rare;

    private static int? GetPilotRarity(int id) => PilotShowConfigDictionary.GetParam(id)?.Rare;
}
