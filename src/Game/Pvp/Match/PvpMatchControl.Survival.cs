namespace Proj_pavik;

/// <content>What only survival has: its score, its weekly rewards, faces and interferences.</content>
public sealed partial class PvpMatchControl
{
    /// <summary>The last survival match: 1 won, 2 lost, 0 none yet.</summary>
    public int SurLastGameWinIsWin { get; set; }

    /// <summary>A survival battle has begun and is not settled.</summary>
    public bool SurStartGameMark { get; set; }

    public bool IsCanShare => false;

    public int SurGetPvpRankScore() => FirstScore;

    public void SurInitPvpRankScore() { }

    public void SurResetPvpRankScore(int score) { }

    public void SurUpdatePvpRankScore(int change) { }

    public static SurPvpRankConfig? SurGetRankConfigByScore(int score) => SurPvpRankConfig.OfScore(score);

    public int SurGetContinuousFailCount() => 0;

    public void SurAddContinousFailCount() { }

    public void SurResetContinousFailCount() { }

    /// <inheritdoc cref="CalMySettleScore"/>
    public int SurCalMySettleScore(bool isWon) => 0;

    /// <inheritdoc cref="CalEnemySettleScore"/>
    public int SurCalEnemySettleScore(bool isWon) => 0;

    public void SurGetVictoryReward(bool isWon) { }

    public int GetSurPvpWinTime() => 0;

    public void SetSurPvpWinTime(int count) { }

    public int GetSurPvpShareTime() => 0;

    public int GetRewardState(int row) => 0;

    public void SetRewardState(int row, int state) { }

    public bool CheckHasRewardObtain() => false;

    public bool CheckHasShareObtain() => false;

    public bool ObtainAllReward() => false;

    public bool ObtainAllShare() => false;

    public bool CheckShareTime() => false;

    public void AddPvpShareTime(int count) { }

    /// <summary>The week is over.</summary>
    public void ResetSurPvpRewards() { }

    public List<int> GetRandomInterpere() => [];

    /// <summary>Lets the player choose how to disturb the other one.</summary>
    public void GetInterpereItem() { }

    public void ShowInterpereItems(List<int> interferences) { }

    /// <summary>The opponent disturbs the player.</summary>
    public void ShowEnemyInterpere(int interference) { }

    /// <param name="isDefence">Whether it was fended off.</param>
    public void ShowInterpereTitle(string text, bool isDefence) { }

    /// <summary>Something has happened to the player's ship.</summary>
    public void TriggerEventListener(EventEnum happened) { }

    public void TriggerRobotEmoji(EventEnum happened) { }

    public void ShowEmoji(int emoji) { }

    public void ShowEnemyEmoji(int emoji) { }

    /// <summary>After each login of a player.</summary>
    private void InitSurvivalData() { }
}
