namespace Proj_pavik;

/// <summary>The pass fund: additional rewards for missions of the campaign, on one free track and on two that can be bought. It never ends.</summary>
public sealed class PassFundControl : RichControlBase<PassFundControl>
{
    /// <summary>The numbers of the tracks: the free one, and the middle and the large one, which can be bought.</summary>
    public const int FreeTrack = 1, MediumTrack = 2, LargeTrack = 3;

    /// <summary>The states of a reward.</summary>
    public const int LockedState = 0, ClaimableState = 1, ClaimedState = 2;

    private const int ValuesPerRow = 6;

    /// <summary>Whether the player has the middle track.</summary>
    public static bool StateM => PlayDataControl.I.GetData(StrConst.OpenPassFundM) == 1;

    /// <summary>Whether the player has the large track.</summary>
    public static bool StateL => PlayDataControl.I.GetData(StrConst.OpenPassFundL) == 1;

    /// <summary>The rows of the fund. The id of a row is its position in the list, from 1 on.</summary>
    public static IReadOnlyList<PassFund> funds => PassFundDictionary.GetParamList();

    private static IEnumerable<(int Row, int Track)> RewardPositions
        => from row in Enumerable.Range(1, funds.Count)
           from track in (int[])[FreeTrack, MediumTrack, LargeTrack]
           select (row, track);

    /// <summary>The product that opens a paid track.</summary>
    public static int GetTrackProductId(int track) => PassCheckControl.PaidTrackProductId + track - FreeTrack;

    /// <param name="row">The number of the row, from 1 on. This holds for all methods of this class.</param>
    public static bool CheckMissionFinish(int row) => PlayDataManager.Instance.CheckPassWithUnlock(funds[row - 1].stageId, showMessage: false);

    public static bool CheckAllFinish() => CheckMissionFinish(funds.Count);

    /// <summary>Whether the player has bought that track.</summary>
    public static bool CheckFundLock(int track) => (track == MediumTrack && StateM) || (track == LargeTrack && StateL);

    public static int GetItemState(int row, int track)
    {
        if (PlayDataControl.I.GetData(GetStateKey(row, track)) == ClaimedState)
            return ClaimedState;
        return CheckMissionFinish(row) && (track == FreeTrack || CheckFundLock(track)) ? ClaimableState : LockedState;
    }

    public static UserItemData GetReward(int row, int track)
    {
        var rewards = funds[row - 1].rewards;
        return new UserItemData(rewards[2 * (track - FreeTrack)], rewards[2 * (track - FreeTrack) + 1]);
    }

    /// <summary>Whether there is a reward that the player can take.</summary>
    public static bool CheckRewardCanGet() => CountClaimableRewards() > 0;

    /// <summary>How many rewards the player can take.</summary>
    public static int CountClaimableRewards() => RewardPositions.Count(static reward => GetItemState(reward.Row, reward.Track) == ClaimableState);

    /// <returns>False when there is nothing to take.</returns>
    public static bool TryGetReward(int row, int track) => ClaimRewards([(row, track)]);

    /// <summary>Gives all rewards that the player can take.</summary>
    public static void GetAllReward() => ClaimRewards(RewardPositions);

    /// <summary>How many rows a player has reached after winning that mission.</summary>
    public static int GetLastMission(int missionId) => funds.TakeWhile(row => row.stageId <= missionId).Count();

    /// <summary>How full the progress bar is, from 0 to 1. Each row has an equal part of the bar, and is reached in the middle of its part.</summary>
    public static float GetMissionProgress()
    {
        if (funds.Count == 0 || !CheckMissionFinish(1))
            return 0;
        if (CheckAllFinish())
            return 1;
        var last = PlayDataManager.Instance.GetLastPassMissionID();
        var reached = GetLastMission(last);
        var from = funds[reached - 1].stageId;
        var way = (float)PlayDataManager.GetDicToStage(from, last) / PlayDataManager.GetDicToStage(from, funds[reached].stageId);
        return (reached - 0.5f + way) / funds.Count;
    }

    private static string GetStateKey(int row, int track)
        => track switch { LargeTrack => StrConst.PassFundL, MediumTrack => StrConst.PassFundM, _ => StrConst.PassFundFree } + row;

    private static bool ClaimRewards(IEnumerable<(int Row, int Track)> wanted)
    {
        var taken = wanted.Where(static reward => IsValidRow(reward.Row) && GetItemState(reward.Row, reward.Track) == ClaimableState).ToArray();
        if (taken.Length == 0)
            return false;
        foreach (var (row, track) in taken)
            PlayDataControl.I.SetData(GetStateKey(row, track), ClaimedState);
        TempDataManager.Instance.ShowAndGive([.. taken.Select(static reward => GetReward(reward.Row, reward.Track))], ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.PassFund);
        return true;
    }

    private static bool IsValidRow(int row)
    {
        if (funds[row - 1].rewards.Length == ValuesPerRow)
            return true;
        Log.Error($"奖励数量配置错误: row {row} of the pass fund pays nothing, because it should have {ValuesPerRow} numbers.");
        return false;
    }
}
