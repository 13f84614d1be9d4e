using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A survival match: the player whose ship is lost first loses, and both players can disturb each other.</summary>
public sealed class Model20Control : MatchModelControl<Model20Control>
{
    private const int InterferenceItemId = 201;
    private const float MinTrickDelaySeconds = 0.6f;
    private const float MaxTrickDelaySeconds = 2;

    private string battleDropList = "";

    private protected override int InitialRobotFireLevel => 4;

    // When the player's ship is lost, the opponent's ship may be lost at the same moment. Then, both players win.
    private protected override bool ShouldAwaitLastReports => base.ShouldAwaitLastReports || (PvpMatch.IsShipLost && !PvpMatch.EnemyDie);

    // In this mode, players do not report their waves. The robot begins in the player's own wave, because both players are about equally far.
    private protected override int RobotStartWaveIndex => WaveIndex;

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => PvpMatch.SurUpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    public override void PrepareBattle(Mission? mission) => StageConstData.InterpereItemDrop = ConfigMgr.Instance.constSettingConfig.SurPvpInterpereDrop;

    public override void OnShipEvent(EventEnum happened) => PvpMatch.TriggerEventListener(happened);

    /// <summary>Called when the player disturbs the opponent. If the opponent is a robot, this method decides by chance whether the attack succeeds.</summary>
    public void CheckPlayerInterpere()
    {
        if (!PvpMatch.IsRobot)
            return;
        var isHit = RollChance(PvpMatch.RobotConfig?.ItemHitRate ?? 0);
        PvpMatch.TriggerRobotEmoji(isHit ? EventEnum.BeUsedInterpereProp : EventEnum.DefenderInterpere);
        if (isHit)
            StartRoutine(ApplyTrickToRobot());
    }

    private protected override void ChooseWaves()
    {
        battleDropList = "";
        base.ChooseWaves();
    }

    private protected override void PrepareShip(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (PvpMatch.IsOnGaming)
            PvpMatch.SurUpdateMyShipHp(percent);
    });

    // The list is only built when the first wave begins, because effects of the ship can change InterpereItemDrop until then.
    private protected override string GetBattleDrop()
    {
        if (battleDropList.Length == 0)
            battleDropList = $"{ConfigMgr.Instance.constSettingConfig.SurPvpBattleItemDrop};{InterferenceItemId}-1-{StageConstData.InterpereItemDrop}";
        return battleDropList;
    }

    private protected override void AddScore(int points) => PvpMatch.SurAddCurScore(points);

    private protected override void OnWaveStarted(int wave)
    {
        if (wave > 1)
            TriggerShipEvent(EventEnum.WaveEnd);
    }

    private protected override void ShowOpponentScore(int score) => PvpMatch.SurUpdateEnemyScore(score);

    private protected override void ShowOpponentHealth(float percent) => PvpMatch.SurUpdateEnemyShipHp(percent);

    private protected override void ShowOpponentFireLevel(int level) => PvpMatch.SurUpdateEnemyFireLv(level);

    private protected override void ShowOpponentDeath() => PvpMatch.SurEnemyDeath();

    private protected override void OnRobotHit() => PvpMatch.TriggerRobotEmoji(EventEnum.Hurt);

    private protected override void OnRobotDie()
    {
        PvpMatch.TriggerRobotEmoji(EventEnum.OnHPZero);
        OnGameEnd();
    }

    private protected override void RobotTryInterpere()
    {
        if (!PvpMatch.IsOnGaming || !RollChance(PvpMatch.RobotConfig?.UseItemRate ?? 0) || PvpMatch.GetRandomInterpere() is not { Count: > 0 } interferences)
            return;
        PvpMatch.TriggerRobotEmoji(EventEnum.UseInterpereProp);
        PvpMatch.ShowEnemyInterpere(Utils_Random.GetRandom(interferences));
    }

    private protected override void OnScoresFinal()
    {
        if (HasWon())
            TriggerShipEvent(EventEnum.BattleVictory);
    }

    private protected override bool HasWon() => PvpMatch.EnemyDie || (!PvpMatch.IsShipLost && PvpMatch.CurScore >= PvpMatch.EnemyScore);

    private protected override int Settle(bool isWon)
    {
        PvpMatch.SurGetVictoryReward(isWon);
        var change = PvpMatch.SurCalMySettleScore(isWon);
        PvpMatch.SurUpdatePvpRankScore(change);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_PVP_Play_Pass_Count, 1);
        return change;
    }

    private protected override void ShowSettlement(bool isWon, int change) => ShowResult<SurPvpSettleUI>(isWon, change);

    private protected override void SettleDefeat() => PvpMatch.SurUpdatePvpRankScore(PvpMatch.SurCalMySettleScore(isWon: false));

    private static void TriggerShipEvent(EventEnum happened) => StageDataManager.RuntimePlayer?.TriggerListener(happened, StageDataManager.RuntimePlayer);

    private static IEnumerator ApplyTrickToRobot()
    {
        yield return Wait.Seconds(Utils_Random.GetRandom(MinTrickDelaySeconds, MaxTrickDelaySeconds));
        if (PvpMatch.BattleState == PvpMatchControl.PvpBattleState.Gameing && !PvpMatch.EnemyDie)
            I.RobotLoseHp();
    }
}
