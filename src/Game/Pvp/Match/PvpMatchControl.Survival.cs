namespace Proj_pavik;

/// <content>The score of survival, and what it pays.</content>
public sealed partial class PvpMatchControl
{
    private const string SurScore = "SurPvpScore";
    private const string SurStartMark = "SurPvpStartGameMark";
    private const string SurLastResult = "SurPvpLastGmaeIsWin";
    private const string SurDefeats = "SurPvpContinuousFailCount";
    private const int ForWins = 1;
    private const int ForShares = 2;
    private const int Claimed = 1;
    private const int DaysOfMail = 7;

    private ILookup<int, SurPvpRewardConfig> surRewardsByType = null!;
    private bool surTablesBuilt;

    /// <summary>The last survival match: 1 won, 2 lost, 0 none yet.</summary>
    public int SurLastGameWinIsWin
    {
        get => Progress.GetData(SurLastResult);
        set => Progress.SetData(SurLastResult, value);
    }

    /// <summary>A survival battle has begun and is not settled.</summary>
    public bool SurStartGameMark
    {
        get => Progress.GetData(SurStartMark) == 1;
        set => Progress.SetData(SurStartMark, value ? 1 : 0);
    }

    /// <summary>There is nobody to share with.</summary>
    public bool IsCanShare => false;

    public int SurGetPvpRankScore() => Progress.GetData(SurScore);

    public void SurInitPvpRankScore() => SurResetPvpRankScore(FirstScore);

    public void SurResetPvpRankScore(int score) => Progress.SetData(SurScore, score);

    public void SurUpdatePvpRankScore(int change) => SurResetPvpRankScore(Math.Max(0, SurGetPvpRankScore() + change));

    public static SurPvpRankConfig? SurGetRankConfigByScore(int score) => SurPvpRankConfig.OfScore(score);

    public int SurGetContinuousFailCount() => Progress.GetData(SurDefeats);

    public void SurAddContinousFailCount() => Progress.AddData(SurDefeats, 1);

    public void SurResetContinousFailCount() => Progress.SetData(SurDefeats, 0);

    /// <inheritdoc cref="CalMySettleScore"/>
    public int SurCalMySettleScore(bool isWon)
    {
        if (isWon)
            SurResetContinousFailCount();
        else
            SurAddContinousFailCount();
        (SurStartGameMark, SurLastGameWinIsWin) = (false, isWon ? Won : Lost);
        return CountChange(isWon, MyPlayerData, EnemyPlayerData);
    }

    /// <inheritdoc cref="CalEnemySettleScore"/>
    public int SurCalEnemySettleScore(bool isWon) => CalEnemySettleScore(isWon);

    /// <summary>Every win counts for the week, and the first ones of a day bring a box each.</summary>
    public void SurGetVictoryReward(bool isWon)
    {
        if (!isWon)
            return;
        SetSurPvpWinTime(GetSurPvpWinTime() + 1);
        var taken = Today.GetData(StrConst.SurPvpDailyRewardCount);
        if (taken >= Constants.DailySurPvpBoxTime || SurGetRankConfigByScore(SurGetPvpRankScore()) is not { } rank)
            return;
        Today.SetData(StrConst.SurPvpDailyRewardCount, taken + 1);
        GiveBoxes(rank.SupplyBox);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.SurPvpWin, $"{taken + 1}", rank.SupplyBox.Split(';')[0]);
    }

    /// <summary>The wins of this week.</summary>
    public int GetSurPvpWinTime() => Today.GetData(StrConst.SurPvpWinTime);

    public void SetSurPvpWinTime(int count)
    {
        Today.SetData(StrConst.SurPvpWinTime, count);
        RedDotCtr.I.NotifyAll(RedDotType.SurPvpWin);
    }

    public int GetSurPvpShareTime() => Today.GetData(StrConst.SurPvpShareTime);

    /// <returns>1 once the reward was claimed in this week.</returns>
    public int GetRewardState(int row) => Today.GetData(StrConst.SurPvpRewardState + row);

    public void SetRewardState(int row, int state) => Today.SetData(StrConst.SurPvpRewardState + row, state);

    /// <summary>Whether wins have brought a reward that waits.</summary>
    public bool CheckHasRewardObtain() => CountRewards() > 0;

    /// <summary>How much wins have brought to claim.</summary>
    public int CountRewards() => CountClaimable(ForWins);

    /// <summary>The same for what was shared.</summary>
    public int CountShareRewards() => CountClaimable(ForShares);

    /// <summary>Claims all that wins have brought.</summary>
    /// <returns>False if there is nothing.</returns>
    public bool ObtainAllReward() => ObtainAll(ForWins, RedDotType.SurPvpWin);

    /// <inheritdoc cref="ObtainAllReward"/>
    public bool ObtainAllShare() => ObtainAll(ForShares, RedDotType.SurPvpShare);

    /// <summary>Whether sharing still counts today.</summary>
    public bool CheckShareTime() => Today.GetData(StrConst.SurPvpShareFlag) == 0;

    public void AddPvpShareTime(int count)
    {
        if (!CheckShareTime())
            return;
        Today.AddData(StrConst.SurPvpShareTime, count);
        Today.SetData(StrConst.SurPvpShareFlag, 1);
    }

    /// <summary>The week is over: what was not claimed comes as a letter, and everything can be won anew.</summary>
    public void ResetSurPvpRewards()
    {
        var left = SurPvpRewardConfigDictionary.GetParamList().Where(CanClaim).SelectMany(static row => row.Rewards).ToArray();
        foreach (var row in SurPvpRewardConfigDictionary.GetParamList())
            SetRewardState(row.id, 0);
        // Else the same shares would pay again each week.
        Today.SetData(StrConst.SurPvpShareTime, 0);
        if (left.Length > 0)
            EmailControl.I.TryAddMail(EmailControl.I.CreateCommentMail(Constants.SurPvpMailTitle, Constants.SurPvpMailContent, left, ServerControl.GetServerTime(), DaysOfMail));
    }

    private bool CanClaim(SurPvpRewardConfig row)
        => GetRewardState(row.id) != Claimed && row.NeedTimes <= (row.type == ForWins ? GetSurPvpWinTime() : GetSurPvpShareTime());

    private int CountClaimable(int type) => HomeControl.CheckJumpUI(UIEnum.SurPvp, showMessage: false) ? surRewardsByType[type].Count(CanClaim) : 0;

    private bool ObtainAll(int type, RedDotType badge)
    {
        var rows = surRewardsByType[type].Where(CanClaim).ToList();
        if (rows.Count == 0)
            return false;
        foreach (var row in rows)
        {
            SetRewardState(row.id, Claimed);
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.SurPvpReward, $"{row.id}");
        }

        TempDataManager.Instance.Give([.. rows.SelectMany(static row => row.Rewards)], ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(badge);
        return true;
    }

    /// <summary>After each login of a player.</summary>
    private void InitSurvivalData()
    {
        if (!surTablesBuilt)
        {
            surRewardsByType = SurPvpRewardConfigDictionary.GetParamList().ToLookup(static row => row.type == ForWins ? ForWins : ForShares);
            emojiByTrigger = SurPvpEmojiConfigDictionary.GetParamList().SelectMany(static row => row.Trigger, static (row, happened) => (happened, row.id)).ToLookup(static face => face.happened, static face => face.id);
            surTablesBuilt = true;
        }

        if (SurGetPvpRankScore() < 1)
            SurInitPvpRankScore();
    }
}
