namespace Proj_pavik;

/// <content>The score of ranked matches, and what they pay.</content>
public sealed partial class PvpMatchControl
{
    public const int FreeBattlesOfDay = 10;
    public const int BoxesOfDay = 6;

    /// <summary>The last ranked match: 1 won, 2 lost, 0 none yet.</summary>
    public int LastGameWinIsWin { get; set; }

    /// <summary>A ranked battle has begun and is not settled.</summary>
    public bool StartGameMark { get; set; }

    /// <summary>The last match has led to a higher rank.</summary>
    public bool RiseRankMark { get; set; }

    /// <returns>-1 for a player who has none yet.</returns>
    public int GetPvpRankScore() => FirstScore;

    public void InitPvpRankScore() { }

    public void ResetPvpRankScore(int score) { }

    public void UpdatePvpRankScore(int change) { }

    public static PvpRankConfig? GetRankConfigByScore(int score) => PvpRankConfig.OfScore(score);

    public int GetContinuousFailCount() => 0;

    public void AddContinousFailCount() { }

    public void ResetContinousFailCount() { }

    /// <returns>How the player's score changes.</returns>
    public int CalMySettleScore(bool isWon) => 0;

    /// <returns>How the opponent's score changes.</returns>
    public int CalEnemySettleScore(bool isWon) => 0;

    public void GetVictoryReward(bool isWon) { }

    public List<UserTempPackage> GetTempPackages() => TempPackages;

    public void PvpDailyUpdate() { }

    public long GetPvpSeasonRewardGet() => 0;

    public void SetPvpSeasonRewardGet(long stamp) { }

    public bool CheckPvpPlayRedDot() => false;

    /// <summary>After each login of a player.</summary>
    private void InitRankedData() { }

    /// <summary>A ranked match that was never settled counts as lost.</summary>
    private void ApplyUnfinishedMatchPenalty() { }
}
