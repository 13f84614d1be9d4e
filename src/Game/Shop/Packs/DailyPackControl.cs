using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The shop's daily and weekly packs and those for sale, the rewards for videos and purchases, and the platinum privilege.</summary>
public sealed partial class DailyPackControl : RichControlBase<DailyPackControl>
{
    /// <summary>Daily packs: the first ones are free, further ones are for watching a video.</summary>
    public const int DailyPackType = 0;

    /// <summary>Packs for which the player has to watch several videos.</summary>
    public const int WeeklyPackType = 1;

    public const int SalePackType = 2;

    private const int SecondsPerDay = 86_400;
    private const int SecondsPerWeek = 7 * SecondsPerDay;

    private readonly HashSet<int> unusablePackIds = [];

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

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
            SendMissedPrivilegeRewards();
        });
        DebugCostomControl.AddFunction("输出累计充值", static _ => LogPurchaseState());
    }

    /// <summary>Adds the listeners only after the login, so that they are called after the listeners of the controllers that count gifts.</summary>
    public override void InitAfterLogin()
    {
        SwitchListener(true);
        UpdateUnusablePackIds();
        InitPackCountdowns();
    }

    /// <summary>The row with the contents of a pack, which depend on the player's progress.</summary>
    public DailyPack? GetDailyPackByMission(int packType, int numKey) => DailyPack.FindCurrentRow(packType, numKey);

    /// <summary>The packs of this type that are offered, as ids of <see cref="DailyPack"/>, in the order in which they are shown.</summary>
    public List<int> GetADLst() => GetSortedPackIds(DailyPackType);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetADWeekLst() => GetSortedPackIds(WeeklyPackType);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetPayPackLst() => GetSortedPackIds(SalePackType);

    /// <summary>How often the player can still get the pack today, or this week.</summary>
    public int GetCurPackRemainCount(int packId)
    {
        if (DailyPackDictionary.GetParam(packId) is { } pack)
            return DailyDataControl.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        Log.Error($"未能正常获取剩余领取次数: {packId}");
        return 0;
    }

    /// <summary>Whether the player can get a daily pack now without watching a video.</summary>
    public bool CheckDailyPackFreeCount(int packId)
        => DailyPackDictionary.GetParam(packId) is { } pack
            && DailyDataControl.GetData(StrConst.DailyPackFreeCount + pack.NumKey) < Constants.DailyShopFreeCount && GetCurPackRemainCount(packId) > 0;

    /// <summary>The price of a pack; null if it is free or earned by videos.</summary>
    public static UserItemData? GetPrice(DailyPack pack) => pack switch
    {
        { packType: not SalePackType } or { price: 0 } => null,
        _ when IsPaidInItems(pack) => new UserItemData(pack.purchaseType, pack.price),
        _ => ProductControl.I.GetPrice(pack.purchaseType),
    };

    /// <summary>Takes a pack that is free now, or lets the player pay for it.</summary>
    public void BuyOrClaimPack(DailyPack pack)
    {
        if (!IsUnlocked(pack) || GetCurPackRemainCount(pack.id) < 1)
            return;
        if (pack.packType != SalePackType)
        {
            if (!CheckDailyPackFreeCount(pack.id))
                return;
            VideoGifts.RecordFreeGift();
            GetDailyPackReward(pack.id, isFree: true);
            return;
        }

        if (pack.price == 0)
        {
            VideoGifts.RecordFreeGift();
            DailyDataControl.ConsumeData(StrConst.RedDot_FreePack_ + SalePackType);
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
    public void OnPackVideoWatched(DailyPack pack)
    {
        if (!IsUnlocked(pack) || GetCurPackRemainCount(pack.id) < 1)
            return;
        if (pack.packType == WeeklyPackType)
        {
            if (!DailyDataControl.ConsumeData(StrConst.ADWeekPackLeftTimes + pack.NumKey))
                return;
            var watched = DailyDataControl.GetData(StrConst.ADWeekPackHeapCount + pack.id) + 1;
            DailyDataControl.SetData(StrConst.ADWeekPackHeapCount + pack.id, watched < pack.price ? watched : 0);
            RedDotCtr.I.NotifyAll(RedDotType.DailyPack);
            if (watched < pack.price)
                return;
        }

        GetDailyPackReward(pack.id, isFree: pack.packType == DailyPackType && CheckDailyPackFreeCount(pack.id));
    }

    /// <summary>Gives the pack and counts it. The caller has to check that the pack was earned or paid for.</summary>
    public void GetDailyPackReward(int packId, bool isFree)
    {
        if (DailyPackDictionary.GetParam(packId) is not { } pack)
            return;
        DailyDataControl.ConsumeData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        if (isFree)
            DailyDataControl.AddData(StrConst.DailyPackFreeCount + pack.NumKey, 1);
        GiveMergedRewards(pack.rewards, new ItemWayInfo(ItemWay.产出_每日礼包, packId));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_BuyDailyGoods, 1);
        NotifyRedDots(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
    }

    /// <summary>Whether the player can still get a daily pack, or watch a video for a weekly one. Packs after the first locked one don't count.</summary>
    public bool CheckPackEnable(int packType)
    {
        if (packType is not (DailyPackType or WeeklyPackType))
            return false;
        var first = GetDisplayedPacks(packType).FirstOrDefault(static pack => !IsUnlocked(pack) || IsLeftToday(pack));
        return first is not null && IsUnlocked(first);
    }

    /// <summary>How many daily packs the player can get without a video. Packs after the first locked one don't count.</summary>
    public int CountClaimableFreePacks() => GetDisplayedPacks(DailyPackType).TakeWhile(IsUnlocked).Count(pack => CheckDailyPackFreeCount(pack.id));

    public int GetDailyFreePackCount(int packType) => DailyDataControl.GetData(StrConst.RedDot_FreePack_ + packType);

    /// <summary>To be called at four in the morning: starts the packs of a new day.</summary>
    public void ResetDayAndADPack()
    {
        ResetDailyLimits();
        NotifyRedDots(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
        RefreshWindow();
    }

    public static bool IsUnlocked(DailyPack pack) => PlayDataManager.Instance.CheckPassWithUnlock(pack.unlockID, showMessage: false);

    // purchaseType is the id of an item or, if there is no such item, of a product in the store.
    private static bool IsPaidInItems(DailyPack pack) => STRItemDictionary.Contain(pack.purchaseType);

    // Packs of the week have a limit for the week and another one for each day. Neither may be used up.
    private static bool IsLeftToday(DailyPack pack)
    {
        if (DailyDataControl.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey) <= 0)
            return false;
        return pack.packType != WeeklyPackType || DailyDataControl.GetData(StrConst.ADWeekPackLeftTimes + pack.NumKey) > 0;
    }

    private static void GiveMergedRewards(int[] rewards, ItemWayInfo way)
    {
        if (rewards.Length == 0)
            return;
        TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(rewards), keepPending: false);
        TempDataManager.Instance.MergePackages();
        TempDataManager.Instance.ShowRewardsUI(way);
    }

    private static void NotifyRedDots(params ReadOnlySpan<RedDotType> badges)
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
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_WeekPackReset, endOfWeek, MyGlobalEventType.CD_WeekPackReset, [], SecondsPerWeek);
        }

        // Nothing listens to this countdown. It only marks that the packs were already filled for the first time.
        if (CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_NewDailyADReset))
            return;
        ResetDailyLimits();
        var endOfDay = DateTools.GetNowZero(1, 0, 0, 0);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_NewDailyADReset, endOfDay, MyGlobalEventType.CD_NewDailyADReset, [], SecondsPerDay);
    }

    private void ResetDailyLimits()
    {
        foreach (var pack in GetDisplayedPacks(DailyPackType))
            DailyDataControl.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, UserIdentityManager.GetData(IdentityValueKind.ADPackTimes, [pack.id]));
        foreach (var pack in GetDisplayedPacks(WeeklyPackType))
            DailyDataControl.SetData(StrConst.ADWeekPackLeftTimes + pack.NumKey, pack.dailyLeftCount);
        foreach (var pack in GetDisplayedPacks(SalePackType))
            DailyDataControl.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        DailyDataControl.SetData(StrConst.RedDot_FreePack_ + SalePackType, GetDisplayedPacks(SalePackType).Count(static pack => pack.price == 0));
    }

    private void ResetWeekPackLimits()
    {
        foreach (var pack in GetDisplayedPacks(WeeklyPackType))
            DailyDataControl.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        NotifyRedDots(RedDotType.DailyPack);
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
        foreach (var pack in GetDisplayedPacks(DailyPackType))
            DailyDataControl.AddData(StrConst.EachPackGetLimitCount_ + pack.NumKey, count);
    }

    // One row for each pack, without those whose items or product don't exist
    private IEnumerable<DailyPack> GetDisplayedPacks(int packType)
        => DailyPackDictionary.GetParamList().Where(pack => pack.packType == packType).Select(static pack => pack.NumKey).Distinct()
            .Select(numKey => DailyPack.FindCurrentRow(packType, numKey)!).Where(pack => !unusablePackIds.Contains(pack.id));

    private List<int> GetSortedPackIds(int packType) => [.. GetDisplayedPacks(packType).OrderBy(static pack => pack.Sort).Select(static pack => pack.id)];

    private void UpdateUnusablePackIds()
    {
        unusablePackIds.Clear();
        foreach (var pack in DailyPackDictionary.GetParamList())
            if (!ProductControl.CanOffer(pack, pack.rewards, hasPrice: pack.packType != SalePackType || pack.price == 0 || GetPrice(pack) is not null))
                unusablePackIds.Add(pack.id);
    }
}
