using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Computes what exploring brings on average to a player who chooses each answer equally often.</summary>
internal static class AverageExploreLoot
{
    private const int FirstCrateId = 10006, LastCrateId = 10008;

    // The share of battles in which the player reaches the extra goal, which brings more items.
    private const double ExtraGoalSuccessRate = 0.6;

    // With a video, a choice brings all things instead of one, but only once a day. This is the share of choices that are the first of their day.
    private const double FirstChoiceOfDayShare = 0.66;

    private const int FullChance = 10000;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The flights that a player has in a day, with all fuel that videos bring.</summary>
    public static int FlightsPerDay => Constants.FuelMax + Constants.ObtainFuel * Constants.ObtainFuelCount;

    public static bool IsCrate(int item) => item is >= FirstCrateId and <= LastCrateId;

    /// <summary>Returns the average items of a day on the voyage. Its crates are opened, and its renown is spent on plans, pieces and badges.</summary>
    public static IEnumerable<(int Item, double Count)> GetDailyItems(ExChapter voyage)
        => GetItemsPerFlight(voyage).SelectMany(found => ConvertCratesAndRenown(found.Item, found.Count * FlightsPerDay, voyage));

    /// <summary>Returns the average items of one flight after the voyage's story has ended.</summary>
    public static IEnumerable<(int Item, double Count)> GetItemsPerFlight(ExChapter voyage)
    {
        var events = ExEventDictionary.GetParamList().FindAll(row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, voyage.id));
        var all = events.Sum(static row => row.Weight);
        return events.SelectMany(row => GetEventItems(row).Select(found => (found.Item, found.Count * row.Weight / all)));
    }

    /// <summary>Returns the average items of an event if the player plays it to its end.</summary>
    public static IEnumerable<(int Item, double Count)> GetEventItems(ExEvent met)
    {
        int GetNumber(int place) => Utils_Mathf.StrToInt(met.extrainfo[place]);
        IEnumerable<(int Item, double Count)> GetPoolItems(int first, double share = 1)
            => met.extrainfo.Skip(first).SelectMany(pool => GetDrawnItems(Utils_Mathf.StrToInt(pool), share));
        static IEnumerable<(int Item, double Count)> GetBoxItems(List<ExploreCDReward> boxes)
            => boxes.SelectMany(box => box.rewards.SelectMany(pool => GetDrawnItems(pool, 1.0 / boxes.Count)));
        return met.uiType switch
        {
            11 or 12 => GetAnswerItems(met),
            13 => GetNumber(1) == 1 ? GetPoolItems(2) : GetAnswerItems(met),
            14 => [.. GetPoolItems(4), (GetNumber(2), -GetNumber(3))],
            15 => GetPoolItems(0),
            21 => [.. GetDrawnItems(GetNumber(0)), (GetNumber(1), -GetNumber(3))],
            22 => [.. GetDrawnItems(GetNumber(0), (double)GetNumber(3) / FullChance), (GetNumber(1), -(double)GetNumber(4) * GetNumber(3) / FullChance)],
            23 => [.. GetDrawnItems(GetNumber(0)), (GetNumber(1), -GetNumber(2))],
            27 => GetNumber(0) == 1 ? GetPoolItems(2) : GetAnswerItems(met),
            51 => [(GetNumber(4), GetNumber(5)), (GetNumber(8), GetNumber(9) * ExtraGoalSuccessRate)],
            61 => GetBoxItems(ExploreCDRewardDictionary.GetParamList().FindAll(box => box.groupid == GetNumber(0))),
            62 => GetPoolItems(0, FirstChoiceOfDayShare + (1 - FirstChoiceOfDayShare) / met.extrainfo.Length),
            _ => [],
        };
    }

    /// <summary>Opens crates and spends renown; all other items stay as they are.</summary>
    public static IEnumerable<(int Item, double Count)> ConvertCratesAndRenown(int item, double count, ExChapter voyage)
    {
        if (IsCrate(item))
            return ExploreBoxDictionary.GetParam(1 + item - FirstCrateId)!.poolids.SelectMany(pool => GetDrawnItems(pool, count));
        if (item != Renown)
            return [(item, count)];
        var goods = ExploreShopDictionary.GetParamList().FindAll(static row => CampaignPlayer.IsStarUpgradeItem(row.sTRItemID));
        return goods.Select(row => (row.sTRItemID, count / goods.Count * row.goodsNum / (row.goodsPrice * voyage.discount / 10)));
    }

    private static IEnumerable<(int Item, double Count)> GetDrawnItems(int pool, double times = 1)
        => ChallengeRewards.GetAveragePoolItems(pool).Select(found => (found.Item, found.Count * times));

    private static IEnumerable<(int Item, double Count)> GetAnswerItems(ExEvent met)
    {
        var answers = new[] { met.option1, met.option2 }.Where(static id => id > 0).Select(static id => EventOptionDictionary.GetParam(id)!).ToList();
        return from answer in answers
               from action in answer.action
               from found in action.Key switch
               {
                   EActionKey.OpenEvent => GetEventItems(ExEventDictionary.GetParam(action.GetInt(0))!),
                   EActionKey.GiveItems => action.values.Chunk(2)
                       .Select(static thing => (Item: Utils_Mathf.StrToInt(thing[0]), Count: (double)Utils_Mathf.StrToInt(thing[1]))),
                   _ => [],
               }
               select (found.Item, found.Count / answers.Count);
    }
}
