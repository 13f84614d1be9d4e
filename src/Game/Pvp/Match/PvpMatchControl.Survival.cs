namespace Proj_pavik;

/// <content>The score of survival matches, and their rewards.</content>
public sealed partial class PvpMatchControl
{
    private const string SurScoreKey = "SurPvpScore";
    private const string SurStartGameMarkKey = "SurPvpStartGameMark";
    private const string SurLastResultKey = "SurPvpLastGmaeIsWin";
    private const string SurDefeatStreakKey = "SurPvpContinuousFailCount";
    private const int WinRewardType = 1;
    private const int ShareRewardType = 2;
    private const int ClaimedRewardState = 1;
    private const int MailExpiryDays = 7;

    private ILookup<int, SurPvpRewardConfig> surRewardsByType = null!;
    private bool surTablesBuilt;

    /// <summary>The result of the last survival match: 1 if the player has won, 2 if the player has lost, 0 if there was none yet.</summary>
    public int SurLastGameWinIsWin
    {
        get => PlayDataControl.GetData(SurLastResultKey);
        set => PlayDataControl.SetData(SurLastResultKey, value);
    }

    /// <summary>Whether a survival battle has begun and is not settled yet.</summary>
    public bool SurStartGameMark
    {
        get => PlayDataControl.GetData(SurStartGameMarkKey) == 1;
        set => PlayDataControl.SetData(SurStartGameMarkKey, value ? 1 : 0);
    }

    /// <summary>Whether the player can share the game; always false, because the game has no way to do so.</summary>
    public bool IsCanShare => false;

    public int SurGetPvpRankScore() => PlayDataControl.GetData(SurScoreKey);

    public void SurInitPvpRankScore() => SurResetPvpRankScore(InitialScore);

    public void SurResetPvpRankScore(int score) => PlayDataControl.SetData(SurScoreKey, score);

    public void SurUpdatePvpRankScore(int change) => SurResetPvpRankScore(Math.Max(0, SurGetPvpRankScore() + change));

    public static SurPvpRankConfig? SurGetRankConfigByScore(int score) => SurPvpRankConfig.FindByScoreOrLast(score);

    public int SurGetContinuousFailCount() => PlayDataControl.GetData(SurDefeatStreakKey);

    public void SurAddContinousFailCount() => PlayDataControl.AddData(SurDefeatStreakKey, 1);

    public void SurResetContinousFailCount() => PlayDataControl.SetData(SurDefeatStreakKey, 0);

    /// <inheritdoc cref="CalMySettleScore"/>
    public int SurCalMySettleScore(bool isWon)
    {
        if (isWon)
            SurResetContinousFailCount();
        else
            SurAddContinousFailCount();
        SurStartGameMark = false;
        SurLastGameWinIsWin = isWon ? WonResult : LostResult;
        return CalculateScoreChange(isWon, MyPlayerData, EnemyPlayerData);
    }

    /// <inheritdoc cref="CalEnemySettleScore"/>
    public int SurCalEnemySettleScore(bool isWon) => CalEnemySettleScore(isWon);

    /// <summary>Counts a win for the rewards of the week. The first wins of a day also bring a box each.</summary>
    public void SurGetVictoryReward(bool isWon)
    {
        if (!isWon)
            return;
        SetSurPvpWinTime(GetSurPvpWinTime() + 1);
        var taken = DailyDataControl.GetData(StrConst.SurPvpDailyRewardCount);
        if (taken >= Constants.DailySurPvpBoxTime || SurGetRankConfigByScore(SurGetPvpRankScore()) is not { } rank)
            return;
        DailyDataControl.SetData(StrConst.SurPvpDailyRewardCount, taken + 1);
        GiveBoxes(rank.SupplyBox);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.SurPvpWin, $"{taken + 1}", rank.SupplyBox.Split(';')[0]);
    }

    /// <summary>Returns how many survival matches the player has won this week.</summary>
    public int GetSurPvpWinTime() => DailyDataControl.GetData(StrConst.SurPvpWinTime);

    public void SetSurPvpWinTime(int count)
    {
        DailyDataControl.SetData(StrConst.SurPvpWinTime, count);
        RedDotCtr.I.NotifyAll(RedDotType.SurPvpWin);
    }

    public int GetSurPvpShareTime() => DailyDataControl.GetData(StrConst.SurPvpShareTime);

    /// <returns>1 if the player has claimed the reward this week.</returns>
    public int GetRewardState(int row) => DailyDataControl.GetData(StrConst.SurPvpRewardState + row);

    public void SetRewardState(int row, int state) => DailyDataControl.SetData(StrConst.SurPvpRewardState + row, state);

    /// <summary>Returns whether the player can claim a reward for wins.</summary>
    public bool CheckHasRewardObtain() => CountClaimableWinRewards() > 0;

    /// <summary>Returns how many rewards the player can claim for wins.</summary>
    public int CountClaimableWinRewards() => CountClaimableRewards(WinRewardType);

    /// <summary>Returns how many rewards the player can claim for sharing the game.</summary>
    public int CountClaimableShareRewards() => CountClaimableRewards(ShareRewardType);

    /// <summary>Claims all rewards for wins.</summary>
    /// <returns>False if there is none to claim.</returns>
    public bool ObtainAllReward() => ObtainRewardsOfType(WinRewardType, RedDotType.SurPvpWin);

    /// <inheritdoc cref="ObtainAllReward"/>
    public bool ObtainAllShare() => ObtainRewardsOfType(ShareRewardType, RedDotType.SurPvpShare);

    /// <summary>Returns whether sharing the game still counts today.</summary>
    public bool CheckShareTime() => DailyDataControl.GetData(StrConst.SurPvpShareFlag) == 0;

    public void AddPvpShareTime(int count)
    {
        if (!CheckShareTime())
            return;
        DailyDataControl.AddData(StrConst.SurPvpShareTime, count);
        DailyDataControl.SetData(StrConst.SurPvpShareFlag, 1);
    }

    /// <summary>Called when the week is over: sends all unclaimed rewards by mail, and begins to count anew.</summary>
    public void ResetSurPvpRewards()
    {
        var left = SurPvpRewardConfigDictionary.GetParamList().Where(CanClaimReward).SelectMany(static row => row.Rewards).ToArray();
        foreach (var row in SurPvpRewardConfigDictionary.GetParamList())
            SetRewardState(row.id, 0);
        // If this counter stayed, the player would get the rewards for sharing again each week, without sharing the game again.
        DailyDataControl.SetData(StrConst.SurPvpShareTime, 0);
        if (left.Length > 0)
            EmailControl.I.TryAddMail(EmailControl.I.CreateCommentMail(
                Constants.SurPvpMailTitle, Constants.SurPvpMailContent, left, ServerControl.GetServerTime(), MailExpiryDays));
    }

    private bool CanClaimReward(SurPvpRewardConfig row)
        => GetRewardState(row.id) != ClaimedRewardState && row.NeedTimes <= (row.type == WinRewardType ? GetSurPvpWinTime() : GetSurPvpShareTime());

    private int CountClaimableRewards(int type)
        => HomeControl.CheckJumpUI(UIEnum.SurPvp, showMessage: false) ? surRewardsByType[type].Count(CanClaimReward) : 0;

    private bool ObtainRewardsOfType(int type, RedDotType badge)
    {
        var rows = surRewardsByType[type].Where(CanClaimReward).ToList();
        if (rows.Count == 0)
            return false;
        foreach (var row in rows)
        {
            SetRewardState(row.id, ClaimedRewardState);
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.SurPvpReward, $"{row.id}");
        }

        TempDataManager.Instance.ShowAndGive([.. rows.SelectMany(static row => row.Rewards)], ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(badge);
        return true;
    }

    /// <summary>Called after each login of a player.</summary>
    private void InitSurvivalData()
    {
        if (!surTablesBuilt)
        {
            surRewardsByType = SurPvpRewardConfigDictionary.GetParamList().ToLookup(static row => row.type == WinRewardType ? WinRewardType : ShareRewardType);
            emojiByTrigger = SurPvpEmojiConfigDictionary.GetParamList()
                .SelectMany(static row => row.Trigger, static (row, happened) => (happened, row.id))
                .ToLookup(static face => face.happened, static face => face.id);
            surTablesBuilt = true;
        }

        if (SurGetPvpRankScore() < 1)
            SurInitPvpRankScore();
    }
}
