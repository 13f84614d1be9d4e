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
        [PlayEvent.A_Ship_Level_] = [CountRule("A_Ship_Level_Count"), FifthLevelRule("A_Ship_Level_{grade}"), FifthLevelRule("A_Ship_Level_{rare}_{grade}")],
        [PlayEvent.A_Ship_Star_] = [CountRule("A_Ship_Star_Count"), CountRule("A_Ship_Star_{grade}"), CountRule("A_Ship_Star_{rare}_{grade}")],
        [PlayEvent.A_WingmanLevel_] =
        [
            CountRule("A_WingmanLevel_Count"), FifthLevelRule("A_WingmanLevel_{grade}"), FifthLevelRule("A_WingmanLevel_{rare}_{grade}"),
        ],
        [PlayEvent.A_WingmanStar_] =
        [
            CountRule("A_WingmanStar_Count"), CountRule("A_Wingman_Star_{grade}"),
            CountRule("A_Wingman_Star_{rare}_{grade}"), CountRule("A_Wingman_Star_{rare}_Count"),
        ],
        [PlayEvent.A_Pilot_Level_] =
        [
            CountRule("A_Pilot_Level_Count"), FifthLevelRule("A_Pilot_Level_{grade}"), FifthLevelRule("A_Pilot_Level_{rare}_{grade}"),
        ],
        [PlayEvent.A_Pilot_Star_] = [CountRule("A_Pilot_Star_Count"), CountRule("A_Pilot_Star_{grade}"), CountRule("A_Pilot_Star_{rare}_{grade}")],
        [PlayEvent.A_PilotCount] = [SetToAmountRule("A_PilotCount"), CountRule("A_PilotCount{id}")],
        [PlayEvent.A_MilitaryRank] = [new("A_MilitaryRank", static _ => MilitaryControl.I.GetCurrentMilitaryId(), ReplacesValue: true)],
        [PlayEvent.A_Solt_UpLevel_] = [CountRule("A_Solt_UpLevel_Count"), SetToAmountRule("A_Solt_UpLevel_{id}")],

        [PlayEvent.A_OpenSupply_] = [CountRule("A_OpenSupply_Count"), AddAmountRule("A_OpenSupply_{id}")],
        [PlayEvent.A_OpenEquipment_] = [CountRule("A_OpenEquipment_Count"), AddAmountRule("A_OpenEquipment_{id}")],
        [PlayEvent.A_BuyItem_] = [CountRule("A_BuyItem_Count"), AddAmountRule("A_BuyItem_{id}")],
        [PlayEvent.A_UseItem] = [AddAmountRule("A_UseItem_{id}") with { Condition = static details => GetItem(details) is { NoteUse: true } }],
        [PlayEvent.A_GetItem_] = [AddAmountRule("A_GetItem_{id}") with { Condition = static details => GetItem(details) is { NoteGet: true } }],

        [PlayEvent.A_AD_Watch] = [AddAmountRule("A_AD_Watch")],
        [PlayEvent.A_AD_Insert] = [AddAmountRule("A_AD_Insert")],
        [PlayEvent.A_Equipment_Equip] = [CountRule("A_Equipment_Equip")],
        [PlayEvent.A_Equipment_Destroy] = [AddAmountRule("A_Equipment_Destroy")],
        [PlayEvent.A_Equipment_Mix] = [CountRule("A_Equipment_Mix")],
        [PlayEvent.A_BuyDailyGoods] = [CountRule("A_BuyDailyGoods")],
        [PlayEvent.A_GetIdleReward] = [CountRule("A_GetIdleReward")],
        [PlayEvent.A_AchievementObtain] = [CountRule("A_AchievementObtain")],
        [PlayEvent.A_DailyTaskObtain] = [CountRule("A_DailyTaskObtain")],
        [PlayEvent.A_ActivityObtain] = [CountRule("A_ActivityObtain")],
        [PlayEvent.A_DailyLoginGame] = [CountRule("A_DailyLoginGame")],
        [PlayEvent.A_SevenDaySignLoginGame] = [AddAmountRule("A_SevenDaySignLoginGame")],
        [PlayEvent.A_COSBoxCount] = [AddAmountRule("A_COSBoxCount")],
        [PlayEvent.A_COSShopCount] = [CountRule("A_COSShopCount")],
        [PlayEvent.A_LuckyDraw] = [SetToAmountRule("A_LuckyDraw")],
        [PlayEvent.D_ActivityLevelData] = [SetToAmountRule("D_ActivityLevelData")],

        [PlayEvent.A_ExploreBoxEnlock] = [CountRule("A_ExploreBoxEnlock"), AddAmountRule("A_ExploreBoxEnlock_{id}")],
        [PlayEvent.A_ExploreUseFuel] = [AddAmountRule("A_ExploreUseFuel")],
        [PlayEvent.A_ExploreFuelNotEnought] = [CountRule("A_ExploreFuelNotEnought")],
        [PlayEvent.A_ExploreProgress_] = [SetToAmountRule("A_ExploreProgress_{id}")],

        [PlayEvent.B_KillEnemyCount] = [AddAmountRule("B_KillEnemyCount")],
        [PlayEvent.P_M1] = [CountRule("P_M1Count"), CountRule("P_M1{id}")],
        [PlayEvent.P_M_P_] = [CountRule("P_Mission_Play_Count"), CountRule("P_M_P_{id}")],
        [PlayEvent.P_InfinityMission_Pass_] = [CountRule("P_InfinityMission_Pass_Count"), CountRule("P_InfinityMission_Pass_{id}")],
        [PlayEvent.P_InfinityMission_Play_] = [CountRule("P_InfinityMission_Play_Count"), CountRule("P_InfinityMission_Play_{id}")],
        [PlayEvent.P_BossChallenge_Pass_] = [CountRule("P_BossChallenge_Pass_Count"), CountRule("P_BossChallenge_Pass_{id}")],
        [PlayEvent.P_BossChallenge_Play_] = [CountRule("P_BossChallenge_Play_Count"), CountRule("P_BossChallenge_Play_{id}")],
        [PlayEvent.P_ResourceChallenge_Pass_] = [CountRule("P_ResourceChallenge_Pass_Count"), CountRule("P_ResourceChallenge_Pass_{id}")],
        [PlayEvent.P_ResourceChallenge_Play_] = [CountRule("P_ResourceChallenge_Play_Count"), CountRule("P_ResourceChallenge_Play_{id}")],
        [PlayEvent.P_SurPvp_Play_] = [CountRule("P_SurPvp_Play_Count"), CountRule("P_SurPvp_Play_{id}")],
        [PlayEvent.P_NI_Play_] = [AddAmountRule("P_NI_Play_")],
        // The ladder has replaced the endless lane, so levels of the ladder also count for the achievements of the lane.
        [PlayEvent.P_NI_Play_Pass_Count] = [SetToAmountRule("P_NI_Play_Pass_Count"), CountRule("P_InfinityMission_Pass_Count")],
        [PlayEvent.P_PVP_Play_Pass_Count] = [CountRule("P_PVP_Play_Pass_Count")],
    };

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

    private static CounterRule CountRule(string key) => new(key, static _ => 1);

    private static CounterRule AddAmountRule(string key) => new(key, static details => details.Amount);

    private static CounterRule SetToAmountRule(string key) => new(key, static details => details.Amount, ReplacesValue: true);

    private static CounterRule FifthLevelRule(string key) => CountRule(key) with { Condition = static details => details.Grade % CountedLevelStep == 0 };

    private static STRItem? GetItem(PlayEventDetails details) => STRItemDictionary.GetParam(details.Id ?? 0);

    private static int? GetShipRarity(int id) => ShipShowDataDictionary.GetParam(id)?.Rare;

    private static int? GetWingmanRarity(int id) => WingmanDictionary.GetParam(id)?.Rare;

    private static int? GetPilotRarity(int id) => PilotShowConfigDictionary.GetParam(id)?.Rare;
}
