using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Computes what logins, tasks, the season pass and events bring in a day.</summary>
internal static class EventRewards
{
    private const int DaysPerWeek = 7;
    private const int DaysPerSeason = 14;
    private const int DaysForAllShipGoals = 90;
    private const int ShipCallMissionDaysPerWeek = 3;
    private const int WheelTurnsPerDay = 2;

    // The average rewards of each screen in a day. They count for players who have won the mission that opens the screen, and who take everything that is free.
    private static readonly (UIEnum Screen, Func<IEnumerable<(int Item, double Count)>> Bring)[] ScreenRewards =
    [
        (UIEnum.LoginRewardUI, static () => FinalWeekLoginRewards.SelectMany(static row => ShopRewards.MultiplyRewards(row.rewards, 1.0 / DaysPerWeek))),
        (UIEnum.DailyQuestUI, GetActivityWheelItems),
        (UIEnum.PassCheckUI, static () => SeasonPassRewards.SelectMany(static row => ShopRewards.MultiplyRewards(row.rewardIDLst, 1.0 / DaysPerSeason))),
        (UIEnum.CallOfShipMainUI, GetShipCallItems),
        (UIEnum.CallOfShipMainUI, static () => AllShipGoals.SelectMany(static goal => ShopRewards.MultiplyRewards(goal.Rewards, 1.0 / DaysForAllShipGoals))),
    ];

    /// <summary>The rewards of the first seven logins, and of the boxes that the missions of the first week open.</summary>
    public static IEnumerable<(int Day, int Item, int Count)> FirstWeekRewards =>
    [
        .. LoginRewardDictionary.GetParamList().Take(DaysPerWeek).Select(static row => (row.id, row.rewards[0], row.rewards[1])),
        .. SevenSignScoreDictionary.GetParamList().Select(static box => (DaysPerWeek, box.Rewards[0], box.Rewards[1])),
    ];

    /// <summary>The rewards that missions bring once in addition to their own, from the pass fund and as reached goals.</summary>
    public static IEnumerable<(int Mission, int Item, int Count)> OneTimeRewards =>
    [
        .. PassFundDictionary.GetParamList().Select(static row => (row.stageId, row.rewards[0], row.rewards[1])),
        .. from goal in GameHistoryDictionary.GetParamList()
           from mission in MissionDictionary.GetParamList()
           where goal.HistoryKey == $"P_M1{mission.id}"
           select (mission.id, goal.reward[0], goal.reward[1]),
    ];

    /// <summary>The paid track of the season pass.</summary>
    public static (double Price, double Most, List<(int Item, double Count)> Contents) SeasonPassOffer
        => (
            ProductControl.GetProductItem(PassCheckControl.PaidTrackProductId)!.NeedDiamond,
            1.0 / DaysPerSeason,
            [.. SeasonPassRewards.SelectMany(static row => ShopRewards.MultiplyRewards(row.advancedRewardLst, 1))]);

    private static IEnumerable<LoginReward> FinalWeekLoginRewards => LoginRewardDictionary.GetParamList().TakeLast(DaysPerWeek);

    private static IEnumerable<MedalReward> SeasonPassRewards => MedalRewardDictionary.GetParamList().Where(static row => row.phase == 1);

    private static IEnumerable<ShipGoal> AllShipGoals => [.. UpstarActMissionDictionary.GetParamList(), .. ActPieceMissionDictionary.GetParamList()];

    /// <param name="won">The missions that were won, which open the places.</param>
    public static IEnumerable<(int Item, double Count)> GetDailyItems(IReadOnlySet<int> won)
        => ScreenRewards.Where(place => won.Contains(HomeControl.GetUIUnlock(place.Screen))).SelectMany(static place => place.Bring());

    private static IEnumerable<(int Item, double Count)> GetActivityWheelItems()
    {
        var fields = ActivityWheelDictionary.GetParamList();
        var all = fields.Sum(static field => field.RWeight);
        return fields.Select(field => (field.RId, (double)WheelTurnsPerDay * field.RNum * field.RWeight / all));
    }

    /// <summary>
    /// The average rewards of the ship call in a day: prizes from calls, which are paid with the rewards of its missions, and things of which its shop
    /// sells a limited number.
    /// </summary>
    private static IEnumerable<(int Item, double Count)> GetShipCallItems()
    {
        var call = UniversalDrawConfigDictionary.GetParam((int)UniversalDrawType.Activity_QingLong)!;
        var calls = (double)ShipCallMissionDaysPerWeek * CallOfShipMissionDictionary.GetParamList().Sum(static mission => mission.Rewards[1]) / DaysPerWeek;
        return
        [
            .. ChallengeRewards.GetAveragePoolItems(UniversalDrawConfigDictionary.GetParam(call.BigConfig)!.DropPool)
                .Select(found => (found.Item, found.Count * calls / call.BigGuarantee)),
            .. CallOfShipActShopDictionary.GetParamList()
                .Where(static goods => goods.LimitCount > 0)
                .SelectMany(static goods => ShopRewards.MultiplyRewards(goods.item, (double)goods.LimitCount / DaysPerWeek)),
        ];
    }
}
