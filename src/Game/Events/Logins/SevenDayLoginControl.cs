namespace Proj_pavik;

/// <summary>Seven rewards for the first seven days on which somebody plays, however far apart those are.</summary>
public sealed class SevenDayLoginControl : RichControlBase<SevenDayLoginControl>
{
    public const int Days = 7;
    private const int SecondsOfDay = 86_400;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static int Today => (int)DateTools.GetNowZero();

    public override void InitAfterLogin()
    {
        var last = Progress.GetData(StrConst.NewSevenLoginFirstTime);
        if (last == 0)
            Progress.SetData(StrConst.NewSevenLoginDay, 1);
        // No day would count until a clock that was ahead is right again.
        if (last == 0 || last > Today + SecondsOfDay)
            Progress.SetData(StrConst.NewSevenLoginFirstTime, Today);

        CountToday();
    }

    /// <summary>Today counts, if it has not yet.</summary>
    public void CountToday()
    {
        RefreshTime(Today);
        RefreshState();
    }

    /// <summary>Counts one more login day, however many have gone by.</summary>
    /// <param name="day">The player's midnight with which it begins.</param>
    public void RefreshTime(int day)
    {
        if (!ServerControl.HasNet() || day <= Progress.GetData(StrConst.NewSevenLoginFirstTime))
            return;
        Progress.SetData(StrConst.NewSevenLoginFirstTime, day);
        if (GetFirstLoginDay() < Days)
            Progress.AddData(StrConst.NewSevenLoginDay, 1);
        RefreshState();
    }

    /// <summary>Says of each reward that was not taken whether it is due.</summary>
    public void RefreshState()
    {
        if (!ServerControl.HasNet())
            return;
        for (var day = 1; day <= Days; day++)
            if (GetStateByDay(day) != RewardState.Taken)
                SetState(day, GetFirstLoginDay() >= day ? RewardState.Waiting : RewardState.Ahead);
    }

    /// <param name="day">From 1 on.</param>
    public RewardState GetStateByDay(int day) => (RewardState)Progress.GetData(StrConst.NewSevenLoginReward + day);

    /// <summary>How many days have counted.</summary>
    public int GetFirstLoginDay() => Progress.GetData(StrConst.NewSevenLoginDay);

    /// <summary>Gives all that is due.</summary>
    public void GetRewardsByDay()
    {
        var rewards = new List<UserItemData>();
        for (var day = 1; day <= Days; day++)
        {
            if (GetStateByDay(day) != RewardState.Waiting || LoginRewardDictionary.GetParam(day) is not { rewards: [var item, var count, ..] })
                continue;
            SetState(day, RewardState.Taken);
            VideoGifts.CountFree();
            rewards.Add(new UserItemData(item, count));
        }

        if (rewards.Count > 0)
            TempDataManager.Instance.Give(rewards, ItemWayInfo.Default);
    }

    /// <summary>Whether one of the seven is still to be had.</summary>
    public bool CheckRewardCanShow() => HasAny(static state => state != RewardState.Taken);

    /// <summary>Whether one can be taken now.</summary>
    public bool CheckCanGetRewards() => HasAny(static state => state == RewardState.Waiting);

    /// <summary>Has the window open at home once, after a stage that the constants name was won.</summary>
    public void CheckUIPopUp(int stageId)
    {
        var key = StrConst.NewSevenLoginStage + stageId;
        if (!ServerControl.HasNet() || !CheckRewardCanShow() || !ConfigMgr.Instance.constSettingConfig.SevenDayLoginStage.Contains(stageId) || Progress.GetData(key) != 0)
            return;
        Progress.SetData(key, 1);
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.LoginReward, LoginGift.Open, onHide: null, first: false, isOffer: true);
    }

    private static void SetState(int day, RewardState state) => Progress.SetData(StrConst.NewSevenLoginReward + day, (int)state);

    private bool HasAny(Predicate<RewardState> isMeant)
    {
        for (var day = 1; day <= Days; day++)
            if (isMeant(GetStateByDay(day)))
                return true;
        return false;
    }
}
