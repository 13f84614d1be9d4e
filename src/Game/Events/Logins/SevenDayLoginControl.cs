namespace Proj_pavik;

/// <summary>Seven rewards for the first seven days on which the player logs in; there may be any number of days between them.</summary>
public sealed class SevenDayLoginControl : RichControlBase<SevenDayLoginControl>
{
    public const int DayCount = 7;
    private const int SecondsPerDay = 86_400;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static int TodayStartTime => (int)DateTools.GetNowZero();

    public override void InitAfterLogin()
    {
        var last = PlayDataControl.GetData(StrConst.NewSevenLoginFirstTime);
        if (last == 0)
            PlayDataControl.SetData(StrConst.NewSevenLoginDay, 1);
        // If the clock was ahead, the saved day lies in the future, and no login would count until then.
        if (last == 0 || last > TodayStartTime + SecondsPerDay)
            PlayDataControl.SetData(StrConst.NewSevenLoginFirstTime, TodayStartTime);

        RecordLoginToday();
    }

    /// <summary>Counts today as a login day, unless it is already counted.</summary>
    public void RecordLoginToday()
    {
        RefreshTime(TodayStartTime);
        RefreshState();
    }

    /// <summary>Counts one more login day, even if several days have passed since the last one.</summary>
    /// <param name="day">The midnight with which the day begins, in the player's local time.</param>
    public void RefreshTime(int day)
    {
        if (!ServerControl.HasNet() || day <= PlayDataControl.GetData(StrConst.NewSevenLoginFirstTime))
            return;
        PlayDataControl.SetData(StrConst.NewSevenLoginFirstTime, day);
        if (GetFirstLoginDay() < DayCount)
            PlayDataControl.AddData(StrConst.NewSevenLoginDay, 1);
        RefreshState();
    }

    /// <summary>Finds out for each reward that wasn't taken whether it can be taken now.</summary>
    public void RefreshState()
    {
        if (!ServerControl.HasNet())
            return;
        for (var day = 1; day <= DayCount; day++)
            if (GetStateByDay(day) != RewardState.Claimed)
                SetDayState(day, GetFirstLoginDay() >= day ? RewardState.Claimable : RewardState.Locked);
    }

    /// <param name="day">The number of the login day, from 1 on.</param>
    public RewardState GetStateByDay(int day) => (RewardState)PlayDataControl.GetData(StrConst.NewSevenLoginReward + day);

    /// <summary>How many login days have been counted so far.</summary>
    public int GetFirstLoginDay() => PlayDataControl.GetData(StrConst.NewSevenLoginDay);

    /// <summary>Gives all rewards that the player can take now.</summary>
    public void GetRewardsByDay()
    {
        var rewards = new List<UserItemData>();
        for (var day = 1; day <= DayCount; day++)
        {
            if (GetStateByDay(day) != RewardState.Claimable || LoginRewardDictionary.GetParam(day) is not { rewards: [var item, var count, ..] })
                continue;
            SetDayState(day, RewardState.Claimed);
            VideoGifts.RecordFreeGift();
            rewards.Add(new UserItemData(item, count));
        }

        if (rewards.Count > 0)
            TempDataManager.Instance.ShowAndGive(rewards, ItemWayInfo.Default);
    }

    /// <summary>Whether at least one of the seven rewards isn't taken yet.</summary>
    public bool CheckRewardCanShow() => HasDayWithState(static state => state != RewardState.Claimed);

    /// <summary>Whether the player can take a reward now.</summary>
    public bool CheckCanGetRewards() => HasDayWithState(static state => state == RewardState.Claimable);

    /// <summary>Lets the window open by itself at home once, after the player has won a stage that is named in the constants.</summary>
    public void CheckUIPopUp(int stageId)
    {
        if (!ServerControl.HasNet() || !CheckRewardCanShow())
            return;
        var key = StrConst.NewSevenLoginStage + stageId;
        if (!ConfigMgr.Instance.constSettingConfig.SevenDayLoginStage.Contains(stageId) || PlayDataControl.GetData(key) != 0)
            return;
        PlayDataControl.SetData(key, 1);
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.LoginReward, LoginGift.Open, onHide: null, first: false, isOffer: true);
    }

    private static void SetDayState(int day, RewardState state) => PlayDataControl.SetData(StrConst.NewSevenLoginReward + day, (int)state);

    private bool HasDayWithState(Predicate<RewardState> isMeant)
    {
        for (var day = 1; day <= DayCount; day++)
            if (isMeant(GetStateByDay(day)))
                return true;
        return false;
    }
}
