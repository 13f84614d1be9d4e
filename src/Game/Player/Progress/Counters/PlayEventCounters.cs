namespace Proj_pavik;

/// <summary>
/// Changes the counters for each action of the player.
/// Their keys follow no rule, but must stay, because quests, achievements and saved data contain them.
/// </summary>
internal static class PlayEventCounters
{
    private const int CountedLevelStep = 5;

    private static readonly Dictionary<PlayEvent, CounterRule[]> Rules = new()
    {
        [PlayEvent.A_Ship_Level_] = [Increment("A_Ship_Level_Count"), EveryFifthLevel("A_Ship_Level_{grade}"), EveryFifthLevel("A_Ship_Level_{rare}_{grade}")],
        [PlayEvent.A_Ship_Star_] = [Increment("A_Ship_Star_Count"), Increment("A_Ship_Star_{grade}"), Increment("A_Ship_Star_{rare}_{grade}")],
        [PlayEvent.A_WingmanLevel_] =
        [
            Increment("A_WingmanLevel_Count"), EveryFifthLevel("A_WingmanLevel_{grade}"), EveryFifthLevel("A_WingmanLevel_{rare}_{grade}"),
        ],
        [PlayEvent.A_WingmanStar_] =
        [
            Increment("A_WingmanStar_Count"), Increment("A_Wingman_Star_{grade}"), Increment("A_Wingman_Star_{rare}_{grade}"), Increment("A_Wingman_Star_{rare}_Count"),
        ],
        [PlayEvent.A_Pilot_Level_] = [Increment("A_Pilot_Level_Count"), EveryFifthLevel("A_Pilot_Level_{grade}"), EveryFifthLevel("A_Pilot_Level_{rare}_{grade}")],
        [PlayEvent.A_Pilot_Star_] = [Increment("A_Pilot_Star_Count"), Increment("A_Pilot_Star_{grade}"), Increment("A_Pilot_Star_{rare}_{grade}")],
        [PlayEvent.A_PilotCount] = [SetToAmount("A_PilotCount"), Increment("A_PilotCount{id}")],
        [PlayEvent.A_MilitaryRank] = [new("A_MilitaryRank", static _ => MilitaryControl.I.GetCurrentMilitaryId(), ReplacesValue: true)],
        [PlayEvent.A_Solt_UpLevel_] = [Increment("A_Solt_UpLevel_Count"), SetToAmount("A_Solt_UpLevel_{id}")],

        [PlayEvent.A_OpenSupply_] = [Increment("A_OpenSupply_Count"), AddAmount("A_OpenSupply_{id}")],
        [PlayEvent.A_OpenEquipment_] = [Increment("A_OpenEquipment_Count"), AddAmount("A_OpenEquipment_{id}")],
        [PlayEvent.A_BuyItem_] = [Increment("A_BuyItem_Count"), AddAmount("A_BuyItem_{id}")],
        [PlayEvent.A_UseItem] = [AddAmount("A_UseItem_{id}") with { Condition = static details => GetItem(details) is { NoteUse: true } }],
        [PlayEvent.A_GetItem_] = [AddAmount("A_GetItem_{id}") with { Condition = static details => GetItem(details) is { NoteGet: true } }],

        [PlayEvent.A_AD_Watch] = [AddAmount("A_AD_Watch")],
        [PlayEvent.A_AD_Insert] = [AddAmount("A_AD_Insert")],
        [PlayEvent.A_Equipment_Equip] = [Increment("A_Equipment_Equip")],
        [PlayEvent.A_Equipment_Destroy] = [AddAmount("A_Equipment_Destroy")],
        [PlayEvent.A_Equipment_Mix] = [Increment("A_Equipment_Mix")],
        [PlayEvent.A_BuyDailyGoods] = [Increment("A_BuyDailyGoods")],
        [PlayEvent.A_GetIdleReward] = [Increment("A_GetIdleReward")],
        [PlayEvent.A_AchievementObtain] = [Increment("A_AchievementObtain")],
        [PlayEvent.A_DailyTaskObtain] = [Increment("A_DailyTaskObtain")],
        [PlayEvent.A_ActivityObtain] = [Increment("A_ActivityObtain")],
        [PlayEvent.A_DailyLoginGame] = [Increment("A_DailyLoginGame")],
        [PlayEvent.A_SevenDaySignLoginGame] = [AddAmount("A_SevenDaySignLoginGame")],
        [PlayEvent.A_COSBoxCount] = [AddAmount("A_COSBoxCount")],
        [PlayEvent.A_COSShopCount] = [Increment("A_COSShopCount")],
        [PlayEvent.A_LuckyDraw] = [SetToAmount("A_LuckyDraw")],
        [PlayEvent.D_ActivityLevelData] = [SetToAmount("D_ActivityLevelData")],

        [PlayEvent.A_ExploreBoxEnlock] = [Increment("A_ExploreBoxEnlock"), AddAmount("A_ExploreBoxEnlock_{id}")],
        [PlayEvent.A_ExploreUseFuel] = [AddAmount("A_ExploreUseFuel")],
        [PlayEvent.A_ExploreFuelNotEnought] = [Increment("A_ExploreFuelNotEnought")],
        [PlayEvent.A_ExploreProgress_] = [SetToAmount("A_ExploreProgress_{id}")],

        [PlayEvent.B_KillEnemyCount] = [AddAmount("B_KillEnemyCount")],
        [PlayEvent.P_M1] = [Increment("P_M1Count"), Increment("P_M1{id}")],
        [PlayEvent.P_M_P_] = [Increment("P_Mission_Play_Count"), Increment("P_M_P_{id}")],
        [PlayEvent.P_InfinityMission_Pass_] = [Increment("P_InfinityMission_Pass_Count"), Increment("P_InfinityMission_Pass_{id}")],
        [PlayEvent.P_InfinityMission_Play_] = [Increment("P_InfinityMission_Play_Count"), Increment("P_InfinityMission_Play_{id}")],
        [PlayEvent.P_BossChallenge_Pass_] = [Increment("P_BossChallenge_Pass_Count"), Increment("P_BossChallenge_Pass_{id}")],
        [PlayEvent.P_BossChallenge_Play_] = [Increment("P_BossChallenge_Play_Count"), Increment("P_BossChallenge_Play_{id}")],
        [PlayEvent.P_ResourceChallenge_Pass_] = [Increment("P_ResourceChallenge_Pass_Count"), Increment("P_ResourceChallenge_Pass_{id}")],
        [PlayEvent.P_ResourceChallenge_Play_] = [Increment("P_ResourceChallenge_Play_Count"), Increment("P_ResourceChallenge_Play_{id}")],
        [PlayEvent.P_SurPvp_Play_] = [Increment("P_SurPvp_Play_Count"), Increment("P_SurPvp_Play_{id}")],
        [PlayEvent.P_NI_Play_] = [AddAmount("P_NI_Play_")],
        // The ladder has replaced the endless lane, so levels of the ladder also count for the achievements of the lane.
        [PlayEvent.P_NI_Play_Pass_Count] = [SetToAmount("P_NI_Play_Pass_Count"), Increment("P_InfinityMission_Pass_Count")],
        [PlayEvent.P_PVP_Play_Pass_Count] = [Increment("P_PVP_Play_Pass_Count")],
    };

    private static readonly Dictionary<PlayEvent, Growth> Growths = new()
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
        if (Growths.TryGetValue(what, out var growth))
        {
            var id = details.Id ?? 0;
            if (growth.FindGrade(id) is not { } grade || growth.FindRarity(id) is not { } rare)
            {
                Log.Error($"'{what}' is not counted: the player has no {growth.Kind} {id}.");
                return;
            }

            details = details with { Grade = grade, Rarity = rare };
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, growth.Target, growth.Kind, id, grade, 0);
        }

        foreach (var rule in rules)
            rule.Apply(details);
    }

    private static CounterRule Increment(string key) => new(key, static _ => 1);

    private static CounterRule AddAmount(string key) => new(key, static details => details.Amount);

    private static CounterRule SetToAmount(string key) => new(key, static details => details.Amount, ReplacesValue: true);

    private static CounterRule EveryFifthLevel(string key) => Increment(key) with { Condition = static details => details.Grade % CountedLevelStep == 0 };

    private static STRItem? GetItem(PlayEventDetails details) => STRItemDictionary.GetParam(details.Id ?? 0);

    private static int? GetShipRarity(int id) => ShipShowDataDictionary.GetParam(id)?.Rare;

    private static int? GetWingmanRarity(int id) => WingmanDictionary.GetParam(id)?.Rare;

    private static int? GetPilotRarity(int id) => PilotShowConfigDictionary.GetParam(id)?.Rare;
}
