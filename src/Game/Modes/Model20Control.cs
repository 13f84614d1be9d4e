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

    private protected override int InitialRobotLevel => 4;

    // When the player's ship is lost, the opponent's ship may be lost at the same moment. Then, both players win.
    private protected override bool CanOpponentChangeResult => base.CanOpponentChangeResult || (Match.IsShipLost && !Match.EnemyDie);

    // In this mode, players do not report their waves. The robot begins in the player's own wave, because both players are about equally far.
    private protected override int RobotStartWave => WaveIndex;

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => Match.SurUpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    public override void PrepareBattle(Mission? mission) => StageConstData.InterpereItemDrop = ConfigMgr.Instance.constSettingConfig.SurPvpInterpereDrop;

    public override void OnShipEvent(EventEnum happened) => Match.TriggerEventListener(happened);

    /// <summary>Called when the player disturbs the opponent. If the opponent is a robot, this method decides by chance whether the attack succeeds.</summary>
    public void CheckPlayerInterpere()
    {
        if (!Match.IsRobot)
            return;
        var isHit = RollChance(Match.RobotConfig?.ItemHitRate ?? 0);
        Match.TriggerRobotEmoji(isHit ? EventEnum.BeUsedInterpereProp : EventEnum.DefenderInterpere);
        if (isHit)
            Run(ApplyTrickToRobot());
    }

    private protected override void ChooseWaves()
    {
        battleDropList = "";
        base.ChooseWaves();
    }

    private protected override void PrepareShip(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (Match.IsOnGaming)
            Match.SurUpdateMyShipHp(percent);
    });

    // The list is only built when the first wave begins, because effects of the ship can change InterpereItemDrop until then.
    private protected override string GetBattleDrop()
    {
        if (battleDropList.Length == 0)
            battleDropList = $"{ConfigMgr.Instance.constSettingConfig.SurPvpBattleItemDrop};{InterferenceItemId}-1-{StageConstData.InterpereItemDrop}";
        return battleDropList;
    }

    private protected override void AddScore(int points) => Match.SurAddCurScore(points);

    private protected override void ShowWave(int wave)
    {
        if (wave > 1)
            Tell(EventEnum.WaveEnd);
    }

    private protected override void ShowOpponentScore(int score) => Match.SurUpdateEnemyScore(score);

    private protected override void ShowOpponentHealth(float percent) => Match.SurUpdateEnemyShipHp(percent);

    private protected override void ShowOpponentLevel(int level) => Match.SurUpdateEnemyFireLv(level);

    private protected override void ShowOpponentDeath() => Match.SurEnemyDeath();

    private protected override void OnRobotHit() => Match.TriggerRobotEmoji(EventEnum.Hurt);

    private protected override void OnRobotDie()
    {
        Match.TriggerRobotEmoji(EventEnum.OnHPZero);
        OnGameEnd();
    }

    private protected override void RobotTryInterpere()
    {
        if (!Match.IsOnGaming || !RollChance(Match.RobotConfig?.UseItemRate ?? 0) || Match.GetRandomInterpere() is not { Count: > 0 } interferences)
            return;
        Match.TriggerRobotEmoji(EventEnum.UseInterpereProp);
        Match.ShowEnemyInterpere(Utils_Random.GetRandom(interferences));
    }

    private protected override void OnScoresFinal()
    {
        if (HasWon())
            Tell(EventEnum.BattleVictory);
    }

    private protected override bool HasWon() => Match.EnemyDie || (!Match.IsShipLost && Match.CurScore >= Match.EnemyScore);

    private protected override int Settle(bool isWon)
    {
        Match.SurGetVictoryReward(isWon);
        var change = Match.SurCalMySettleScore(isWon);
        Match.SurUpdatePvpRankScore(change);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_PVP_Play_Pass_Count, 1);
        return change;
    }

    private protected override void ShowSettlement(bool isWon, int change) => ShowResult<SurPvpSettleUI>(isWon, change);

    private protected override void SettleDefeat() => Match.SurUpdatePvpRankScore(Match.SurCalMySettleScore(isWon: false));

    private static void Tell(EventEnum happened) => StageDataManager.RuntimePlayer?.TriggerListener(happened, StageDataManager.RuntimePlayer);

    private static IEnumerator ApplyTrickToRobot()
    {
        yield return Wait.Seconds(Utils_Random.GetRandom(MinTrickDelaySeconds, MaxTrickDelaySeconds));
        if (Match.BattleState == PvpMatchControl.PvpBattleState.Gameing && !Match.EnemyDie)
            I.RobotLoseHp();
    }
}
