using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The missions of the first week, the points that they bring, and the boxes that open at a number of points.</content>
public sealed partial class SevenDailySignControl
{
    /// <summary>The missions of a day; days count from 1. Missions whose reward can be taken come first, those whose reward is taken last.</summary>
    public IReadOnlyList<int> GetSortedMissionIds(int day)
        => day < 1 || day > dayMissions.Count ? [] : [.. dayMissions[day - 1].OrderByDescending(GetMissionState)];

    public SignMissionState GetMissionState(int id) => (SignMissionState)PlayDataControl.GetData(StrConst.DailySign + id);

    public int GetMissionProgress(int id) => SevenSignMissionDictionary.GetParam(id) is { } row ? GetProgress(row) : 0;

    /// <summary>If the player has reached the goal of an open mission, marks the mission as finished and returns true.</summary>
    public bool TryFinishMission(int id)
    {
        if (GetMissionState(id) != SignMissionState.Unfinished
            || SevenSignMissionDictionary.GetParam(id) is not { } row
            || GetProgress(row) < GetTargetCount(row))
            return false;
        SetMissionState(id, SignMissionState.Finished);
        return true;
    }

    /// <summary>Marks all finished missions of the days so far. Nothing else does, so this is needed at each visit to home and before each save.</summary>
    /// <returns>Whether any mission was marked.</returns>
    public bool FinishMissionsByDay()
    {
        if (!IsEnabledForPlayer || !CheckSign())
            return false;
        UpdateCurrentDay();
        var count = Enumerable.Range(1, Math.Max(0, nowDay)).SelectMany(GetSortedMissionIds).Count(TryFinishMission);
        if (count > 0)
            RedDotCtr.I.NotifyAll(RedDotType.SevenDaySign);
        return count > 0;
    }

    /// <summary>Returns how many missions of the day have a reward that the player can take.</summary>
    public int CountClaimableRewards(int day) => day <= nowDay ? GetSortedMissionIds(day).Count(id => GetMissionState(id) == SignMissionState.Finished) : 0;

    /// <summary>The latest day, up to the given one, with a reward to take; if there is none, the given day.</summary>
    public int GetSignDay(int day)
    {
        for (var earlier = day; earlier > 0; earlier--)
            if (CountClaimableRewards(earlier) > 0)
                return earlier;
        return day;
    }

    public bool TryGetMissionReward(int id)
    {
        if (SevenSignMissionDictionary.GetParam(id) is not { } row || ClaimMission(row) is not { } reward)
            return false;
        TempDataManager.Instance.ShowAndGive([reward], ItemWayInfo.Default);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityReward, ActivityType.SevenDay, $"{id}", "", "", "", "");
        return true;
    }

    /// <summary>Leads the player to the screen where the mission can be completed.</summary>
    public void GoToMission(int id)
    {
        if (GetMissionState(id) != SignMissionState.Unfinished || SevenSignMissionDictionary.GetParam(id) is not { } row)
            return;
        if (JumpUICheckDictionary.GetParam(row.JumpId) is not { } place)
            return;
        if (HomeScreens.RequiresLeavingCurrentScreen(place.EnumCount))
            EasyFunction.TryCloseView<SevenDaySignUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, place.EnumCount);
    }

    public int GetScore() => PlayDataControl.GetData(StrConst.SevenSignScore);

    public void AddScore(int points)
    {
        PlayDataControl.SetData(StrConst.SevenSignScore, Math.Max(0, GetScore() + points));
        foreach (var row in BoxRows)
            if (GetBoxState(row.id) != RewardState.Claimed)
                SetBoxState(row.id, GetScore() >= row.Score ? RewardState.Claimable : RewardState.Locked);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMissionList);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshExtraReward);
        RedDotCtr.I.NotifyAll(RedDotType.SevenDaySign);
    }

    /// <param name="id">The id of the row in <see cref="SevenSignScore"/>.</param>
    public RewardState GetBoxState(int id) => (RewardState)PlayDataControl.GetData(StrConst.SevenSignExtraReward + id);

    /// <summary>Whether the player has enough points for the box, and hasn't taken it yet.</summary>
    public bool CheckExtraReward(int id) => GetBoxState(id) == RewardState.Claimable;

    public static List<UserItemData> GetExtraRewardList(int id) => TempDataManager.SplitRewards(SevenSignScoreDictionary.GetParam(id)?.Rewards ?? []);

    public bool TryGetExtraReward(int id)
    {
        var rewards = ClaimBox(id);
        if (rewards.Count == 0)
            return false;
        RedDotCtr.I.NotifyAll(RedDotType.SevenDaySign);
        TempDataManager.Instance.ShowAndGive(rewards, ItemWayInfo.Default);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityReward, ActivityType.SevenDayExtra, $"{id}", "", "", "", "");
        return true;
    }

    /// <summary>How full the progress bar is. Each box has an equal part of the bar, whatever number of points it needs.</summary>
    public float GetScoreProgress()
    {
        var score = GetScore();
        var before = 0;
        foreach (var (place, row) in BoxRows.Index())
        {
            if (score < row.Score)
                return (place + (float)(score - before) / (row.Score - before)) / BoxRows.Count;
            before = row.Score;
        }

        return 1;
    }

    private static int GetTargetCount(SevenSignMission row) => row.Type == PassStageMissionType ? 1 : row.Count;

    private static void SetMissionState(int id, SignMissionState state) => PlayDataControl.SetData(StrConst.DailySign + id, (int)state);

    private static void SetBoxState(int id, RewardState state) => PlayDataControl.SetData(StrConst.SevenSignExtraReward + id, (int)state);

    private int GetProgress(SevenSignMission row) => row.Type switch
    {
        PassStageMissionType => row.StageId != 0 && PlayDataManager.Instance.CheckPassWithUnlock(row.StageId, showMessage: false) ? 1 : 0,
        SignInMissionType => nowDay,
        _ => PlayDataControl.GetData(row.Type),
    };

    private UserItemData? ClaimMission(SevenSignMission row)
    {
        if (GetMissionState(row.id) != SignMissionState.Finished || row.Reward is not [var item, var count, ..])
            return null;
        SetMissionState(row.id, SignMissionState.Claimed);
        AddScore(row.Score);
        return new UserItemData(item, count);
    }

    private List<UserItemData> ClaimBox(int id)
    {
        var rewards = CheckExtraReward(id) ? GetExtraRewardList(id) : [];
        if (rewards.Count > 0)
            SetBoxState(id, RewardState.Claimed);
        return rewards;
    }
}
