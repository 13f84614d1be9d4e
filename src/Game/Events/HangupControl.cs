namespace Proj_pavik;

/// <summary>Rewards for the time since the player last collected them: they grow with every minute, for up to eight hours.</summary>
public sealed class HangupControl : RichControlBase<HangupControl>
{
    private const int RateBase = 10_000;
    private const int MaxMinutes = 480;
    private const int FirstPopUpMinutes = 30;
    private const int LaterPopUpMinutes = 120;
    private const int VideoBonusMinutes = 120;
    private const int VideoId = 1019;

    private int popUpMinutes = FirstPopUpMinutes;

    private static SetDataManager SetDataManager => SetDataManager.Instance;

    private static Mission? FurthestMission => MissionDictionary.GetParam(PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal));

    public override void InitAfterLogin()
    {
        popUpMinutes = FirstPopUpMinutes;
        // If the clock was set back, the saved time lies in the future, and nothing would be earned until then.
        if (GetLastHangupRwdTimer() < 2 || GetLastHangupRwdTimer() > DateTools.GetCurrentTotalSecond_Long())
            SetGetHangupRwdTimer();
    }

    /// <summary>Whether enough time has passed for the next rewards.</summary>
    public bool HasDueRewards => GetHangupTime_Min() >= popUpMinutes;

    public long GetLastHangupRwdTimer() => SetDataManager.GetData(StrConst.LastGetHangupRwdTime_);

    /// <summary>Counts the time for the next rewards from now on.</summary>
    public void SetGetHangupRwdTimer() => SetDataManager.SetData(StrConst.LastGetHangupRwdTime_, (int)DateTools.GetCurrentTotalSecond_Long());

    /// <summary>The minutes since the player last collected the rewards, up to the maximum.</summary>
    public int GetHangupTime_Min() => (int)Math.Clamp((DateTools.GetCurrentTotalSecond_Long() - GetLastHangupRwdTimer()) / 60, 0, MaxMinutes);

    /// <summary>Returns the rewards for a number of minutes.</summary>
    public List<UserItemData> GetHangupRwdLstByTime(int minutes)
    {
        var rewards = new List<UserItemData>();
        if (FurthestMission is not { } mission)
            return rewards;
        foreach (var entry in ItemDropHelper.Parse(mission.idleFixedReward))
            AddReward(rewards, entry.ItemID, entry.ItemNum * minutes);
        foreach (var entry in ItemDropHelper.Parse(mission.idleRandomReward))
            AddReward(rewards, entry.ItemID, RoundRandomly((float)entry.Weight / RateBase * minutes));
        return rewards;
    }

    /// <summary>Gives the player the rewards for a number of minutes and shows them. The time for the next rewards is counted from now on.</summary>
    public void ShowGetHangupUI(int minutes)
    {
        var rewards = GetHangupRwdLstByTime(minutes);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.HangUp,
            ["", "", $"{GetHangupTime_Min()}", $"{DailyDataControl.I.GetDailyQuestCount(nameof(PlayEvent.A_GetIdleReward)) + 1}", ""]);
        SetGetHangupRwdTimer();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GetIdleReward, 1);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        var hasMore = rewards.Count > 0 && VideoGifts.TryClaimWithoutVideo(VideoId);
        if (hasMore)
            AddVideoBonus();
        TempDataManager.Instance.MergePackages();
        var tips = LangText.GetText(hasMore ? "UniversalReward_LongerRest" : "UniversalReward_Rest");
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_挂机奖励, canDouble: !hasMore, VideoId, isHangup: true, minutes, tips);
    }

    /// <summary>Called when the player asks for the rewards: gives them if they are due, or tells when the next ones will be.</summary>
    public void ShowRewardsOrWaitTime()
    {
        var minutes = GetHangupTime_Min();
        if (HasDueRewards)
            ShowGetHangupUI(minutes);
        else
            EasyFunction.ShowMessage(LangText.GetFormat("Jump_rest_next", popUpMinutes - minutes));
    }

    /// <summary>Adds the rewards of two more hours, because the player has watched a video.</summary>
    public void AddVideoBonus()
    {
        TempDataManager.Instance.AddTempPackages(TempDataManager.MakeIdentify(GetHangupRwdLstByTime(VideoBonusMinutes), []), keepPending: true);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GetIdleReward, 1);
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Lets the window with the rewards open by itself, if enough time has passed. The first time after the login, less time is enough.</summary>
    public void ChyeckHangupNeedShow()
    {
        if (HasDueRewards)
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.HangUp, () => ShowGetHangupUI(GetHangupTime_Min()), onHide: null, first: false);
        popUpMinutes = LaterPopUpMinutes;
    }

    private static int RoundRandomly(float expected)
    {
        var sure = (int)expected;
        return (expected - sure) * 100 >= Utils_Random.GetRandom(1, 100) ? sure + 1 : sure;
    }

    private static void AddReward(List<UserItemData> rewards, int item, int count)
    {
        if (count <= 0)
            return;
        switch (STRItemDictionary.GetParam(item)?.Type)
        {
            case STRItemType.ToName or STRItemType.StrengthenBeforeGame when rewards.FindIndex(reward => reward.ID == item) is >= 0 and var known:
                rewards[known] = new UserItemData(item, rewards[known].Num + count);
                break;
            case STRItemType.ToName or STRItemType.StrengthenBeforeGame or STRItemType.ChangeToEquipment or STRItemType.PlayerShip or STRItemType.WingMan:
                rewards.Add(new UserItemData(item, count));
                break;
        }
    }
}
