namespace Proj_pavik;

/// <content>Rewards for the number of days on which the player has bought something, and a daily gift beside them.</content>
public sealed partial class DailyPackControl
{
    private const int NotEarned = 0;
    private const int Claimable = 1;
    private const int Claimed = 2;

    /// <summary>The rewards for the number of days with purchases.</summary>
    public List<ContinueReChargeConfig> rechargeConfigs => ContinueReChargeConfigDictionary.GetParamList();

    private static int PurchaseDayCount => Today.GetData(StrConst.RechargeDay);

    private int LastDay => rechargeConfigs.LastOrDefault()?.Day ?? 0;

    /// <summary>To be called after each purchase. Today is counted as soon as the player has bought enough.</summary>
    public void CountPurchaseDay()
    {
        NotifyStepRedDots();
        if (Today.GetData(StrConst.RechargeTag) != 0 || PurchaseDayCount >= LastDay || ContinueReChargeConfig.FindByDay(PurchaseDayCount + 1) is not { } row
            || Progress.GetData(StrConst.PurchaseCount) - Today.GetData(StrConst.RechargeCount) <= row.PayCount)
            return;
        Today.SetData(StrConst.RechargeTag, 1);
        Today.AddData(StrConst.RechargeDay, 1);
        if (GetRechargeRewardState(row.id) == NotEarned)
            Progress.SetData(StrConst.RechargeState + row.id, Claimable);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardPaid);
    }

    /// <summary>0 if the reward isn't earned yet, 1 if it can be taken, 2 if it is taken.</summary>
    public int GetRechargeRewardState(int rowId) => Progress.GetData(StrConst.RechargeState + rowId);

    public bool CheckPaidRedDot() => CountClaimableRechargeRewards() > 0;

    public int CountClaimableRechargeRewards() => rechargeConfigs.Count(row => GetRechargeRewardState(row.id) == Claimable);

    public void ObtainRechargeRewards(int rowId)
    {
        if (GetRechargeRewardState(rowId) != Claimable || ContinueReChargeConfigDictionary.GetParam(rowId) is not { } row)
            return;
        Progress.SetData(StrConst.RechargeState + rowId, Claimed);
        TempDataManager.Instance.Give(row.Rewards, ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardPaid);
        RefreshWindow();
    }

    /// <summary>1 if today's gift is taken, otherwise 0.</summary>
    public int GetRechargeDailyState() => Progress.GetData(StrConst.RechargeDaily);

    public void ObtainFreeReward()
    {
        if (GetRechargeDailyState() != 0)
            return;
        Progress.SetData(StrConst.RechargeDaily, 1);
        VideoGifts.CountFreeGift();
        TempDataManager.Instance.Give(Constants.ReChargeReward, ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardFree);
        RefreshWindow();
    }

    /// <summary>To be called at midnight. After the last day of the series, the series begins again; rewards that were taken stay taken.</summary>
    public void ResetReChargeTag()
    {
        Today.SetData(StrConst.RechargeTag, 0);
        Today.SetData(StrConst.RechargeCount, Progress.GetData(StrConst.PurchaseCount));
        Progress.SetData(StrConst.RechargeDaily, 0);
        if (PurchaseDayCount >= LastDay)
            Today.SetData(StrConst.RechargeDay, 0);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardFree);
        RefreshWindow();
    }

    private static void LogPurchaseState()
    {
        var end = TimeSpan.FromSeconds(CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_TimeRefreshFour));
        var days = end.Days > 0 ? $"{end.Days}:" : "";
        CLog.Error($"Next Four: {days}{end.Hours}:{end.Minutes}:{end.Seconds:00};RechargeTag: {Today.GetData(StrConst.RechargeTag)};"
            + $"RechargeDay: {PurchaseDayCount};RechargeDaily:{Progress.GetData(StrConst.RechargeDaily)}");
    }
}
