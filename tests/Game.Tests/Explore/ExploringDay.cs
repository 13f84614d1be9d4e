using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Computes what exploring brings on average to a player who chooses each answer equally often.</summary>
internal static class ExploringDay
{
    private const int FirstCrate = 10006, LastCrate = 10008;

    // The share of battles in which the player reaches the extra goal, which brings more items.
    private const double Stars = 0.6;

    // With a video, a choice brings all things instead of one, but only once a day. This is the share of choices that are the first of their day.
    private const double FirstChoices = 0.66;

    private const int Certain = 10000;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The flights that a player has in a day, with all fuel that videos bring.</summary>
    public static int Flights => Constants.FuelMax + Constants.ObtainFuel * Constants.ObtainFuelCount;

    public static bool IsCrate(int item) => item is >= FirstCrate and <= LastCrate;

    /// <summary>Returns the average items of a day on the voyage. Its crates are opened, and its renown is spent on plans, pieces and badges.</summary>
    public static IEnumerable<(int Item, double Count)> Loot(ExChapter voyage)
        => ByChance(voyage).SelectMany(found => Use(found.Item, found.Count * Flights, voyage));

    /// <summary>Returns the average items of one flight after the voyage's story has ended.</summary>
    public static IEnumerable<(int Item, double Count)> ByChance(ExChapter voyage)
    {
        var events = ExEventDictionary.GetParamList().FindAll(row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, voyage.id));
        var all = events.Sum(static row => row.Weight);
        return events.SelectMany(row => Meet(row).Select(found => (found.Item, found.Count * row.Weight / all)));
    }

    /// <summary>Returns the average items of an event if the player plays it to its end.</summary>
    public static IEnumerable<(int Item, double Count)> Meet(ExEvent met)
    {
        int Number(int place) => Utils_Mathf.StrToInt(met.extrainfo[place]);
        IEnumerable<(int Item, double Count)> Draw(int first, double share = 1)
            => met.extrainfo.Skip(first).SelectMany(pool => From(Utils_Mathf.StrToInt(pool), share));
        static IEnumerable<(int Item, double Count)> OneOf(List<ExploreCDReward> boxes)
            => boxes.SelectMany(box => box.rewards.SelectMany(pool => From(pool, 1.0 / boxes.Count)));
        return met.uiType switch
        {
            11 or 12 => Answer(met),
            13 => Number(1) == 1 ? Draw(2) : Answer(met),
            14 => [.. Draw(4), (Number(2), -Number(3))],
            15 => Draw(0),
            21 => [.. From(Number(0)), (Number(1), -Number(3))],
            22 => [.. From(Number(0), (double)Number(3) / Certain), (Number(1), -(double)Number(4) * Number(3) / Certain)],
            23 => [.. From(Number(0)), (Number(1), -Number(2))],
            27 => Number(0) == 1 ? Draw(2) : Answer(met),
            51 => [(Number(4), Number(5)), (Number(8), Number(9) * Stars)],
            61 => OneOf(ExploreCDRewardDictionary.GetParamList().FindAll(box => box.groupid == Number(0))),
            62 => Draw(0, FirstChoices + (1 - FirstChoices) / met.extrainfo.Length),
            _ => [],
        };
    }

    /// <summary>Opens crates and spends renown; all other items stay as they are.</summary>
    public static IEnumerable<(int Item, double Count)> Use(int item, double count, ExChapter voyage)
    {
        if (IsCrate(item))
            return ExploreBoxDictionary.GetParam(1 + item - FirstCrate)!.poolids.SelectMany(pool => From(pool, count));
        if (item != Renown)
            return [(item, count)];
        var goods = ExploreShopDictionary.GetParamList().FindAll(static row => CampaignPlayer.IsForStars(row.sTRItemID));
        return goods.Select(row => (row.sTRItemID, count / goods.Count * row.goodsNum / (row.goodsPrice * voyage.discount / 10)));
    }

    private static IEnumerable<(int Item, double Count)> From(int pool, double times = 1)
        => ChallengeDay.Contents(pool).Select(found => (found.Item, found.Count * times));

    private static IEnumerable<(int Item, double Count)> Answer(ExEvent met)
    {
        var answers = new[] { met.option1, met.option2 }.Where(static id => id > 0).Select(static id => EventOptionDictionary.GetParam(id)!).ToList();
        return from answer in answers
               from action in answer.action
               from found in action.Key switch
               {
                   EActionKey.OpenEvent => Meet(ExEventDictionary.GetParam(action.GetInt(0))!),
                   EActionKey.Give => action.values.Chunk(2)
                       .Select(static thing => (Item: Utils_Mathf.StrToInt(thing[0]), Count: (double)Utils_Mathf.StrToInt(thing[1]))),
                   _ => [],
               }
               select (found.Item, found.Count / answers.Count);
    }
}
