namespace Proj_pavik;

/// <content>Rewards for the number of days on which the player has bought something, and a daily gift beside them.</content>
public sealed partial class DailyPackControl
{
    private const int NotEarnedState = 0;
    private const int ClaimableState = 1;
    private const int ClaimedState = 2;

    /// <summary>The rewards for the number of days with purchases.</summary>
    public List<ContinueReChargeConfig> rechargeConfigs => ContinueReChargeConfigDictionary.GetParamList();

    private static int PurchaseDayCount => DailyDataControl.GetData(StrConst.RechargeDay);

    private int FinalRewardDay => rechargeConfigs.LastOrDefault()?.Day ?? 0;

    /// <summary>To be called after each purchase. Today is counted as soon as the player has bought enough.</summary>
    public void RecordPurchaseDay()
    {
        NotifyStepRedDots();
        if (DailyDataControl.GetData(StrConst.RechargeTag) != 0
            || PurchaseDayCount >= FinalRewardDay
            || ContinueReChargeConfig.FindByDayOrFirst(PurchaseDayCount + 1) is not { } row
            || PlayDataControl.GetData(StrConst.PurchaseCount) - DailyDataControl.GetData(StrConst.RechargeCount) <= row.PayCount)
            return;
        DailyDataControl.SetData(StrConst.RechargeTag, 1);
        DailyDataControl.AddData(StrConst.RechargeDay, 1);
        if (GetRechargeRewardState(row.id) == NotEarnedState)
            PlayDataControl.SetData(StrConst.RechargeState + row.id, ClaimableState);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardPaid);
    }

    /// <summary>0 if the reward isn't earned yet, 1 if it can be taken, 2 if it is taken.</summary>
    public int GetRechargeRewardState(int rowId) => PlayDataControl.GetData(StrConst.RechargeState + rowId);

    public bool CheckPaidRedDot() => CountClaimableRechargeRewards() > 0;

    public int CountClaimableRechargeRewards() => rechargeConfigs.Count(row => GetRechargeRewardState(row.id) == ClaimableState);

    public void ObtainRechargeRewards(int rowId)
    {
        if (GetRechargeRewardState(rowId) != ClaimableState || ContinueReChargeConfigDictionary.GetParam(rowId) is not { } row)
            return;
        PlayDataControl.SetData(StrConst.RechargeState + rowId, ClaimedState);
        TempDataManager.Instance.ShowAndGive(row.Rewards, ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardPaid);
        RefreshWindow();
    }

    /// <summary>1 if today's gift is taken, otherwise 0.</summary>
    public int GetRechargeDailyState() => PlayDataControl.GetData(StrConst.RechargeDaily);

    public void ObtainFreeReward()
    {
        if (GetRechargeDailyState() != 0)
            return;
        PlayDataControl.SetData(StrConst.RechargeDaily, 1);
        VideoGifts.RecordFreeGift();
        TempDataManager.Instance.ShowAndGive(Constants.ReChargeReward, ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardFree);
        RefreshWindow();
    }

    /// <summary>To be called at midnight. After the last day of the series, the series begins again; rewards that were taken stay taken.</summary>
    public void ResetReChargeTag()
    {
        DailyDataControl.SetData(StrConst.RechargeTag, 0);
        DailyDataControl.SetData(StrConst.RechargeCount, PlayDataControl.GetData(StrConst.PurchaseCount));
        PlayDataControl.SetData(StrConst.RechargeDaily, 0);
        if (PurchaseDayCount >= FinalRewardDay)
            DailyDataControl.SetData(StrConst.RechargeDay, 0);
        RedDotCtr.I.NotifyAll(RedDotType.reChargeRewardFree);
        RefreshWindow();
    }

    private static void LogPurchaseState()
    {
        var end = TimeSpan.FromSeconds(CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_TimeRefreshFour));
        var days = end.Days > 0 ? $"{end.Days}:" : "";
        CLog.Error($"Next Four: {days}{end.Hours}:{end.Minutes}:{end.Seconds:00};RechargeTag: {DailyDataControl.GetData(StrConst.RechargeTag)};"
            + $"RechargeDay: {PurchaseDayCount};RechargeDaily:{PlayDataControl.GetData(StrConst.RechargeDaily)}");
    }
}
