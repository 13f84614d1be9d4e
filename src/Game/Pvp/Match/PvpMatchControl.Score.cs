using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The score of ranked matches, and what they pay.</content>
public sealed partial class PvpMatchControl
{
    public const int FreeBattlesOfDay = 10;
    public const int BoxesOfDay = 6;

    private const string RankScore = "PvpRankScore";
    private const string StartMark = "PvpStartGameMark";
    private const string LastResult = "PvpLastGmaeIsWin";
    private const string Defeats = "PvpContinuousFailCount";
    private const string RiseMark = "PvpRiseRankMark";
    private const string SeasonPaid = "PvpPreSeasonRewardGet";

    private const int Won = 1;
    private const int Lost = 2;
    private const int NoScore = -1;
    private const double Tenfold = 400;
    private const float EvenChance = 0.5f;
    private const int Day = 86400;
    private const int BeginOfDay = 4 * 3600;

    /// <summary>The last ranked match: 1 won, 2 lost, 0 none yet.</summary>
    public int LastGameWinIsWin
    {
        get => Progress.GetData(LastResult);
        set => Progress.SetData(LastResult, value);
    }

    /// <summary>A ranked battle has begun and is not settled.</summary>
    public bool StartGameMark
    {
        get => Progress.GetData(StartMark) == 1;
        set => Progress.SetData(StartMark, value ? 1 : 0);
    }

    /// <summary>The last match has led to a higher rank.</summary>
    public bool RiseRankMark
    {
        get => Progress.GetData(RiseMark) == 1;
        set => Progress.SetData(RiseMark, value ? 1 : 0);
    }

    private static PlayDataControl Progress => PlayDataControl.I;

    private static DailyDataControl Today => DailyDataControl.I;

    /// <summary>Whoever has none is about to begin with the first one.</summary>
    public static int SettledRankScore => Progress.GetData(RankScore) is > 0 and var score ? score : FirstScore;

    /// <returns>-1 for a player who has none, or has lost all of it.</returns>
    public int GetPvpRankScore()
    {
        if (Progress.GetData(RankScore) == 0)
            Progress.SetData(RankScore, NoScore);
        return Progress.GetData(RankScore);
    }

    public void InitPvpRankScore() => ResetPvpRankScore(FirstScore);

    public void ResetPvpRankScore(int score) => Progress.SetData(RankScore, score);

    public void UpdatePvpRankScore(int change)
    {
        var before = Math.Max(0, GetPvpRankScore());
        var now = Math.Max(0, before + change);
        if (GetRankConfigByScore(now)?.id > GetRankConfigByScore(before)?.id)
            RiseRankMark = true;
        ResetPvpRankScore(now);
    }

    /// <param name="score">Below 0 for none, which is the lowest rank as well.</param>
    public static PvpRankConfig? GetRankConfigByScore(int score) => PvpRankConfig.OfScore(Math.Max(0, score));

    public int GetContinuousFailCount() => Progress.GetData(Defeats);

    public void AddContinousFailCount() => Progress.AddData(Defeats, 1);

    public void ResetContinousFailCount() => Progress.SetData(Defeats, 0);

    /// <summary>Settles the match for the player.</summary>
    /// <returns>How his score changes.</returns>
    public int CalMySettleScore(bool isWon)
    {
        if (isWon)
            ResetContinousFailCount();
        else
            AddContinousFailCount();
        (StartGameMark, LastGameWinIsWin) = (false, isWon ? Won : Lost);
        return CountChange(isWon, MyPlayerData, EnemyPlayerData);
    }

    /// <returns>How the opponent's score changes.</returns>
    public int CalEnemySettleScore(bool isWon) => CountChange(isWon, EnemyPlayerData, MyPlayerData);

    /// <summary>The first wins of a day bring a box each, which waits to be shown and taken.</summary>
    public void GetVictoryReward(bool isWon)
    {
        var taken = Today.GetData(StrConst.PvpDailyGetRewardCount);
        if (!isWon || taken >= BoxesOfDay || GetRankConfigByScore(GetPvpRankScore()) is not { } rank)
            return;
        Today.SetData(StrConst.PvpDailyGetRewardCount, taken + 1);
        GiveBoxes(rank.SupplyBox);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.PvpWin, $"{taken + 1}", rank.SupplyBox.Split(';')[0]);
    }

    public List<UserTempPackage> GetTempPackages() => TempPackages;

    /// <summary>Another day of matches begins.</summary>
    public void PvpDailyUpdate()
    {
        Today.SetData(StrConst.PvpDailyFreeBattleCount, 0);
        Today.SetData(StrConst.PvpDailyGetRewardCount, 0);
        RedDotCtr.I.NotifyAll(RedDotType.Pvp_Play);
        if (Windows.GetUI<PvpMainUI>() is not { isInstance: true } lobby)
            return;
        lobby.RefreshSupplyBoxReward();
        lobby.RefreshPlayBtn();
    }

    /// <summary>When the last season was paid, by the server's clock.</summary>
    public long GetPvpSeasonRewardGet() => Today.GetPastTime(SeasonPaid, ServerControl.GetServerTime());

    public void SetPvpSeasonRewardGet(long stamp) => Today.SetTimeSpan(SeasonPaid, stamp);

    /// <summary>Whether the next win brings a box.</summary>
    public bool HasBoxLeft => Today.GetData(StrConst.PvpDailyGetRewardCount) < BoxesOfDay;

    /// <summary>Whether a match is free that can bring a box.</summary>
    public bool CheckPvpPlayRedDot()
        => HomeControl.CheckJumpUI(UIEnum.PvpMainUI, showMessage: false) && HasBoxLeft && MatchKind.Ranked.FreeLeft > 0;

    // As chess players count it: who was expected to win gains little by it.
    private static int CountChange(bool isWon, PvpPlayerData? player, PvpPlayerData? other)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        var chance = player is null || other is null ? EvenChance : 1 / (1 + (float)Math.Pow(10, (other.rankScore - player.rankScore) / Tenfold));
        return isWon ? (int)((1 - chance) * constants.PvpK1) : -(int)(chance * constants.PvpK2);
    }

    /// <param name="boxes">Items joined by ";", of which packs are opened.</param>
    private void GiveBoxes(string boxes)
    {
        TempPackages.Clear();
        TempDataManager.MakeIdentify([.. boxes.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static box => new UserItemData(Utils_Mathf.StrToInt(box), 1))], TempPackages);
        TempDataManager.Instance.AddTempPackages(TempPackages, keepPending: true);
    }

    /// <summary>After each login of a player.</summary>
    private void InitRankedData()
    {
        if (CountdownControl.I.CheckCDExist(MyGlobalEventType.PvpDailyUpdateTime))
            return;
        var left = Day - (ServerControl.GetServerTime() - BeginOfDay) % Day;
        if (left == Day)
            PvpDailyUpdate();
        CountdownControl.I.RegisterCDData(MyGlobalEventType.PvpDailyUpdateTime, DateTools.GetCurrentTotalSecond_Long() + left, MyGlobalEventType.PvpDailyUpdateTime, [], Day);
    }

    /// <summary>A ranked match that was never settled counts as lost.</summary>
    private void ApplyUnfinishedMatchPenalty()
    {
        if (!StartGameMark)
            return;
        UpdatePvpRankScore(-(int)(ConfigMgr.Instance.constSettingConfig.PvpK2 * EvenChance));
        (StartGameMark, LastGameWinIsWin) = (false, Lost);
    }
}
