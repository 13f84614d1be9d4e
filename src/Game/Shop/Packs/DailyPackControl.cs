using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Packs of a day and of a week and those for sale, the steps that films and purchases fill, the days of buying, and the platinum privilege.</summary>
public sealed partial class DailyPackControl : RichControlBase<DailyPackControl>
{
    /// <summary>Packs that are free at first, then for a video.</summary>
    public const int PacksOfDay = 0;

    /// <summary>Packs that several videos earn.</summary>
    public const int PacksOfWeek = 1;

    public const int PacksForSale = 2;

    private const int Day = 86_400;
    private const int Week = 7 * Day;

    private readonly HashSet<int> unusable = [];

    private static DailyDataControl Today => DailyDataControl.I;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_WeekPackReset, _ => ResetWeekPackLimits());
        RegListener(MyGlobalEventType.DailyPack_AD_Add, AddAdPackCounts);
        RegListener(MyGlobalEventType.Store_Bought, BeginPrivilege);
        RegListener(MyGlobalEventType.UserData_PlayEvent, HearPlay);
        RegListener(MyGlobalEventType.CD_PlatinumPrivilegeTime, _ =>
        {
            TellPrivilege();
            SendMissedRewards();
        });
        DebugCostomControl.AddFunction("输出累计充值", static _ => ReportPurchases());
    }

    /// <summary>It hears of gifts from now on, like those who count them, and after them.</summary>
    public override void InitAfterLogin()
    {
        SwitchListener(true);
        FindUnusable();
        InitPackCountdowns();
    }

    /// <summary>What the pack holds for the player as far as they have come.</summary>
    public DailyPack? GetDailyPackByMission(int packType, int numKey) => DailyPack.OfPack(packType, numKey);

    /// <summary>The rows of <see cref="DailyPack"/> that the day offers, in the order in which they are shown.</summary>
    public List<int> GetADLst() => GetOffered(PacksOfDay);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetADWeekLst() => GetOffered(PacksOfWeek);

    /// <inheritdoc cref="GetADLst"/>
    public List<int> GetPayPackLst() => GetOffered(PacksForSale);

    /// <summary>How often the pack can still be had today, or this week.</summary>
    public int GetCurPackRemainCount(int packId)
    {
        if (DailyPackDictionary.GetParam(packId) is { } pack)
            return Today.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        Log.Error($"未能正常获取剩余领取次数: {packId}");
        return 0;
    }

    /// <summary>Whether the next one of a pack of the day takes no video.</summary>
    public bool CheckDailyPackFreeCount(int packId)
        => DailyPackDictionary.GetParam(packId) is { } pack
            && Today.GetData(StrConst.DailyPackFreeCount + pack.NumKey) < Constants.DailyShopFreeCount && GetCurPackRemainCount(packId) > 0;

    /// <summary>What the pack is sold for; nothing for all that are free or earned.</summary>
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
            VideoGifts.CountFree();
            GetDailyPackReward(pack.id, isFree: true);
            return;
        }

        if (pack.price == 0)
        {
            VideoGifts.CountFree();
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

    /// <summary>A video was watched for the pack, or none is played: one of a day comes at once, one of a week when there were enough.</summary>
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

    /// <summary>Gives the pack and counts it; whoever calls knows that it was earned or paid for.</summary>
    public void GetDailyPackReward(int packId, bool isFree)
    {
        if (DailyPackDictionary.GetParam(packId) is not { } pack)
            return;
        Today.ConsumeData(StrConst.EachPackGetLimitCount_ + pack.NumKey);
        if (isFree)
            Today.AddData(StrConst.DailyPackFreeCount + pack.NumKey, 1);
        GiveTogether(pack.rewards, new ItemWayInfo(ItemWay.产出_每日礼包, packId));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_BuyDailyGoods, 1);
        Notify(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
    }

    /// <summary>Whether a pack of the day can still be had, or a video still counts for one of the week. The first pack that is locked hides those behind it.</summary>
    public bool CheckPackEnable(int packType)
    {
        if (packType is not (PacksOfDay or PacksOfWeek))
            return false;
        var first = GetShown(packType).FirstOrDefault(static pack => !IsUnlocked(pack) || IsLeftToday(pack));
        return first is not null && IsUnlocked(first);
    }

    /// <summary>The packs of the day that can be had without a video. The first pack that is locked hides those behind it.</summary>
    public int CountFreePacks() => GetShown(PacksOfDay).TakeWhile(IsUnlocked).Count(pack => CheckDailyPackFreeCount(pack.id));

    public int GetDailyFreePackCount(int packType) => Today.GetData(StrConst.RedDot_FreePack_ + packType);

    /// <summary>At four in the morning.</summary>
    public void ResetDayAndADPack()
    {
        FillDay();
        Notify(RedDotType.ADPack, RedDotType.DailyPack, RedDotType.WeekPack);
        RefreshWindow();
    }

    public static bool IsUnlocked(DailyPack pack) => PlayDataManager.Instance.CheckPassWithUnlock(pack.unlockID, showMessage: false);

    // Else it is a product of the store.
    private static bool IsPaidInItems(DailyPack pack) => STRItemDictionary.Contain(pack.purchaseType);

    // Videos wait every day for a pack of the week, also once it was earned.
    private static bool IsLeftToday(DailyPack pack)
        => Today.GetData(StrConst.EachPackGetLimitCount_ + pack.NumKey) > 0 && (pack.packType != PacksOfWeek || Today.GetData(StrConst.ADWeekPackLeftTimes + pack.NumKey) > 0);

    private static void GiveTogether(int[] rewards, ItemWayInfo way)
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
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_WeekPackReset, CountdownManager.GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0)), MyGlobalEventType.CD_WeekPackReset, [], Week);
        }

        // Nobody hears its end: it only tells that the packs have had their first day.
        if (CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_NewDailyADReset))
            return;
        FillDay();
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_NewDailyADReset, DateTools.GetNowZero(1, 0, 0, 0), MyGlobalEventType.CD_NewDailyADReset, [], Day);
    }

    private void FillDay()
    {
        foreach (var pack in GetShown(PacksOfDay))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, UserIdentityManager.GetData(IdentityValueKind.ADPackTimes, [pack.id]));
        foreach (var pack in GetShown(PacksOfWeek))
            Today.SetData(StrConst.ADWeekPackLeftTimes + pack.NumKey, pack.dailyLeftCount);
        foreach (var pack in GetShown(PacksForSale))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        Today.SetData(StrConst.RedDot_FreePack_ + PacksForSale, GetShown(PacksForSale).Count(static pack => pack.price == 0));
    }

    private void ResetWeekPackLimits()
    {
        foreach (var pack in GetShown(PacksOfWeek))
            Today.SetData(StrConst.EachPackGetLimitCount_ + pack.NumKey, pack.buyLimitCount);
        Notify(RedDotType.DailyPack);
        RefreshWindow();
    }

    private static void HearPlay(object?[]? args)
    {
        if (args is [PlayEvent.A_AD_Watch, ..])
            NotifySteps();
    }

    private void AddAdPackCounts(object?[]? args)
    {
        if (args is not [int count, ..])
            return;
        foreach (var pack in GetShown(PacksOfDay))
            Today.AddData(StrConst.EachPackGetLimitCount_ + pack.NumKey, count);
    }

    // One for each pack that there is all of
    private IEnumerable<DailyPack> GetShown(int packType)
        => DailyPackDictionary.GetParamList().Where(pack => pack.packType == packType).Select(static pack => pack.NumKey).Distinct()
            .Select(numKey => DailyPack.OfPack(packType, numKey)!).Where(pack => !unusable.Contains(pack.id));

    private List<int> GetOffered(int packType) => [.. GetShown(packType).OrderBy(static pack => pack.Sort).Select(static pack => pack.id)];

    private void FindUnusable()
    {
        unusable.Clear();
        foreach (var pack in DailyPackDictionary.GetParamList())
            if (!ProductControl.CanOffer(pack, pack.rewards, hasPrice: pack.packType != PacksForSale || pack.price == 0 || GetPrice(pack) is not null))
                unusable.Add(pack.id);
    }
}
