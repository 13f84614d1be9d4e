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
        [PlayEvent.A_Ship_Level_] = [One("A_Ship_Level_Count"), EveryFifthLevel("A_Ship_Level_{grade}"), EveryFifthLevel("A_Ship_Level_{rare}_{grade}")],
        [PlayEvent.A_Ship_Star_] = [One("A_Ship_Star_Count"), One("A_Ship_Star_{grade}"), One("A_Ship_Star_{rare}_{grade}")],
        [PlayEvent.A_WingmanLevel_] =
        [
            One("A_WingmanLevel_Count"), EveryFifthLevel("A_WingmanLevel_{grade}"), EveryFifthLevel("A_WingmanLevel_{rare}_{grade}"),
        ],
        [PlayEvent.A_WingmanStar_] =
        [
            One("A_WingmanStar_Count"), One("A_Wingman_Star_{grade}"), One("A_Wingman_Star_{rare}_{grade}"), One("A_Wingman_Star_{rare}_Count"),
        ],
        [PlayEvent.A_Pilot_Level_] = [One("A_Pilot_Level_Count"), EveryFifthLevel("A_Pilot_Level_{grade}"), EveryFifthLevel("A_Pilot_Level_{rare}_{grade}")],
        [PlayEvent.A_Pilot_Star_] = [One("A_Pilot_Star_Count"), One("A_Pilot_Star_{grade}"), One("A_Pilot_Star_{rare}_{grade}")],
        [PlayEvent.A_PilotCount] = [Set("A_PilotCount"), One("A_PilotCount{id}")],
        [PlayEvent.A_MilitaryRank] = [new("A_MilitaryRank", static _ => MilitaryControl.I.GetCurrentMilitaryId(), IsSet: true)],
        [PlayEvent.A_Solt_UpLevel_] = [One("A_Solt_UpLevel_Count"), Set("A_Solt_UpLevel_{id}")],

        [PlayEvent.A_OpenSupply_] = [One("A_OpenSupply_Count"), Sum("A_OpenSupply_{id}")],
        [PlayEvent.A_OpenEquipment_] = [One("A_OpenEquipment_Count"), Sum("A_OpenEquipment_{id}")],
        [PlayEvent.A_BuyItem_] = [One("A_BuyItem_Count"), Sum("A_BuyItem_{id}")],
        [PlayEvent.A_UseItem] = [Sum("A_UseItem_{id}") with { Condition = static details => GetItem(details) is { NoteUse: true } }],
        [PlayEvent.A_GetItem_] = [Sum("A_GetItem_{id}") with { Condition = static details => GetItem(details) is { NoteGet: true } }],

        [PlayEvent.A_AD_Watch] = [Sum("A_AD_Watch")],
        [PlayEvent.A_AD_Insert] = [Sum("A_AD_Insert")],
        [PlayEvent.A_Equipment_Equip] = [One("A_Equipment_Equip")],
        [PlayEvent.A_Equipment_Destroy] = [Sum("A_Equipment_Destroy")],
        [PlayEvent.A_Equipment_Mix] = [One("A_Equipment_Mix")],
        [PlayEvent.A_BuyDailyGoods] = [One("A_BuyDailyGoods")],
        [PlayEvent.A_GetIdleReward] = [One("A_GetIdleReward")],
        [PlayEvent.A_AchievementObtain] = [One("A_AchievementObtain")],
        [PlayEvent.A_DailyTaskObtain] = [One("A_DailyTaskObtain")],
        [PlayEvent.A_ActivityObtain] = [One("A_ActivityObtain")],
        [PlayEvent.A_DailyLoginGame] = [One("A_DailyLoginGame")],
        [PlayEvent.A_SevenDaySignLoginGame] = [Sum("A_SevenDaySignLoginGame")],
        [PlayEvent.A_COSBoxCount] = [Sum("A_COSBoxCount")],
        [PlayEvent.A_COSShopCount] = [One("A_COSShopCount")],
        [PlayEvent.A_LuckyDraw] = [Set("A_LuckyDraw")],
        [PlayEvent.D_ActivityLevelData] = [Set("D_ActivityLevelData")],

        [PlayEvent.A_ExploreBoxEnlock] = [One("A_ExploreBoxEnlock"), Sum("A_ExploreBoxEnlock_{id}")],
        [PlayEvent.A_ExploreUseFuel] = [Sum("A_ExploreUseFuel")],
        [PlayEvent.A_ExploreFuelNotEnought] = [One("A_ExploreFuelNotEnought")],
        [PlayEvent.A_ExploreProgress_] = [Set("A_ExploreProgress_{id}")],

        [PlayEvent.B_KillEnemyCount] = [Sum("B_KillEnemyCount")],
        [PlayEvent.P_M1] = [One("P_M1Count"), One("P_M1{id}")],
        [PlayEvent.P_M_P_] = [One("P_Mission_Play_Count"), One("P_M_P_{id}")],
        [PlayEvent.P_InfinityMission_Pass_] = [One("P_InfinityMission_Pass_Count"), One("P_InfinityMission_Pass_{id}")],
        [PlayEvent.P_InfinityMission_Play_] = [One("P_InfinityMission_Play_Count"), One("P_InfinityMission_Play_{id}")],
        [PlayEvent.P_BossChallenge_Pass_] = [One("P_BossChallenge_Pass_Count"), One("P_BossChallenge_Pass_{id}")],
        [PlayEvent.P_BossChallenge_Play_] = [One("P_BossChallenge_Play_Count"), One("P_BossChallenge_Play_{id}")],
        [PlayEvent.P_ResourceChallenge_Pass_] = [One("P_ResourceChallenge_Pass_Count"), One("P_ResourceChallenge_Pass_{id}")],
        [PlayEvent.P_ResourceChallenge_Play_] = [One("P_ResourceChallenge_Play_Count"), One("P_ResourceChallenge_Play_{id}")],
        [PlayEvent.P_SurPvp_Play_] = [One("P_SurPvp_Play_Count"), One("P_SurPvp_Play_{id}")],
        [PlayEvent.P_NI_Play_] = [Sum("P_NI_Play_")],
        // The ladder has replaced the endless lane, so levels of the ladder also count for the achievements of the lane.
        [PlayEvent.P_NI_Play_Pass_Count] = [Set("P_NI_Play_Pass_Count"), One("P_InfinityMission_Pass_Count")],
        [PlayEvent.P_PVP_Play_Pass_Count] = [One("P_PVP_Play_Pass_Count")],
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
    public static void Count(PlayEvent what, PlayEventDetails details)
    {
        if (!Rules.TryGetValue(what, out var rules))
            return;
        if (Growths.TryGetValue(what, out var growth))
        {
            var id = details.Id ?? 0;
            if (growth.Grade(id) is not { } grade || growth.Rare(id) is not { } rare)
            {
                Log.Error($"'{what}' is not counted: the player has no {growth.Kind} {id}.");
                return;
            }

            details = details with { Grade = grade, Rare = rare };
            GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, growth.Target, growth.Kind, id, grade, 0);
        }

        foreach (var rule in rules)
            rule.Apply(details);
    }

    private static CounterRule One(string key) => new(key, static _ => 1);

    private static CounterRule Sum(string key) => new(key, static details => details.Amount);

    private static CounterRule Set(string key) => new(key, static details => details.Amount, IsSet: true);

    private static CounterRule EveryFifthLevel(string key) => One(key) with { Condition = static details => details.Grade % CountedLevelStep == 0 };

    private static STRItem? GetItem(PlayEventDetails details) => STRItemDictionary.GetParam(details.Id ?? 0);

    private static int? GetShipRarity(int id) => ShipShowDataDictionary.GetParam(id)?.Rare;

    private static int? GetWingmanRarity(int id) => WingmanDictionary.GetParam(id)?.Rare;

    private static int? GetPilotRarity(int id) => PilotShowConfigDictionary.GetParam(id)?.Rare;
}
