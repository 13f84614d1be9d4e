namespace Proj_pavik;

/// <content>The robot opponent: it has no ship, so only its score, its health and its waves are simulated.</content>
public abstract partial class MatchModelControl<T>
{
    private const float RobotStartDelaySeconds = 2;
    private const int SecondWaveIndex = 1;
    private const int EarliestEventSeconds = 5;
    private const int ScoreUnit = 10;
    private const int MaxChance = 10000;
    private const float FullHealthPercent = 100;

    private float robotWaveScore;
    private float robotWaveTime;
    private int robotWaveIndex;
    private float robotScoreTimer;
    private int robotScoreStep;
    private float robotEventTimer;
    private bool hasRolledRobotEvent;
    private int robotFireLevel;

    /// <summary>The weapon level that the robot shows at first.</summary>
    private protected abstract int InitialRobotFireLevel { get; }

    /// <summary>The wave, from 0, in which a robot that replaces the opponent begins.</summary>
    private protected virtual int RobotStartWaveIndex => PvpMatch.EnemyWave - 1;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    private protected abstract void ShowOpponentScore(int score);

    /// <param name="percent">The health that the opponent has left, in percent.</param>
    private protected abstract void ShowOpponentHealth(float percent);

    private protected abstract void ShowOpponentFireLevel(int level);

    /// <param name="wave">The number of the wave, from 1.</param>
    private protected virtual void ShowOpponentWave(int wave) { }

    private protected abstract void ShowOpponentDeath();

    /// <summary>Called when the robot has lost health, even if this was its last.</summary>
    private protected virtual void OnRobotHit() { }

    private protected virtual void OnRobotDie() => OnPvpEnemyDie();

    /// <summary>Called once in each wave of the robot.</summary>
    private protected virtual void RobotTryInterpere() { }

    private protected void RobotLoseHp()
    {
        PvpMatch.EnemyCurHp -= (int)(Constants.PvpLossHp * Constants.PvpBaseHp);
        OnRobotHit();
        ShowOpponentHealth(MathF.Ceiling(PvpMatch.EnemyCurHp * FullHealthPercent / Constants.PvpBaseHp));
        if (PvpMatch.EnemyCurHp < 1)
            KillRobot();
    }

    private protected static bool RollChance(int chance) => Utils_Random.GetRandom(0, MaxChance) <= chance;

    private static int RoundToScoreUnit(int score, int roundsUpFrom) => (score + ScoreUnit - roundsUpFrom) / ScoreUnit * ScoreUnit;

    private void StartRobot(int wave, int fireLevel)
    {
        robotWaveIndex = Math.Clamp(wave, 0, MatchWaveCount - 1);
        robotScoreTimer = Constants.PvpUpdateInterval + RobotStartDelaySeconds;
        robotFireLevel = fireLevel;
        PlanRobotWave();
    }

    private void PlanRobotWave()
    {
        if (!PvpMatch.IsRobot || PvpMatch.RobotConfig is not { } robot || PvpWaveConfigDictionary.GetParam(robotWaveIndex + 1) is not { } worth)
            return;
        var score = 0;
        var time = 0f;
        var waits = 0f;
        foreach (var team in waves[robotWaveIndex].ChildWaves)
        {
            foreach (var enemy in team.FindEnemies())
                if (enemy.Targetable == 1 && PvpMonsterConfigDictionary.GetParam(enemy.Risk) is { } monster)
                {
                    score += monster.KillScore;
                    time += monster.KillTime;
                }

            waits += Math.Max(0, team.WaitTime);
        }

        robotWaveScore = worth.ScoreImprove * score * robot.GetScoreRatio.ElementAtOrDefault(robotWaveIndex);
        robotWaveTime = waits + time * robot.TimeRatio.ElementAtOrDefault(robotWaveIndex) + (robotWaveIndex == SecondWaveIndex ? 0 : RobotStartDelaySeconds);
        robotScoreStep = robotWaveTime > 0
            ? RoundToScoreUnit((int)(robotWaveScore / robotWaveTime * Constants.PvpUpdateInterval), roundsUpFrom: ScoreUnit / 2)
            : 0;
        robotEventTimer = Utils_Random.GetRandom(Math.Min(EarliestEventSeconds, (int)robotWaveTime - 1), (int)robotWaveTime - 1);
        hasRolledRobotEvent = false;
    }

    // The robot must not score before the first enemy has appeared.
    private bool HasEnemyAppeared()
    {
        hasSeenEnemy = hasSeenEnemy || Stage_EnemyControl.GetAliveEnemy().Exists(static enemy => enemy.m_moveEnemy?.IsInScene() == true);
        return hasSeenEnemy;
    }

    private void UpdateRobot(float elapsed)
    {
        // After its last wave, the robot does nothing more.
        if (robotWaveIndex >= MatchWaveCount || PvpMatch.RobotConfig is null)
            return;
        robotWaveTime -= elapsed;
        robotScoreTimer -= elapsed;
        if (robotScoreTimer <= 0)
        {
            robotScoreTimer = Constants.PvpUpdateInterval;
            AddRobotScore(RoundToScoreUnit(Utils_Random.GetRandom(0, 2 * robotScoreStep - 1), roundsUpFrom: 1));
        }

        if (!hasRolledRobotEvent)
        {
            robotEventTimer -= elapsed;
            if (robotEventTimer <= 0)
                RollRobotEvent();
        }

        if (robotWaveTime > 0 || PvpMatch.EnemyDie)
            return;
        robotWaveIndex++;
        AddRobotScore(PvpWaveConfigDictionary.GetParam(robotWaveIndex)?.BaseScore ?? 0);
        if (robotWaveIndex >= MatchWaveCount)
            return;
        ShowOpponentWave(robotWaveIndex + 1);
        PlanRobotWave();
    }

    private void AddRobotScore(int points)
    {
        PvpMatch.EnemyScore += points;
        ShowOpponentScore(PvpMatch.EnemyScore);
    }

    // The robot may die or lose health. The more waves the player has reached, the more likely that is.
    private void RollRobotEvent()
    {
        hasRolledRobotEvent = true;
        if (RollChance((PvpMatch.RobotConfig?.DeathRate ?? 0) * WaveIndex))
        {
            PvpMatch.EnemyCurHp = 0;
            KillRobot();
        }
        else if (RollChance((PvpMatch.RobotConfig?.LossHpRate ?? 0) * WaveIndex))
        {
            RobotLoseHp();
        }

        if (PvpMatch.EnemyDie)
            return;
        robotFireLevel++;
        ShowOpponentFireLevel(robotFireLevel);
        RobotTryInterpere();
    }

    private void KillRobot()
    {
        PvpMatch.EnemyDie = true;
        ShowOpponentHealth(0);
        ShowOpponentDeath();
        OnRobotDie();
    }
}
