using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Computes what a day in the shop brings on average.</summary>
internal static class ShopDay
{
    private const int Letter = 3004;
    private const int GoodsOfDay = 2;
    private const int FreeDiamondsEachDay = 5;
    private const int SmallBoxesEachDay = 5;
    private const int DaysOfWeek = 7;
    private const int FreeGift = 2, GiftForVideo = 3;

    // The average rewards of each screen in a day, for nothing, for gold or for videos. They count for players who have won the mission that opens the screen.
    private static readonly (UIEnum Screen, Func<int, IEnumerable<(int Item, double Count)>> Bring)[] Places =
    [
        (UIEnum.ShopUI, Goods),
        (UIEnum.DiamondShopUI, static _ => [(Diamonds, Constants.FreeDiamond * FreeDiamondsEachDay)]),
        (UIEnum.SupplyBoxUI, static _ => [.. Boxes(SupplyType.Ultimate, 1), .. Boxes(SupplyType.Free, SmallBoxesEachDay)]),
        (UIEnum.PilotDrawUI, static _ => Calls(1)),
        (UIEnum.LuckyDrawUI, static _ => Wheel()),
        (UIEnum.DailyPackageUI, static _ => Packs()),
        (UIEnum.StellarBank, static _ => [.. Times(Constants.ReChargeReward, 1), .. Steps()]),
        (UIEnum.LTGiftPackUI, static _ => [.. Gifts(FreeGift), .. Gifts(GiftForVideo)]),
        (UIEnum.PieceStoreUI, static _ => Times(Constants.Piece_DailyFreeReward, 1)),
        (UIEnum.PilotShopUI, static _ => Times(Constants.Pilot_DailyFreeReward, 1)),
    ];

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The average loot of a day that is free, or costs only gold or videos.</summary>
    /// <param name="won">The missions that were won, which open the places.</param>
    public static IEnumerable<(int Item, double Count)> Loot(IReadOnlySet<int> won)
        => from place in Places
           where won.Contains(HomeControl.GetUIUnlock(place.Screen))
           from loot in Open(place.Bring(LastMission(won)))
           select loot;

    /// <summary>The offers for diamonds: the price, how often the offer can be bought in a day, and what is in it.</summary>
    /// <param name="won">The missions that were won, which open the places.</param>
    public static IEnumerable<(double Price, double Most, List<(int Item, double Count)> Contents)> Sales(IReadOnlySet<int> won)
    {
        var last = LastMission(won);
        if (IsOpen(UIEnum.PieceStoreUI))
            yield return Card(Constants.Piece_WeekCardId, Constants.Piece_WeekCardRewards, PiecePackConfigDictionary.GetParamList());
        if (IsOpen(UIEnum.PilotShopUI))
            yield return Card(Constants.Pilot_WeekCardId, Constants.Pilot_WeekCardRewards, PilotShopConfigDictionary.GetParamList());
        if (IsOpen(UIEnum.DP_PayPack))
            foreach (var pack in PacksForSale(last))
                yield return (PriceOf(pack.purchaseType), pack.buyLimitCount, [.. Open(Times(pack.rewards, 1))]);
        if (IsOpen(UIEnum.LTGiftPackUI))
            foreach (var gift in ForSale)
                yield return (gift.price, (double)Constants.LTGiftPackMaxNum / ForSale.Count, [.. Times(gift.packDetail, 1)]);
        if (IsOpen(UIEnum.PassCheckUI))
            yield return EventDay.PaidTrack;
        if (IsOpen(UIEnum.SupplyBoxUI))
        {
            var price = SupplyInfoDictionary.GetParam((int)SupplyType.Ultimate)!.DiamondConsumeTen;
            yield return (price, double.PositiveInfinity, [.. Boxes(SupplyType.Ultimate, 10)]);
        }

        bool IsOpen(UIEnum screen) => won.Contains(HomeControl.GetUIUnlock(screen));
    }

    /// <summary>The packs that are sold once the player has won this mission. If several rows are about the same pack, the last row counts.</summary>
    private static IEnumerable<DailyPack> PacksForSale(int lastMission) => DailyPackDictionary.GetParamList()
        .Where(pack => pack.packType == DailyPackControl.PacksForSale && pack.MissionId <= lastMission && pack.unlockID <= lastMission)
        .GroupBy(static pack => pack.NumKey)
        .Select(static rows => rows.Last());

    private static List<LTRewardDetail> ForSale => LTRewardDetailDictionary.GetParamList().FindAll(static gift => gift.price > 0);

    private static double PriceOf(int product) => ProductControl.GetItem(product)!.NeedDiamond;

    /// <summary>Returns one day of a week card as an offer: the price, how often it can be bought in a day, and what is in it.</summary>
    private static (double Price, double Most, List<(int Item, double Count)> Contents) Card(int product, int[] rewards, IEnumerable<StorePack> packs)
        => (PriceOf(product) / DaysOfWeek, 1, [.. Open([.. Times(rewards, 1.0 / DaysOfWeek), .. packs.SelectMany(static pack => Times(pack.Rewards, 1))])]);

    /// <summary>Replaces letters by the average prizes of a call, because the player uses each letter for a call at once.</summary>
    public static IEnumerable<(int Item, double Count)> Open(IEnumerable<(int Item, double Count)> loot)
        => loot.SelectMany(static found => found.Item == Letter ? Calls(found.Count) : [found]);

    private static int LastMission(IEnumerable<int> won) => won.Where(static id => PlayDataManager.GetMode(id) == MissionMode.Normal).Max();

    public static IEnumerable<(int Item, double Count)> Times(int[] rewards, double count) => rewards.Chunk(2).Select(reward => (reward[0], reward[1] * count));

    private static IEnumerable<(int Item, double Count)> Goods(int mission)
    {
        return from rule in Constants.GoodsSelectNum
               let suiting = DailyGoodsDictionary.GetParamList()
                   .FindAll(goods => goods.belongTo == 0 && goods.goodsType == rule.datas[0] && goods.SuitsMission(mission))
               from goods in suiting
               where goods.purchaseType == Gold || goods.IsForVideo
               let count = (double)GoodsOfDay * rule.datas[1] / suiting.Count
               from part in new[] { (goods.sTRItemID, count * goods.goodsNum), (Gold, goods.IsForVideo ? 0 : -count * goods.goodsPrice) }
               select part;
    }

    private static IEnumerable<(int Item, double Count)> Boxes(SupplyType kind, double count)
    {
        var box = SupplyInfoDictionary.GetParam((int)kind)!;
        var things = count * (box.boxReward[0] + box.adReward);
        // A guaranteed thing comes in place of a random one, and not in addition.
        var guaranteed = box.boxUpdate > 0 ? count / box.boxUpdate : 0;
        var plain = box.Extention is [var more, ..] ? ChallengeDay.Contents(SupplyInfoExDictionary.GetParam(more)!.DropPool) : Draw(box);
        return
        [
            .. plain.Select(found => (found.Item, found.Count * (things - guaranteed))),
            .. guaranteed > 0 ? Draw(SupplyInfoDictionary.GetParam(box.updateId)!).Select(found => (found.Item, found.Count * guaranteed)) : [],
        ];

        static IEnumerable<(int Item, double Count)> Draw(SupplyInfo box)
            => box.BaseRewards
                .Select(reward => (reward.ItemKey, (double)reward.ItemNum * reward.ItemWeight / box.BaseRewards.Sum(static one => one.ItemWeight)));
    }

    private static IEnumerable<(int Item, double Count)> Calls(double count)
    {
        var call = UniversalDrawConfigDictionary.GetParam((int)UniversalDrawType.Activity_Pilot)!;
        var (small, big) = (count / call.MiniGuarantee, count / call.BigGuarantee);
        return [.. From(call.DropPool, count - small - big), .. From(Pool(call.MiniConfig), small), .. From(Pool(call.BigConfig), big)];

        static int Pool(int row) => UniversalDrawConfigDictionary.GetParam(row)!.DropPool;

        static IEnumerable<(int Item, double Count)> From(int pool, double times)
            => ChallengeDay.Contents(pool).Select(found => (found.Item, found.Count * times));
    }

    /// <summary>The prizes of the wheel in a day. Once a day, a video doubles or triples the prize of a turn.</summary>
    private static IEnumerable<(int Item, double Count)> Wheel()
    {
        const double Certain = 10000;
        var fieldsOfDay = Constants.Fortunewheel_Times + 1 + Constants.LuckyDrawMulty_3 / Certain;
        var fields = FortunewheelDictionary.GetParamList();
        var all = fields.Sum(static field => field.RWeight);
        var cycles = FortuneWheelTopDictionary.GetParamList();
        return
        [
            .. fields.Select(field => (field.RId, fieldsOfDay * field.RNum * field.RWeight / all)),
            .. cycles.SelectMany(cycle => Times(cycle.Rewards, (double)Constants.Fortunewheel_Times / cycle.NeedCount[^1] / cycles.Count)),
        ];
    }

    private static IEnumerable<(int Item, double Count)> Packs()
        => from pack in DailyPackDictionary.GetParamList()
           where pack.packType != DailyPackControl.PacksForSale
           from reward in Times(pack.rewards, (double)pack.buyLimitCount / (pack.packType == DailyPackControl.PacksOfWeek ? DaysOfWeek : 1))
           select reward;

    private static IEnumerable<(int Item, double Count)> Steps()
        => PackStepRwdDictionary.GetParamList()
            .Where(static step => step.switchtype == DailyPackControl.VideoTrack)
            .SelectMany(static step => Times(step.reward, 1));

    private static IEnumerable<(int Item, double Count)> Gifts(int kind)
    {
        var gifts = LTRewardDetailDictionary.GetParamList().FindAll(gift => gift.purchaseType == kind);
        var all = gifts.Sum(static gift => gift.packWeight);
        return gifts.SelectMany(gift => Times(gift.packDetail, (double)Constants.LTGiftPackMaxNum * gift.packWeight / all));
    }
}
