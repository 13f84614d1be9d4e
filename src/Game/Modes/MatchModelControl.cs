using System.Collections;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <summary>The base of matches: the player's side of twenty waves that the opponent flies as well, against time and for the higher score.</summary>
/// <remarks><see cref="PvpMatchControl"/> knows both players, and hears the other one.</remarks>
public abstract partial class MatchModelControl<T> : ModelBaseControl<T> where T : MatchModelControl<T>, new()
{
    private const int Waves = 20;
    private const int FirstWaveRow = 1_000_000;
    private const float UsualAttack = 500;
    private const float ShareOfStronger = 0.4f;
    private const int MostTimesStronger = 3;

    // More than all enemies of a wave are worth: some may bring others.
    private const float ScoreReserve = 1.2f;

    // Who takes the opponent's place later goes on with the same ones.
    private ChildWaveArray[] waves = [];
    private float enemyHpScale = 1;
    private bool isEnding;
    private bool hasSeenEnemy;

    protected override bool IsTimeRunning => IsFlying;

    private protected static PvpMatchControl Match => PvpMatchControl.I;

    // Also while a fallen player waits for the opponent.
    private bool IsFlying => Match.IsOnGaming && !isEnding;

    public override void DefaultListener()
    {
        // A defeat alone decides no match, so this takes the place of what the base does then.
        RegListener(MyGlobalEventType.OnModel_Fail, _ => Fall());
        RegListener(MyGlobalEventType.OnAllWaveEnd, _ => OnGameEnd());
        RegListener(MyGlobalEventType.PvpEnemyDie, _ => OnPvpEnemyDie());
        base.DefaultListener();
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        base.Updata(elapsed, realElapsed);
        if (!ActiveUpdate || !IsFlying)
            return;
        if (!Match.IsRobot)
            ReportAndListen(elapsed);
        else if (!Match.EnemyDie && SeesEnemies())
            PlayRobot(elapsed);
        if (Match.BattleState == PvpBattleState.Waiting && Match.CurScore < Match.EnemyScore)
            OnGameEnd();
    }

    protected override IEnumerator IE_NewWave()
    {
        CountWave();
        StageConstData.SetStageData(StrConst.CurrentWaveIndex, WaveIndex);
        if (PvpWaveConfigDictionary.GetParam(WaveIndex) is { } finished)
            AddScore(finished.BaseScore);
        if (!IsRunning())
            yield break;
        if (WaveIndex >= WaveCount)
        {
            OnMyWavesEnd();
            yield break;
        }

        ShowWave(WaveIndex + 1);
        ItemDropManager.Instance.InitBattleDrop(GetBattleDrop());
        var wave = waves[WaveIndex];
        if (InfinityWaveDictionary.GetParam(FirstWaveRow + WaveIndex) is { } row)
            (wave.ATKCoe, wave.HpCoe) = (row.atkImprove, enemyHpScale * row.hpImprove);
        yield return LoadAndFlyWave(wave);
    }

    private protected override void ChooseWaves()
    {
        WaveCount = Waves;
        waves = [.. Enumerable.Range(0, Waves).Select(static wave => Match.GetChildWaveByIndex(wave) ?? new ChildWaveArray())];
        StageConstData.ScoreLimit = CountScoreLimits();
        enemyHpScale = CompareAttacks();
        (isEnding, isFalling, hasSeenEnemy) = (false, false, false);
        BeginRobot(0, FirstRobotLevel);
        Match.BattleState = PvpBattleState.Gameing;
    }

    private protected override void CountFallen(EnemyConfig enemy)
    {
        // Who has fallen has told his last score.
        if (Match.BattleState == PvpBattleState.Gameing && PvpWaveConfigDictionary.GetParam(WaveIndex + 1) is { } wave)
            AddScore(wave.GetScore(enemy));
        base.CountFallen(enemy);
    }

    private protected abstract void AddScore(int points);

    /// <param name="wave">From 1.</param>
    private protected virtual void ShowWave(int wave) { }

    /// <summary>What enemies of the next wave leave behind.</summary>
    private protected abstract string GetBattleDrop();

    // Both players meet the same enemies, so both attacks count. Whoever is far stronger, or says so, makes them no tougher than the other one can bear.
    private static float CompareAttacks()
    {
        var mine = Match.MyPlayerData?.BaseAtk ?? UsualAttack;
        if (Match.IsRobot || Match.EnemyPlayerData is not { BaseAtk: var other })
            return mine / UsualAttack;
        var lower = Math.Min(mine, other);
        var higher = Math.Min(Math.Max(mine, other), MostTimesStronger * lower);
        return (higher * ShareOfStronger + lower * (1 - ShareOfStronger)) / UsualAttack;
    }

    // The most that can be reached by the end of each wave.
    private int[] CountScoreLimits()
    {
        var (limits, sum) = (new int[Waves], 0);
        for (var i = 0; i < Waves; i++)
        {
            if (PvpWaveConfigDictionary.GetParam(i + 1) is { } worth)
                foreach (var team in waves[i].ChildWaves)
                    sum += team.FindEnemies().Sum(worth.GetScore) + worth.BaseScore;
            limits[i] = (int)MathF.Round(sum * ScoreReserve);
        }

        return limits;
    }

    private void ReportAndListen(float elapsed)
    {
        PvpMatchControl.PvpSendInterval -= elapsed;
        if (PvpMatchControl.PvpSendInterval <= 0)
            Match.SendCurInfo();
        Match.NotRecivedMsgCountdown -= elapsed;
        Match.NotSendMsgCountdown -= elapsed;
        if (Match.NotRecivedMsgCountdown <= 0)
            ReplaceOpponent(Match.IsConnect ? "对方一定时间没有消息返回 直接胜利" : "对方一定时间没有消息返回 但是自己断网了");
        else if (Match.NotSendMsgCountdown <= 0)
            ReplaceOpponent("我方一定时间没有发送消息 直接失败");
    }

    private void ReplaceOpponent(string reason)
    {
        CLog.Warning(reason);
        Match.SwitchEnemyToRobot();
        BeginRobot(OpponentWave, Match.EnemyFireLv);
    }
}
