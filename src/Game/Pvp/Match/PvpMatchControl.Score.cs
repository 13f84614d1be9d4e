using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The score and the rewards of ranked matches.</content>
public sealed partial class PvpMatchControl
{
    public const int FreeBattlesPerDay = 10;
    public const int BoxesPerDay = 6;

    private const string RankScoreKey = "PvpRankScore";
    private const string StartGameMarkKey = "PvpStartGameMark";
    private const string LastResultKey = "PvpLastGmaeIsWin";
    private const string DefeatStreakKey = "PvpContinuousFailCount";
    private const string RankRiseKey = "PvpRiseRankMark";
    private const string SeasonRewardTimeKey = "PvpPreSeasonRewardGet";

    private const int WonResult = 1;
    private const int LostResult = 2;
    private const int NoScore = -1;
    private const double EloScale = 400;
    private const float EvenChance = 0.5f;
    private const int SecondsPerDay = 86400;
    private const int DayStartSeconds = 4 * 3600;

    /// <summary>The result of the last ranked match: 1 if the player has won, 2 if the player has lost, 0 if there was none yet.</summary>
    public int LastGameWinIsWin
    {
        get => PlayDataControl.GetData(LastResultKey);
        set => PlayDataControl.SetData(LastResultKey, value);
    }

    /// <summary>Whether a ranked battle has begun and is not settled yet.</summary>
    public bool StartGameMark
    {
        get => PlayDataControl.GetData(StartGameMarkKey) == 1;
        set => PlayDataControl.SetData(StartGameMarkKey, value ? 1 : 0);
    }

    /// <summary>Whether the last match has led to a higher rank.</summary>
    public bool RiseRankMark
    {
        get => PlayDataControl.GetData(RankRiseKey) == 1;
        set => PlayDataControl.SetData(RankRiseKey, value ? 1 : 0);
    }

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    /// <summary>The ranked score. A player who has none yet counts with the starting score.</summary>
    public static int RankScoreOrDefault => PlayDataControl.GetData(RankScoreKey) is > 0 and var score ? score : InitialScore;

    /// <returns>The score, or -1 for a player who has none, or has lost all of it.</returns>
    public int GetPvpRankScore()
    {
        if (PlayDataControl.GetData(RankScoreKey) == 0)
            PlayDataControl.SetData(RankScoreKey, NoScore);
        return PlayDataControl.GetData(RankScoreKey);
    }

    public void InitPvpRankScore() => ResetPvpRankScore(InitialScore);

    public void ResetPvpRankScore(int score) => PlayDataControl.SetData(RankScoreKey, score);

    public void UpdatePvpRankScore(int change)
    {
        var before = Math.Max(0, GetPvpRankScore());
        var now = Math.Max(0, before + change);
        if (GetRankConfigByScore(now)?.id > GetRankConfigByScore(before)?.id)
            RiseRankMark = true;
        ResetPvpRankScore(now);
    }

    /// <param name="score">The score; below 0 for a player without one, who also has the lowest rank.</param>
    public static PvpRankConfig? GetRankConfigByScore(int score) => PvpRankConfig.FindByScoreOrLast(Math.Max(0, score));

    public int GetContinuousFailCount() => PlayDataControl.GetData(DefeatStreakKey);

    public void AddContinousFailCount() => PlayDataControl.AddData(DefeatStreakKey, 1);

    public void ResetContinousFailCount() => PlayDataControl.SetData(DefeatStreakKey, 0);

    /// <summary>Settles the match for the player.</summary>
    /// <returns>How the player's score changes.</returns>
    public int CalMySettleScore(bool isWon)
    {
        if (isWon)
            ResetContinousFailCount();
        else
            AddContinousFailCount();
        StartGameMark = false;
        LastGameWinIsWin = isWon ? WonResult : LostResult;
        return CalculateScoreChange(isWon, MyPlayerData, EnemyPlayerData);
    }

    /// <returns>How the opponent's score changes.</returns>
    public int CalEnemySettleScore(bool isWon) => CalculateScoreChange(isWon, EnemyPlayerData, MyPlayerData);

    /// <summary>Gives the player a box for a win, if it is one of the first wins of the day. The box waits to be shown and taken.</summary>
    public void GetVictoryReward(bool isWon)
    {
        var taken = DailyDataControl.GetData(StrConst.PvpDailyGetRewardCount);
        if (!isWon || taken >= BoxesPerDay || GetRankConfigByScore(GetPvpRankScore()) is not { } rank)
            return;
        DailyDataControl.SetData(StrConst.PvpDailyGetRewardCount, taken + 1);
        GiveBoxes(rank.SupplyBox);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.PvpWin, $"{taken + 1}", rank.SupplyBox.Split(';')[0]);
    }

    public List<UserTempPackage> GetTempPackages() => TempPackages;

    /// <summary>Resets the counters of ranked matches for a new day.</summary>
    public void PvpDailyUpdate()
    {
        DailyDataControl.SetData(StrConst.PvpDailyFreeBattleCount, 0);
        DailyDataControl.SetData(StrConst.PvpDailyGetRewardCount, 0);
        RedDotCtr.I.NotifyAll(RedDotType.Pvp_Play);
        if (UIModule.GetUI<PvpMainUI>() is not { isInstance: true } lobby)
            return;
        lobby.RefreshSupplyBoxReward();
        lobby.RefreshPlayBtn();
    }

    /// <summary>Returns when the player last got the rewards of a season, by the server's clock.</summary>
    public long GetPvpSeasonRewardGet() => DailyDataControl.GetTimeCappedAtNow(SeasonRewardTimeKey, ServerControl.GetServerTime());

    public void SetPvpSeasonRewardGet(long stamp) => DailyDataControl.SetTimeSpan(SeasonRewardTimeKey, stamp);

    /// <summary>Whether the next win brings a box.</summary>
    public bool HasBoxLeft => DailyDataControl.GetData(StrConst.PvpDailyGetRewardCount) < BoxesPerDay;

    /// <summary>Returns whether the player has a free match left today that can bring a box.</summary>
    public bool CheckPvpPlayRedDot()
        => HomeControl.CheckJumpUI(UIEnum.PvpMainUI, showMessage: false) && HasBoxLeft && MatchKind.Ranked.RemainingFreeBattles > 0;

    // Calculates how the score changes, by the Elo rating that chess uses: a player who was expected to win gains little.
    private static int CalculateScoreChange(bool isWon, PvpPlayerData? player, PvpPlayerData? other)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        var chance = player is null || other is null ? EvenChance : 1 / (1 + (float)Math.Pow(10, (other.rankScore - player.rankScore) / EloScale));
        return isWon ? (int)((1 - chance) * constants.PvpK1) : -(int)(chance * constants.PvpK2);
    }

    /// <param name="boxes">The ids of the items, with ";" between them. Packs among them are opened.</param>
    private void GiveBoxes(string boxes)
    {
        TempPackages.Clear();
        var ids = boxes.Split(';', StringSplitOptions.RemoveEmptyEntries);
        TempDataManager.MakeIdentify([.. ids.Select(static id => new UserItemData(Utils_Mathf.StrToInt(id), 1))], TempPackages);
        TempDataManager.Instance.AddTempPackages(TempPackages, keepPending: true);
    }

    /// <summary>Called after each login of a player.</summary>
    private void StartDailyUpdateCountdown()
    {
        if (CountdownControl.I.CheckCDExist(MyGlobalEventType.PvpDailyUpdateTime))
            return;
        var left = SecondsPerDay - (ServerControl.GetServerTime() - DayStartSeconds) % SecondsPerDay;
        if (left == SecondsPerDay)
            PvpDailyUpdate();
        var endOfDay = DateTools.GetCurrentTotalSecond_Long() + left;
        CountdownControl.I.RegisterCDData(MyGlobalEventType.PvpDailyUpdateTime, endOfDay, MyGlobalEventType.PvpDailyUpdateTime, [], SecondsPerDay);
    }

    /// <summary>Counts a ranked match that was never settled as lost.</summary>
    private void ApplyUnfinishedMatchPenalty()
    {
        if (!StartGameMark)
            return;
        UpdatePvpRankScore(-(int)(ConfigMgr.Instance.constSettingConfig.PvpK2 * EvenChance));
        StartGameMark = false;
        LastGameWinIsWin = LostResult;
    }
}
