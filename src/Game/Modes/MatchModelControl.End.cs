using System.Collections;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <content>
/// How a match ends: like a won battle, unless the player leaves it early.
/// <see cref="ModelBaseControl{T}.RecordPass"/> then finds out who has won, and <see cref="ModelBaseControl{T}.ShowPassResult"/> shows the result.
/// </content>
public abstract partial class MatchModelControl<T>
{
    // The opponent's game reports twice a second while it runs, so after this silence no report will follow.
    private const float ReportTimeoutSeconds = 1;
    private const float MaxReportWaitSeconds = 10;

    private bool isWon;
    private int scoreChange;

    // Whether the player's ship was just lost for good.
    private bool isShipLost;

    /// <summary>
    /// Whether the game waits for the opponent's last reports before it decides the result.
    /// It has to when the time is up, because the games of the two players seldom end in the same second.
    /// </summary>
    private protected virtual bool ShouldAwaitLastReports => StageConstData.EndWave;

    protected override void ShowPassResult()
    {
        if (isWon)
            ReportPassToStatistics();
        else
            ReportFailToStatistics();
        PvpMatch.RoomFinishGameReq();
        ShowSettlement(isWon, scoreChange);
    }

    /// <summary>Called when the player's ship is lost for good. The opponent's game has already been told.</summary>
    protected override void ShowFailResult() => OnGameEnd();

    protected override void OnPlayer_Die(object?[]? args)
    {
        isShipLost = !HasLifeLeft;
        base.OnPlayer_Die(args);
    }

    /// <summary>Called when the player leaves the match early, which counts as a defeat.</summary>
    protected override void OnModel_InitiateQuit(object?[]? args)
    {
        // The match is already over, and its result is about to be shown, so it is too late to leave.
        if (!IsMatchRunning)
            return;
        PvpMatch.SendEscape();
        PvpMatch.RoomFinishGameReq();
        SettleDefeat();
        PvpMatch.BattleState = PvpBattleState.Settling;
        base.OnModel_InitiateQuit(args);
    }

    protected override void EndModel(int settleArgument)
    {
        PvpMatch.Disconnect();
        base.EndModel(settleArgument);
    }

    private protected override void OnDeadTimeOver()
    {
        OnGameEnd();
        // Removes all enemies. This does not count as kills, so it brings no score.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);
    }

    /// <summary>Returns whether the player wins, by what is known about both players now.</summary>
    private protected abstract bool HasWon();

    // A match has no other rewards than the box for a win, which has its own daily limit.
    private protected override IEnumerable<UserItemData> CalculateRewards() => [];

    private protected override void RecordPass()
    {
        isWon = HasWon();
        PvpMatch.BattleState = PvpBattleState.Settling;
        StageDataManager.BattleResult = isWon ? 1 : 0;
        scoreChange = Settle(isWon);
    }

    /// <summary>Counts the match for the player. A win may bring a box.</summary>
    /// <returns>How the player's score has changed.</returns>
    private protected abstract int Settle(bool isWon);

    /// <summary>Opens the window with the result.</summary>
    private protected abstract void ShowSettlement(bool isWon, int change);

    /// <summary>Counts the match as lost, without a result to show.</summary>
    private protected abstract void SettleDefeat();

    /// <summary>Called when both scores are final, just before the result.</summary>
    private protected virtual void OnScoresFinal() { }

    /// <summary>Called when the opponent's ship is lost.</summary>
    private protected virtual void OnPvpEnemyDie() => OnGameEnd();

    /// <summary>Called when the player's score is final: ends the match. Only the first call counts.</summary>
    private protected void OnGameEnd()
    {
        if (!IsMatchRunning)
            return;
        CLog.Warning(nameof(OnGameEnd));
        isEnding = true;
        PvpMatch.IsShipLost |= isShipLost;
        PvpMatch.SendCurInfo();
        PvpMatch.BattleState = ShouldAwaitLastReports ? PvpBattleState.Waiting : PvpBattleState.Settling;
        StopWaves();
        StartRoutine(IE_GameEnd());
    }

    // Unlike other battles, a match does not wait for a dead ship to come back.
    private IEnumerator IE_GameEnd()
    {
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameClear);
        if (PvpMatch.BattleState == PvpBattleState.Waiting)
            yield return AwaitLastReports();
        // Compares the scores once more, because the player's own score may have changed since the opponent's last report.
        ShowOpponentScore(PvpMatch.EnemyScore);
        OnScoresFinal();
        yield return FinishStage(StageConstData.C_Stage);
    }

    // Waits for the last reports of the opponent's game, which may have started later and still be running.
    private static IEnumerator AwaitLastReports()
    {
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
        var silence = 0f;
        for (var time = 0f; time < MaxReportWaitSeconds && silence < ReportTimeoutSeconds && !PvpMatch.IsRobot && !PvpMatch.WaveEndEnemy; time += Time.Delta)
        {
            silence = PvpMatch.NotRecivedMsgCountdown > 0 ? 0 : silence + Time.Delta;
            PvpMatch.NotRecivedMsgCountdown = 0;
            yield return null;
        }
    }

    private void OnMyWavesEnd()
    {
        PvpMatch.WaveEndMy = true;
        PvpMatch.SendAllWaveEnd();
        OnGameEnd();
    }

    private void OnShipLost()
    {
        PvpMatch.IsShipLost = true;
        // Even if the match has already ended, the opponent needs the last score and the news of the death.
        PvpMatch.SendCurInfo();
        PvpMatch.SendDieInfo();
        if (!IsMatchRunning)
            return;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish);
        ShowFailResult();
    }
}
