using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Computes what a day in the shop brings on average.</summary>
internal static class ShopRewards
{
    private const int LetterItemId = 3004;
    private const int GoodsRefreshesPerDay = 2;
    private const int FreeDiamondClaimsPerDay = 5;
    private const int SmallBoxesPerDay = 5;
    private const int DaysPerWeek = 7;
    private const int FreeGiftKind = 2, VideoGiftKind = 3;

    // The average rewards of each screen in a day, for nothing, for gold or for videos. They count for players who have won the mission that opens the screen.
    private static readonly (UIEnum Screen, Func<int, IEnumerable<(int Item, double Count)>> Bring)[] ScreenRewards =
    [
        (UIEnum.ShopUI, GetGoodsItems),
        (UIEnum.DiamondShopUI, static _ => [(Diamonds, Constants.FreeDiamond * FreeDiamondClaimsPerDay)]),
        (UIEnum.SupplyBoxUI, static _ => [.. GetBoxItems(SupplyType.Ultimate, 1), .. GetBoxItems(SupplyType.Free, SmallBoxesPerDay)]),
        (UIEnum.PilotDrawUI, static _ => GetPilotDrawItems(1)),
        (UIEnum.LuckyDrawUI, static _ => GetLuckyWheelItems()),
        (UIEnum.DailyPackageUI, static _ => GetFreePackItemsPerDay()),
        (UIEnum.StellarBank, static _ => [.. MultiplyRewards(Constants.ReChargeReward, 1), .. GetVideoStepItems()]),
        (UIEnum.LTGiftPackUI, static _ => [.. GetSurpriseGiftItems(FreeGiftKind), .. GetSurpriseGiftItems(VideoGiftKind)]),
        (UIEnum.PieceStoreUI, static _ => MultiplyRewards(Constants.Piece_DailyFreeReward, 1)),
        (UIEnum.PilotShopUI, static _ => MultiplyRewards(Constants.Pilot_DailyFreeReward, 1)),
    ];

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The average loot of a day that is free, or costs only gold or videos.</summary>
    /// <param name="won">The missions that were won, which open the places.</param>
    public static IEnumerable<(int Item, double Count)> GetDailyItems(IReadOnlySet<int> won)
        => from place in ScreenRewards
           where won.Contains(HomeControl.GetUIUnlock(place.Screen))
           from loot in ConvertLetterItemsToPrizes(place.Bring(GetLastMissionId(won)))
           select loot;

    /// <summary>The offers for diamonds: the price, how often the offer can be bought in a day, and what is in it.</summary>
    /// <param name="won">The missions that were won, which open the places.</param>
    public static IEnumerable<(double Price, double Most, List<(int Item, double Count)> Contents)> GetOffersPaidInDiamonds(IReadOnlySet<int> won)
    {
        var last = GetLastMissionId(won);
        if (IsUnlocked(UIEnum.PieceStoreUI))
            yield return GetWeekCardOffer(Constants.Piece_WeekCardId, Constants.Piece_WeekCardRewards, PiecePackConfigDictionary.GetParamList());
        if (IsUnlocked(UIEnum.PilotShopUI))
            yield return GetWeekCardOffer(Constants.Pilot_WeekCardId, Constants.Pilot_WeekCardRewards, PilotShopConfigDictionary.GetParamList());
        if (IsUnlocked(UIEnum.DP_PayPack))
            foreach (var pack in GetPacksForSale(last))
                yield return (GetPrice(pack.purchaseType), pack.buyLimitCount, [.. ConvertLetterItemsToPrizes(MultiplyRewards(pack.rewards, 1))]);
        if (IsUnlocked(UIEnum.LTGiftPackUI))
            foreach (var gift in GiftsForSale)
                yield return (gift.price, (double)Constants.LTGiftPackMaxNum / GiftsForSale.Count, [.. MultiplyRewards(gift.packDetail, 1)]);
        if (IsUnlocked(UIEnum.PassCheckUI))
            yield return EventRewards.SeasonPassOffer;
        if (IsUnlocked(UIEnum.SupplyBoxUI))
        {
            var price = SupplyInfoDictionary.GetParam((int)SupplyType.Ultimate)!.DiamondConsumeTen;
            yield return (price, double.PositiveInfinity, [.. GetBoxItems(SupplyType.Ultimate, 10)]);
        }

        bool IsUnlocked(UIEnum screen) => won.Contains(HomeControl.GetUIUnlock(screen));
    }

    /// <summary>The packs that are sold once the player has won this mission. If several rows are about the same pack, the last row counts.</summary>
    private static IEnumerable<DailyPack> GetPacksForSale(int lastMission) => DailyPackDictionary.GetParamList()
        .Where(pack => pack.packType == DailyPackControl.SalePackType && pack.MissionId <= lastMission && pack.unlockID <= lastMission)
        .GroupBy(static pack => pack.NumKey)
        .Select(static rows => rows.Last());

    private static List<LTRewardDetail> GiftsForSale => LTRewardDetailDictionary.GetParamList().FindAll(static gift => gift.price > 0);

    private static double GetPrice(int product) => ProductControl.GetProductItem(product)!.NeedDiamond;

    /// <summary>Returns one day of a week card as an offer: the price, how often it can be bought in a day, and what is in it.</summary>
    private static (double Price, double Most, List<(int Item, double Count)> Contents) GetWeekCardOffer(
        int product, int[] rewards, IEnumerable<StorePack> packs)
    {
        var packItems = packs.SelectMany(static pack => MultiplyRewards(pack.Rewards, 1));
        var contents = ConvertLetterItemsToPrizes([.. MultiplyRewards(rewards, 1.0 / DaysPerWeek), .. packItems]);
        return (GetPrice(product) / DaysPerWeek, 1, [.. contents]);
    }

    /// <summary>Replaces letters by the average prizes of a call, because the player uses each letter for a call at once.</summary>
    public static IEnumerable<(int Item, double Count)> ConvertLetterItemsToPrizes(IEnumerable<(int Item, double Count)> loot)
        => loot.SelectMany(static found => found.Item == LetterItemId ? GetPilotDrawItems(found.Count) : [found]);

    private static int GetLastMissionId(IEnumerable<int> won) => won.Where(static id => PlayDataManager.GetMissionMode(id) == MissionMode.Normal).Max();

    public static IEnumerable<(int Item, double Count)> MultiplyRewards(int[] rewards, double count)
        => rewards.Chunk(2).Select(reward => (reward[0], reward[1] * count));

    private static IEnumerable<(int Item, double Count)> GetGoodsItems(int mission)
    {
        return from rule in Constants.GoodsSelectNum
               let suiting = DailyGoodsDictionary.GetParamList()
                   .FindAll(goods => goods.belongTo == 0 && goods.goodsType == rule.datas[0] && goods.SuitsMission(mission))
               from goods in suiting
               where goods.purchaseType == Gold || goods.IsPaidByVideo
               let count = (double)GoodsRefreshesPerDay * rule.datas[1] / suiting.Count
               from part in new[] { (goods.sTRItemID, count * goods.goodsNum), (Gold, goods.IsPaidByVideo ? 0 : -count * goods.goodsPrice) }
               select part;
    }

    private static IEnumerable<(int Item, double Count)> GetBoxItems(SupplyType kind, double count)
    {
        var box = SupplyInfoDictionary.GetParam((int)kind)!;
        var things = count * (box.boxReward[0] + box.adReward);
        // A guaranteed thing comes in place of a random one, and not in addition.
        var guaranteed = box.boxUpdate > 0 ? count / box.boxUpdate : 0;
        var plain = box.Extention is [var more, ..]
            ? ChallengeRewards.GetAveragePoolItems(SupplyInfoExDictionary.GetParam(more)!.DropPool)
            : GetDrawnItems(box);
        return
        [
            .. plain.Select(found => (found.Item, found.Count * (things - guaranteed))),
            .. guaranteed > 0 ? GetDrawnItems(SupplyInfoDictionary.GetParam(box.updateId)!).Select(found => (found.Item, found.Count * guaranteed)) : [],
        ];

        static IEnumerable<(int Item, double Count)> GetDrawnItems(SupplyInfo box)
            => box.BaseRewards
                .Select(reward => (reward.ItemKey, (double)reward.ItemNum * reward.ItemWeight / box.BaseRewards.Sum(static one => one.ItemWeight)));
    }

    private static IEnumerable<(int Item, double Count)> GetPilotDrawItems(double count)
    {
        var call = UniversalDrawConfigDictionary.GetParam((int)UniversalDrawType.Activity_Pilot)!;
        var (small, big) = (count / call.MiniGuarantee, count / call.BigGuarantee);
        return
        [
            .. GetDrawnItems(call.DropPool, count - small - big),
            .. GetDrawnItems(GetPoolId(call.MiniConfig), small),
            .. GetDrawnItems(GetPoolId(call.BigConfig), big),
        ];

        static int GetPoolId(int row) => UniversalDrawConfigDictionary.GetParam(row)!.DropPool;

        static IEnumerable<(int Item, double Count)> GetDrawnItems(int pool, double times)
            => ChallengeRewards.GetAveragePoolItems(pool).Select(found => (found.Item, found.Count * times));
    }

    /// <summary>The prizes of the wheel in a day. Once a day, a video doubles or triples the prize of a turn.</summary>
    private static IEnumerable<(int Item, double Count)> GetLuckyWheelItems()
    {
        const double Certain = 10000;
        var fieldsOfDay = Constants.Fortunewheel_Times + 1 + Constants.LuckyDrawMulty_3 / Certain;
        var fields = FortunewheelDictionary.GetParamList();
        var all = fields.Sum(static field => field.RWeight);
        var cycles = FortuneWheelTopDictionary.GetParamList();
        return
        [
            .. fields.Select(field => (field.RId, fieldsOfDay * field.RNum * field.RWeight / all)),
            .. cycles.SelectMany(cycle => MultiplyRewards(cycle.Rewards, (double)Constants.Fortunewheel_Times / cycle.NeedCount[^1] / cycles.Count)),
        ];
    }

    private static IEnumerable<(int Item, double Count)> GetFreePackItemsPerDay()
        => from pack in DailyPackDictionary.GetParamList()
           where pack.packType != DailyPackControl.SalePackType
           from reward in MultiplyRewards(pack.rewards, (double)pack.buyLimitCount / (pack.packType == DailyPackControl.WeeklyPackType ? DaysPerWeek : 1))
           select reward;

    private static IEnumerable<(int Item, double Count)> GetVideoStepItems()
        => PackStepRwdDictionary.GetParamList()
            .Where(static step => step.switchtype == DailyPackControl.VideoRewardTrack)
            .SelectMany(static step => MultiplyRewards(step.reward, 1));

    private static IEnumerable<(int Item, double Count)> GetSurpriseGiftItems(int kind)
    {
        var gifts = LTRewardDetailDictionary.GetParamList().FindAll(gift => gift.purchaseType == kind);
        var all = gifts.Sum(static gift => gift.packWeight);
        return gifts.SelectMany(gift => MultiplyRewards(gift.packDetail, (double)Constants.LTGiftPackMaxNum * gift.packWeight / all));
    }
}
