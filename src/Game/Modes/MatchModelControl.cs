using System.Collections;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <summary>The base of matches against another player. Both fight the same twenty waves, each in their own game, and the scores are compared.</summary>
/// <remarks><see cref="PvpMatchControl"/> exchanges messages with the opponent's game, and has the data of both players.</remarks>
public abstract partial class MatchModelControl<T> : ModelBaseControl<T> where T : MatchModelControl<T>, new()
{
    private const int MatchWaveCount = 20;
    private const int FirstWaveRowId = 1_000_000;
    private const float DefaultAttack = 500;
    private const float StrongerAttackWeight = 0.4f;
    private const int MaxAttackRatio = 3;

    // The limit for scores is higher than what all enemies of the waves are worth, because some enemies call further enemies.
    private const float ScoreLimitFactor = 1.2f;

    // Kept for the whole match, because a robot that replaces the opponent later goes on with the same waves.
    private ChildWaveArray[] waves = [];
    private float enemyHpScale = 1;
    private bool isEnding;
    private bool hasSeenEnemy;

    protected override bool IsTimeRunning => IsMatchRunning;

    private protected static PvpMatchControl PvpMatch => PvpMatchControl.I;

    // Whether the match is still running. This is also true while a player whose ship is lost waits for the opponent.
    private bool IsMatchRunning => PvpMatch.IsOnGaming && !isEnding;

    public override void DefaultListener()
    {
        // The loss of the ship alone does not decide a match. So OnShipLost takes the place of the base class's handler:
        // only the first handler for an event is kept.
        RegListener(MyGlobalEventType.OnModel_Fail, _ => OnShipLost());
        RegListener(MyGlobalEventType.OnAllWaveEnd, _ => OnGameEnd());
        RegListener(MyGlobalEventType.PvpEnemyDie, _ => OnPvpEnemyDie());
        base.DefaultListener();
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        base.Updata(elapsed, realElapsed);
        if (!ActiveUpdate || !IsMatchRunning)
            return;
        if (!PvpMatch.IsRobot)
            SendReportsAndCheckTimeouts(elapsed);
        else if (!PvpMatch.EnemyDie && HasEnemyAppeared())
            UpdateRobot(elapsed);
        if (PvpMatch.BattleState == PvpBattleState.Waiting && PvpMatch.CurScore < PvpMatch.EnemyScore)
            OnGameEnd();
    }

    protected override IEnumerator IE_NewWave()
    {
        AdvanceWaveIndex();
        StageConstData.SetStageData(StrConst.CurrentWaveIndex, WaveIndex);
        if (PvpWaveConfigDictionary.GetParam(WaveIndex) is { } finished)
            AddScore(finished.BaseScore);
        if (!IsBattleRunning())
            yield break;
        if (WaveIndex >= WaveCount)
        {
            OnMyWavesEnd();
            yield break;
        }

        OnWaveStarted(WaveIndex + 1);
        ItemDropManager.Instance.InitBattleDrop(GetBattleDrop());
        var wave = waves[WaveIndex];
        if (InfinityWaveDictionary.GetParam(FirstWaveRowId + WaveIndex) is { } row)
        {
            wave.ATKCoe = row.atkImprove;
            wave.HpCoe = enemyHpScale * row.hpImprove;
        }

        yield return LoadAndRunWave(wave);
    }

    private protected override void ChooseWaves()
    {
        WaveCount = MatchWaveCount;
        waves = [.. Enumerable.Range(0, MatchWaveCount).Select(static wave => PvpMatch.GetChildWaveByIndex(wave) ?? new ChildWaveArray())];
        StageConstData.ScoreLimit = CalculateScoreLimits();
        enemyHpScale = GetEnemyHealthFactor();
        isEnding = false;
        isShipLost = false;
        hasSeenEnemy = false;
        StartRobot(0, InitialRobotFireLevel);
        PvpMatch.BattleState = PvpBattleState.Gameing;
    }

    private protected override void OnEnemyKilled(EnemyConfig enemy)
    {
        // Once the match is over for this player, kills no longer count, because the final score has already been reported.
        if (PvpMatch.BattleState == PvpBattleState.Gameing && PvpWaveConfigDictionary.GetParam(WaveIndex + 1) is { } wave)
            AddScore(wave.GetKillScore(enemy));
        base.OnEnemyKilled(enemy);
    }

    private protected abstract void AddScore(int points);

    /// <param name="wave">The number of the wave, from 1.</param>
    private protected virtual void OnWaveStarted(int wave) { }

    /// <summary>The pickups that the enemies of the next wave can drop.</summary>
    private protected abstract string GetBattleDrop();

    // Both players fight the same enemies, whose health depends on the attack of both.
    // Without a limit, a far stronger player or a cheater would make the enemies too tough for the other player.
    private static float GetEnemyHealthFactor()
    {
        var mine = PvpMatch.MyPlayerData?.BaseAtk ?? DefaultAttack;
        if (PvpMatch.IsRobot || PvpMatch.EnemyPlayerData is not { BaseAtk: var other })
            return mine / DefaultAttack;
        var lower = Math.Min(mine, other);
        var higher = Math.Min(Math.Max(mine, other), MaxAttackRatio * lower);
        return (higher * StrongerAttackWeight + lower * (1 - StrongerAttackWeight)) / DefaultAttack;
    }

    // The highest score that a player can have at the end of each wave.
    private int[] CalculateScoreLimits()
    {
        var limits = new int[MatchWaveCount];
        var sum = 0;
        for (var i = 0; i < MatchWaveCount; i++)
        {
            if (PvpWaveConfigDictionary.GetParam(i + 1) is { } worth)
                foreach (var team in waves[i].ChildWaves)
                    sum += team.FindEnemies().Sum(worth.GetKillScore) + worth.BaseScore;
            limits[i] = (int)MathF.Round(sum * ScoreLimitFactor);
        }

        return limits;
    }

    private void SendReportsAndCheckTimeouts(float elapsed)
    {
        PvpMatchControl.PvpSendInterval -= elapsed;
        if (PvpMatchControl.PvpSendInterval <= 0)
            PvpMatch.SendCurInfo();
        PvpMatch.NotRecivedMsgCountdown -= elapsed;
        PvpMatch.NotSendMsgCountdown -= elapsed;
        if (PvpMatch.NotRecivedMsgCountdown <= 0)
            ReplaceOpponentWithRobot(PvpMatch.IsConnect ? "对方一定时间没有消息返回 直接胜利" : "对方一定时间没有消息返回 但是自己断网了");
        else if (PvpMatch.NotSendMsgCountdown <= 0)
            ReplaceOpponentWithRobot("我方一定时间没有发送消息 直接失败");
    }

    private void ReplaceOpponentWithRobot(string reason)
    {
        CLog.Warning(reason);
        PvpMatch.SwitchEnemyToRobot();
        StartRobot(RobotStartWaveIndex, PvpMatch.EnemyFireLv);
    }
}
