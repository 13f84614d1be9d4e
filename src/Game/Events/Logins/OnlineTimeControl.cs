using System.Collections;

namespace Proj_pavik;

/// <summary>Reward boxes for the time that the player spends in the game on one day. Each box takes longer than the one before.</summary>
public sealed class OnlineTimeControl : RichControlBase<OnlineTimeControl>
{
    private const int VideoId = 5204;

    private readonly List<OnlineReward> todayRewards = [];
    private Routine? updateRoutine;
    private bool hasRewardsLeft = true;

    /// <summary>Today's boxes, the earliest first.</summary>
    public IReadOnlyList<OnlineReward> Rewards
    {
        get
        {
            if (todayRewards.Count == 0)
                SetOnlineRewards();
            return todayRewards;
        }
    }

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static int PlayedSeconds => CountdownManager.Instance.OnlineTime;

    public override void InitAfterLogin()
    {
        todayRewards.Clear();
        hasRewardsLeft = true;
        if (PlayDataControl.I.GetData(StrConst.ResetOnlineRewards) != 0)
        {
            PlayDataControl.I.SetData(StrConst.ResetOnlineRewards, 0);
            InitOnlineRewards();
        }

        updateRoutine?.Stop();
        updateRoutine = UpdateManager.Instance.StartRoutine(UpdateEverySecond());
    }

    public override void StopControl() => updateRoutine?.Stop();

    public override void OnDispose()
    {
        updateRoutine?.Stop();
        base.OnDispose();
    }

    /// <summary>Begins a new day: chooses the boxes by the player's progress, and makes all of them available.</summary>
    public void InitOnlineRewards()
    {
        todayRewards.Clear();
        foreach (var row in OnlineRewardDictionary.GetParamList())
        {
            if (PlayDataManager.Instance.GetMissionFinishState(row.LimitMission) <= 0)
                continue;
            if (row.boxKey < todayRewards.Count)
                todayRewards[row.boxKey] = row;
            else
                todayRewards.Add(row);
        }

        for (var slot = 0; slot < todayRewards.Count; slot++)
        {
            DailyDataControl.SetData(StrConst.OnlineRewardID + slot, todayRewards[slot].id);
            SetBoxState(slot, RewardState.Locked);
        }

        hasRewardsLeft = todayRewards.Count > 0;
        // The red dot reads Rewards, and Rewards calls this method if there are no boxes. So without boxes, the two would call each other for ever.
        if (hasRewardsLeft)
            RedDotCtr.I.NotifyAll(RedDotType.OnlineReward);
    }

    public RewardState GetBoxState(int slot) => (RewardState)DailyDataControl.GetData(StrConst.OnlineTimeState + slot);

    /// <summary>Marks the boxes for which the player has now played long enough.</summary>
    public void CheckDataChange()
    {
        if (!hasRewardsLeft)
            return;
        for (var slot = 0; slot < Rewards.Count && PlayedSeconds >= Rewards[slot].activity; slot++)
        {
            if (GetBoxState(slot) != RewardState.Locked)
                continue;
            SetBoxState(slot, RewardState.Claimable);
            RedDotCtr.I.NotifyAll(RedDotType.OnlineReward);
        }
    }

    /// <summary>Gives the contents of all boxes that can be taken.</summary>
    /// <param name="isDoubled">Whether the player gets twice the contents.</param>
    public void ObtainRewards(bool isDoubled) => ObtainMatchingRewards(static _ => true, isDoubled);

    /// <summary>Gives the contents of one box, if it can be taken.</summary>
    public void ObtainReward(int rowId) => ObtainMatchingRewards(row => row.id == rowId, isDoubled: false);

    /// <summary>Returns whether the button for the boxes is shown: the player has unlocked the boxes, and hasn't taken all of today's.</summary>
    public bool CheckBtnShow()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.OnlineReward, showMessage: false))
            return false;
        hasRewardsLeft = Count(RewardState.Claimed) < Rewards.Count;
        return hasRewardsLeft;
    }

    /// <summary>Whether the player can take a box now.</summary>
    public bool CheckBtnState() => CountClaimableBoxes() > 0;

    /// <summary>How many boxes the player can take now.</summary>
    public int CountClaimableBoxes() => Count(RewardState.Claimable);

    private static void SetBoxState(int slot, RewardState state) => DailyDataControl.SetData(StrConst.OnlineTimeState + slot, (int)state);

    private void ObtainMatchingRewards(Predicate<OnlineReward> isMeant, bool isDoubled)
    {
        var rewards = new List<UserItemData>();
        for (var slot = 0; slot < Rewards.Count; slot++)
        {
            if (GetBoxState(slot) != RewardState.Claimable || !isMeant(Rewards[slot]))
                continue;
            SetBoxState(slot, RewardState.Claimed);
            rewards.AddRange(TempDataManager.SplitRewards(Rewards[slot].boxReward));
            GameStatistics.ReportActivityEvents(
                ReportActivityEvent.ActivityReward, ActivityType.OnlineReward, "", $"{Rewards[slot].id}", $"{PlayedSeconds}", "", "");
        }

        RedDotCtr.I.NotifyAll(RedDotType.OnlineReward);
        if (rewards.Count == 0)
            return;
        // Doubles only the contents of the boxes that the player takes now, not other rewards that still wait to be shown.
        isDoubled = isDoubled || VideoGifts.TryClaimWithoutVideo(VideoId);
        TempDataManager.Instance.ShowAndGive(isDoubled ? [.. rewards, .. rewards] : rewards, ItemWay.产出_在线奖励);
    }

    private int Count(RewardState state)
    {
        var count = 0;
        for (var slot = 0; slot < Rewards.Count; slot++)
            count += GetBoxState(slot) == state ? 1 : 0;
        return count;
    }

    private IEnumerator UpdateEverySecond()
    {
        var second = Wait.EveryRealSeconds(1);
        while (true)
        {
            CheckDataChange();
            yield return second;
        }
    }

    // If today's boxes are already chosen, loads them instead of choosing new ones.
    private void SetOnlineRewards()
    {
        if (DailyDataControl.GetData(StrConst.OnlineRewardID + 0) == 0)
        {
            InitOnlineRewards();
            return;
        }

        for (var slot = 0; OnlineRewardDictionary.GetParam(DailyDataControl.GetData(StrConst.OnlineRewardID + slot)) is { } row; slot++)
            todayRewards.Add(row);
    }
}
