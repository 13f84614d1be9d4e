using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The shop's daily goods, its offers of gold, and the free diamonds.</content>
public sealed partial class StoreControl
{
    private const int FreeDiamondClaimsPerDay = 5;
    private const int DailyGoodsGroup = 0;
    private const int GoldGoodsGroup = 1;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Chooses new goods at random from those that suit the player's progress, some of each type.</summary>
    public List<DailyGoods> GetDailyGoods()
    {
        var mission = PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal);
        var suiting = DailyGoodsDictionary.GetParamList()
            .Where(goods => goods.belongTo == DailyGoodsGroup && goods.SuitsMission(mission))
            .ToLookup(static goods => goods.goodsType);
        return [.. Constants.GoodsSelectNum.SelectMany(rule => PickRandomGoods(suiting[rule.datas[0]], rule.datas[1]))];
    }

    /// <summary>The goods that are on sale until the next change, including those that are already sold.</summary>
    public List<DailyGoods> GetOrChooseDailyGoods()
    {
        if (DailyDataControl.GetHasReset())
            return PlayDataControl.GetDailyGoodsList();
        PlayDataControl.SetDailyGoodsList(GetDailyGoods());
        DailyDataControl.SetHasReset(true);
        return PlayDataControl.GetDailyGoodsList();
    }

    /// <summary>Up to three offers of gold. They depend on how many videos the player has watched.</summary>
    public List<DailyGoods> GetGoldGoods()
    {
        var watched = PlayDataControl.GetData(nameof(PlayEvent.A_AD_Watch));
        var places = new List<DailyGoods>();
        foreach (var goods in DailyGoodsDictionary.GetParamList().Where(goods => goods.belongTo == GoldGoodsGroup && goods.SuitsVideoCount(watched)))
        {
            if (places.Count < goods.goodsType)
                places.Add(goods);
            else
                places[goods.goodsType - 1] = goods;
        }

        return places;
    }

    /// <summary>Whether the item is on sale now.</summary>
    public bool IsItemOnSale(int item) => GetOrChooseDailyGoods().Concat(GetGoldGoods()).Any(goods => goods.sTRItemID == item && IsOnSale(goods));

    /// <summary>How many goods the player gets for free; 0 for players who have to watch videos for them.</summary>
    public int CountFreeGoods()
    {
        if (!VideoGifts.CanSkipVideos)
            return 0;
        return GetOrChooseDailyGoods().Concat(GetGoldGoods())
            .Count(goods => goods.IsPaidByVideo && IsOnSale(goods) && ItemDropHelper.IsKnownItem(goods.sTRItemID));
    }

    /// <summary>Whether the player can still buy the goods.</summary>
    public bool IsOnSale(DailyGoods goods) => goods switch
    {
        { belongTo: not GoldGoodsGroup } => goods.goodsState is 1 or 2,
        { IsPaidByVideo: true } => DailyDataControl.GetData(StrConst.D_ADGoldTimes) > 0,
        _ => true,
    };

    /// <summary>
    /// Returns how many times a player without videos gets the goods for one click: once or, for free gold, as often as it is left today.
    /// If none is left, returns the number for tomorrow.
    /// </summary>
    public int GetCountPerClick(DailyGoods goods)
    {
        if (goods is not { belongTo: GoldGoodsGroup, IsPaidByVideo: true })
            return 1;
        var left = DailyDataControl.GetData(StrConst.D_ADGoldTimes);
        return left > 0 ? left : Constants.ShopGoldWatchTimes;
    }

    /// <summary>Takes the price, unless the player has watched a video for the goods, and gives the goods.</summary>
    public bool TryBuy(DailyGoods goods)
    {
        if (!IsOnSale(goods)
            || (!goods.IsPaidByVideo && !UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_每日商品, goods.id), goods.Price, showLack: true)))
            return false;
        if (goods.belongTo == GoldGoodsGroup)
        {
            if (goods.IsPaidByVideo)
                DailyDataControl.ConsumeData(StrConst.D_ADGoldTimes);
        }
        else if (goods.goodsState == 1)
        {
            goods.goodsState = 0;
            PlayDataControl.SetGoodsStateById(goods.id, 0);
        }

        ReportPurchase(goods);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_Special);
        TempDataManager.Instance.ShowAndGive([new UserItemData(goods.sTRItemID, goods.goodsNum)], new ItemWayInfo(ItemWay.产出_每日商品, goods.id));
        return true;
    }

    /// <summary>Changes the goods at once; the player can do that a limited number of times per day.</summary>
    public void RefreshGoods()
    {
        if (!DailyDataControl.ConsumeData(StrConst.DailySourceResetCount))
            return;
        var changes = UserIdentityManager.GetData(IdentityValueKind.DailySourceRefresh) - DailyDataControl.GetData(StrConst.DailySourceResetCount);
        ReportShopActivity(ActivityType.DailyGoods, "Refresh", changes);
        ChangeDailyGoods();
    }

    /// <summary>Gives some of the day's free diamonds, for which the player watches a video.</summary>
    public void ClaimFreeDiamonds(bool isWatched)
    {
        if (!isWatched || !DailyDataControl.ConsumeData(StrConst.FreeDiamondLastNum))
            return;
        ReportShopActivity(ActivityType.DailySource, "Free", FreeDiamondClaimsPerDay - DailyDataControl.GetData(StrConst.FreeDiamondLastNum));
        RedDotCtr.I.NotifyAll(RedDotType.Shop_DiamondFree);
        TempDataManager.Instance.ShowAndGive([new UserItemData(Currency.Diamonds, Constants.FreeDiamond)], ItemWay.产出_免费钻石);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    private static void ChangeDailyGoods()
    {
        // The window may show goods that are no longer offered.
        EasyFunction.TryCloseView<BuyDailyGoodsTipUI>();
        DailyDataControl.SetHasReset(false);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_Special);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    private static IEnumerable<DailyGoods> PickRandomGoods(IEnumerable<DailyGoods> offered, int count)
    {
        List<GoodsCandidate> candidates = [.. offered.Select(static goods => new GoodsCandidate(goods))];
        if (RandomHelper.GetRandomWeight(candidates, count) is not { } picked)
        {
            CLog.Error("配置错误，物品数目不足");
            return [];
        }

        return picked.Select(static candidate =>
        {
            candidate.Goods.goodsState = 1;
            return candidate.Goods;
        });
    }

    private static void ReportPurchase(DailyGoods goods)
    {
        const string Event = MyGlobalEventType.UserData_PlayEvent;
        MsgDispatcher.SendMessage(Event, PlayEvent.A_BuyDailyGoods, 1);
        ReportShopActivity(
            ActivityType.DailyGoods,
            goods.IsPaidByVideo ? "AD" : "Buy",
            DailyDataControl.GetDailyQuestCount(nameof(PlayEvent.A_BuyDailyGoods)),
            $"{goods.id}");
        if (goods.IsPaidByVideo)
            return;
        MsgDispatcher.SendMessage(Event, PlayEvent.A_BuyItem_, 1, goods.sTRItemID);
        if (STRItemDictionary.GetParam(goods.sTRItemID) is not { Type: STRItemType.GiftPack } pack)
            return;
        foreach (var item in pack.ItemEffectArray.Where(static effect => effect.key == ItemEffectEnum.AddGiftPack))
            MsgDispatcher.SendMessage(Event, PlayEvent.A_BuyItem_, 1, item.GetInt(0));
    }

    private static void ReportShopActivity(ActivityType activity, string what, int count, string goods = "")
        => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, activity, what, "", $"{count}", goods, "");

    private sealed class GoodsCandidate : RandomObject
    {
        public readonly DailyGoods Goods;

        public GoodsCandidate(DailyGoods goods) => (Goods, Weight) = (goods, goods.goodsWeight);
    }
}
