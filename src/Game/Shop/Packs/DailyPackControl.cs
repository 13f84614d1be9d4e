using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The shop's daily and weekly packs and those for sale, the rewards for videos and purchases, and the platinum privilege.</summary>
public sealed partial class DailyPackControl : RichControlBase<DailyPackControl>
{
    /// <summary>Daily packs: the first ones are free, further ones are for watching a video.</summary>
    public const int PacksOfDay = 0;

    /// <summary>Packs for which the player has to watch several videos.</summary>
    public const int PacksOfWeek = 1;

    public const int PacksForSale = 2;

    private const int Day = 86_400;
    private const int Week = 7 * Day;

    private readonly HashSet<int> unusablePackIds = [];

    private static DailyDataControl Today => DailyDataControl.I;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_WeekPackReset, _ => ResetWeekPackLimits());
        RegListener(MyGlobalEventType.DailyPack_AD_Add, AddAdPackCounts);
        RegListener(MyGlobalEventType.Store_Bought, OnProductBought);
        RegListener(MyGlobalEventType.UserData_PlayEvent, OnPlayEvent);
        RegListener(MyGlobalEventType.CD_PlatinumPrivilegeTime, _ =>
        {
            NotifyPrivilegeRedDots();
            SendMissedRewards();
        });
        DebugCostomControl.AddFunction("输出累计充值", static _ => LogPurchaseState());
    }

    /// <summary>Adds the listeners only after the login, so that they are called after the listeners of the controllers that count gifts.</summary>
    public override void InitAfterLogin()
    {
        SwitchListener(true);
        FindUnusablePacks();
        InitPackCountdowns();
    }

    /// <summary>The row with the contents of a pack, which depend on the player's progress.</summary>
    public DailyPack? GetDailyPackByMission(int packType, int numKey) => DailyPack.FindCurrentRow(packType, numKey);

    /// <summary>The packs of this type that are offered, as ids of <see cref="DailyPack"/>, in the order in which they are shown.</summary>
    public List<int> GetADLst() => GetOfferedPackIds(PacksOfDay);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetADWeekLst() => GetOfferedPackIds(PacksOfWeek);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetPayPackLst() => GetOfferedPackIds(PacksForSale);

    /// <summary>How often the player can still get the pack today, or this week.</summary>
    public int GetCurPackRemainCount(int packId)
    {
        if (DailyPackDictionary.GetParam(packId) is { } pack)
            return Today.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        Log.Error($"未能正常获取剩余领取次数: {packId}");
        return 0;
    }

    /// <summary>Whether the player can get a daily pack now without watching a video.</summary>
    public bool CheckDailyPackFreeCount(int packId)
        => DailyPackDictionary.GetParam(packId) is { } pack
            && Today.GetData(StrConst.DailyPackFreeCount + pack.NumKey) < Constants.DailyShopFreeCount && GetCurPackRemainCount(packId) > 0;

    /// <summary>The price of a pack; null if it is free or earned by videos.</summary>
    public static UserItemData? GetPrice(DailyPack pack) => pack switch
    {
        { packType: not PacksForSale } or { price: 0 } => null,
        _ when IsPaidInItems(pack) => new UserItemData(pack.purchaseType, pack.price),
        _ => ProductControl.I.GetPrice(pack.purchaseType),
    };

    /// <summary>Takes a pack that is free now, or lets the player pay for it.</summary>
    public void BuyPack(DailyPack pack)
    {
        if (!IsUnlocked(pack) || GetCurPackRemainCount(pack.id) < 1)
            return;
        if (pack.packType != PacksForSale)
        {
            if (!CheckDailyPackFreeCount(pack.id))
                return;
            VideoGifts.CountFreeGift();
            GetDailyPackReward(pack.id, isFree: true);
            return;
        }

        if (pack.price == 0)
        {
            VideoGifts.CountFreeGift();
            Today.ConsumeData(StrConst.RedDot_FreePack_ + PacksForSale);
            GetDailyPackReward(pack.id, isFree: false);
        }
        else if (!IsPaidInItems(pack))
        {
            ProductControl.I.Buy(pack.purchaseType);
        }
        else if (UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_每日礼包, pack.id), GetPrice(pack)!.Value, showLack: true))
        {
            GetDailyPackReward(pack.id, isFree: false);
        }
    }

    /// <summary>
    /// To be called when the player has watched a video for the pack, or needs none.
    /// Gives a daily pack at once, a weekly one after enough videos.
    /// </summary>
    public void TakeForVideo(DailyPack pack)
    {
        if (!IsUnlocked(pack) || GetCurPackRemainCount(pack.id) < 1)
            return;
        if (pack.packType == PacksOfWeek)
        {
            if (!Today.ConsumeData(StrConst.ADWeekPackLeftTimes + pack.NumKey))
                return;
            var watched = Today.GetData(StrConst.ADWeekPackHeapCount + pack.id) + 1;
            Today.SetData(StrConst.ADWeekPackHeapCount + pack.id, watched < pack.price ? watched : 0);
            RedDotCtr.I.NotifyAll(RedDotType.DailyPack);
            if (watched < pack.price)
                return;
        }

        GetDailyPackReward(pack.id, isFree: pack.packType == PacksOfDay && CheckDailyPackFreeCount(pack.id));
    }

    /// <summary>Gives the pack and counts it. The caller has to check that the pack was earned or paid for.</summary>
    public void GetDailyPackReward(int packId, bool isFree)
    {
        if (DailyPackDictionary.GetParam(packId) is not { } pack)
            return;
        Today.ConsumeData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        if (isFree)
            Today.AddData(StrConst.DailyPackFreeCount + pack.NumKey, 1);
        GiveMergedRewards(pack.rewards, new ItemWayInfo(ItemWay.产出_每日礼包, packId));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_BuyDailyGoods, 1);
        Notify(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
    }

    /// <summary>Whether the player can still get a daily pack, or watch a video for a weekly one. Packs after the first locked one don't count.</summary>
    public bool CheckPackEnable(int packType)
    {
        if (packType is not (PacksOfDay or PacksOfWeek))
            return false;
        var first = GetDisplayedPacks(packType).FirstOrDefault(static pack => !IsUnlocked(pack) || IsLeftToday(pack));
        return first is not null && IsUnlocked(first);
    }

    /// <summary>How many daily packs the player can get without a video. Packs after the first locked one don't count.</summary>
    public int CountFreePacks() => GetDisplayedPacks(PacksOfDay).TakeWhile(IsUnlocked).Count(pack => CheckDailyPackFreeCount(pack.id));

    public int GetDailyFreePackCount(int packType) => Today.GetData(StrConst.RedDot_FreePack_ + packType);

    /// <summary>To be called at four in the morning: starts the packs of a new day.</summary>
    public void ResetDayAndADPack()
    {
        ResetDailyLimits();
        Notify(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
        RefreshWindow();
    }

    public static bool IsUnlocked(DailyPack pack) => PlayDataManager.Instance.CheckPassWithUnlock(pack.unlockID, showMessage: false);

    // purchaseType is the id of an item or, if there is no such item, of a product in the store.
    private static bool IsPaidInItems(DailyPack pack) => STRItemDictionary.Contain(pack.purchaseType);

    // Packs of the week have a limit for the week and another one for each day. Neither may be used up.
    private static bool IsLeftToday(DailyPack pack)
    {
        if (Today.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey) <= 0)
            return false;
        return pack.packType != PacksOfWeek || Today.GetData(StrConst.ADWeekPackLeftTimes + pack.NumKey) > 0;
    }

    private static void GiveMergedRewards(int[] rewards, ItemWayInfo way)
    {
        if (rewards.Length == 0)
            return;
        TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(rewards), keepPending: false);
        TempDataManager.Instance.MergePackages();
        TempDataManager.Instance.ShowRewardsUI(way);
    }

    private static void Notify(params ReadOnlySpan<RedDotType> badges)
    {
        foreach (var badge in badges)
            RedDotCtr.I.NotifyAll(badge);
    }

    private static void RefreshWindow()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<DailyPackUI>() is { isInstance: true } window)
            window.RefreshUI();
    }

    private void InitPackCountdowns()
    {
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_WeekPackReset))
        {
            ResetWeekPackLimits();
            var endOfWeek = CountdownManager.GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0));
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_WeekPackReset, endOfWeek, MyGlobalEventType.CD_WeekPackReset, [], Week);
        }

        // Nothing listens to this countdown. It only marks that the packs were already filled for the first time.
        if (CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_NewDailyADReset))
            return;
        ResetDailyLimits();
        var endOfDay = DateTools.GetNowZero(1, 0, 0, 0);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_NewDailyADReset, endOfDay, MyGlobalEventType.CD_NewDailyADReset, [], Day);
    }

    private void ResetDailyLimits()
    {
        foreach (var pack in GetDisplayedPacks(PacksOfDay))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, UserIdentityManager.GetData(IdentityValueKind.ADPackTimes, [pack.id]));
        foreach (var pack in GetDisplayedPacks(PacksOfWeek))
            Today.SetData(StrConst.ADWeekPackLeftTimes + pack.NumKey, pack.dailyLeftCount);
        foreach (var pack in GetDisplayedPacks(PacksForSale))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        Today.SetData(StrConst.RedDot_FreePack_ + PacksForSale, GetDisplayedPacks(PacksForSale).Count(static pack => pack.price == 0));
    }

    private void ResetWeekPackLimits()
    {
        foreach (var pack in GetDisplayedPacks(PacksOfWeek))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        Notify(RedDotType.DailyPack);
        RefreshWindow();
    }

    private static void OnPlayEvent(object?[]? args)
    {
        if (args is [PlayEvent.A_AD_Watch, ..])
            NotifyStepRedDots();
    }

    private void AddAdPackCounts(object?[]? args)
    {
        if (args is not [int count, ..])
            return;
        foreach (var pack in GetDisplayedPacks(PacksOfDay))
            Today.AddData(StrConst.EachPackGetLimitCount_ + pack.NumKey, count);
    }

    // One row for each pack, without those whose items or product don't exist
    private IEnumerable<DailyPack> GetDisplayedPacks(int packType)
        => DailyPackDictionary.GetParamList().Where(pack => pack.packType == packType).Select(static pack => pack.NumKey).Distinct()
            .Select(numKey => DailyPack.FindCurrentRow(packType, numKey)!).Where(pack => !unusablePackIds.Contains(pack.id));

    private List<int> GetOfferedPackIds(int packType) => [.. GetDisplayedPacks(packType).OrderBy(static pack => pack.Sort).Select(static pack => pack.id)];

    private void FindUnusablePacks()
    {
        unusablePackIds.Clear();
        foreach (var pack in DailyPackDictionary.GetParamList())
            if (!ProductControl.CanOffer(pack, pack.rewards, hasPrice: pack.packType != PacksForSale || pack.price == 0 || GetPrice(pack) is not null))
                unusablePackIds.Add(pack.id);
    }
}
