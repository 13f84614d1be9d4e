using System.Collections;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <content>How a match ends. Won or lost, it comes to <see cref="ModelBaseControl{T}.NotePass"/>, where the scores decide, and to <see cref="ModelBaseControl{T}.ShowPassResult"/>.</content>
public abstract partial class MatchModelControl<T>
{
    // Games report twice a second, as long as they fly.
    private const float SecondsOfSilence = 1;
    private const float LongestDelay = 10;

    private bool isWon;
    private int scoreChange;

    // The ship breaks up, and does not come back.
    private bool isFalling;

    /// <summary>Whether the opponent is heard until the result is decided. When time is up he is: two clocks are seldom at the same second.</summary>
    private protected virtual bool CanOpponentChangeResult => StageConstData.EndWave;

    protected override void ShowPassResult()
    {
        if (isWon)
            ReportPass();
        else
            ReportFail();
        Match.RoomFinishGameReq();
        ShowSettlement(isWon, scoreChange);
    }

    /// <summary>The player has fallen for good, and the opponent knows.</summary>
    protected override void ShowFailResult() => OnGameEnd();

    protected override void OnPlayer_Die(object?[]? args)
    {
        isFalling = !HasLifeLeft;
        base.OnPlayer_Die(args);
    }

    /// <summary>Who leaves a match has lost it.</summary>
    protected override void OnModel_InitiateQuit(object?[]? args)
    {
        // The result is on its way.
        if (!IsFlying)
            return;
        Match.SendEscape();
        Match.RoomFinishGameReq();
        SettleDefeat();
        Match.BattleState = PvpBattleState.Settling;
        base.OnModel_InitiateQuit(args);
    }

    protected override void EndModel(int settleArgument)
    {
        Match.Disconnect();
        base.EndModel(settleArgument);
    }

    private protected override void OnDeadTimeOver()
    {
        OnGameEnd();
        // Nobody is left to shoot, and whoever falls by it pays nothing.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnAllWaveEnd);
    }

    /// <summary>By what is known of both now.</summary>
    private protected abstract bool HasWon();

    // A win brings its box, which knows how many a day has.
    private protected override IEnumerable<UserItemData> CountRewards() => [];

    private protected override void NotePass()
    {
        isWon = HasWon();
        Match.BattleState = PvpBattleState.Settling;
        StageDataManager.BattleResult = isWon ? 1 : 0;
        scoreChange = Settle(isWon);
    }

    /// <summary>Counts the match; a win may bring a box.</summary>
    /// <returns>How the player's score has changed.</returns>
    private protected abstract int Settle(bool isWon);

    /// <summary>Opens the result.</summary>
    private protected abstract void ShowSettlement(bool isWon, int change);

    /// <summary>Counts the match as lost, without a result to show.</summary>
    private protected abstract void SettleDefeat();

    /// <summary>Both scores are final, and the result is about to come.</summary>
    private protected virtual void OnLastWave() { }

    /// <summary>The opponent has fallen.</summary>
    private protected virtual void OnPvpEnemyDie() => OnGameEnd();

    /// <summary>The player's score is final; only the first call counts.</summary>
    private protected void OnGameEnd()
    {
        if (!IsFlying)
            return;
        CLog.Warning(nameof(OnGameEnd));
        isEnding = true;
        Match.HasFallen |= isFalling;
        Match.SendCurInfo();
        Match.BattleState = CanOpponentChangeResult ? PvpBattleState.Waiting : PvpBattleState.Settling;
        StopWaves();
        Run(IE_GameEnd());
    }

    // Who has fallen may have been about to come back: a match does not wait for that.
    private IEnumerator IE_GameEnd()
    {
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameClear);
        if (Match.BattleState == PvpBattleState.Waiting)
            yield return AwaitLastReports();
        // Both are compared once more: the own score may have changed since the opponent was heard.
        ShowOpponentScore(Match.EnemyScore);
        OnLastWave();
        yield return FinishStage(StageConstData.C_Stage);
    }

    // The opponent's game may have taken longer to load, and still flies.
    private static IEnumerator AwaitLastReports()
    {
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
        var silence = 0f;
        for (var time = 0f; time < LongestDelay && silence < SecondsOfSilence && !Match.IsRobot && !Match.WaveEndEnemy; time += Time.Delta)
        {
            silence = Match.NotRecivedMsgCountdown > 0 ? 0 : silence + Time.Delta;
            Match.NotRecivedMsgCountdown = 0;
            yield return null;
        }
    }

    private void OnMyWavesEnd()
    {
        Match.WaveEndMy = true;
        Match.SendAllWaveEnd();
        OnGameEnd();
    }

    private void Fall()
    {
        Match.HasFallen = true;
        // Even if the end came first, the opponent has to know, and with the last score.
        Match.SendCurInfo();
        Match.SendDieInfo();
        if (!IsFlying)
            return;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish);
        ShowFailResult();
    }
}
