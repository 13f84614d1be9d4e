using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <summary>A ranked match. The higher score wins. A player who dies with the higher score waits to see whether the opponent still reaches it.</summary>
public sealed class Model18Control : MatchModelControl<Model18Control>
{
    private const int FirstSpecialPickupId = 102;
    private const int LastSpecialPickupId = 106;

    private protected override int InitialRobotFireLevel => 1;

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => PvpMatch.UpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    protected override void ShowFailResult()
    {
        if (PvpMatch.EnemyDie || PvpMatch.CurScore < PvpMatch.EnemyScore)
            OnGameEnd();
        else
            ShowWaitingSettle();
    }

    private protected override void PrepareShip(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (PvpMatch.IsOnGaming)
            PvpMatch.UpdateMyShipHp(percent);
    });

    // Each wave can drop the power-up and two other random pickups.
    // The second power-up has a chance of 0, which only rises if the player has taken certain items along.
    private protected override string GetBattleDrop()
    {
        var first = Utils_Random.GetRandom(FirstSpecialPickupId, LastSpecialPickupId);
        var second = Utils_Random.GetRandom(FirstSpecialPickupId, LastSpecialPickupId - 1);
        return $"101-1-1000;101-1-0;{first}-1-20;{(second < first ? second : second + 1)}-1-20";
    }

    private protected override void AddScore(int points) => PvpMatch.AddCurScore(points);

    private protected override void OnWaveStarted(int wave) => PvpMatch.UpdateMyWave(wave);

    private protected override void ShowOpponentScore(int score) => PvpMatch.UpdateEnemyScore(score);

    private protected override void ShowOpponentHealth(float percent) => PvpMatch.UpdateEnemyShipHp(percent);

    private protected override void ShowOpponentFireLevel(int level) => PvpMatch.UpdateEnemyFireLv(level);

    private protected override void ShowOpponentWave(int wave) => PvpMatch.UpdateEnemyWave(wave);

    private protected override void ShowOpponentDeath() => PvpMatch.EnemyDeath();

    private protected override void OnPvpEnemyDie()
    {
        // If the player is still flying and has the lower score, the match goes on, because the player can still reach the score of the dead opponent.
        if (PvpMatch.BattleState == PvpBattleState.Waiting || PvpMatch.CurScore >= PvpMatch.EnemyScore)
            OnGameEnd();
    }

    // Both scores are final, so the window in which the player waits for the opponent can close.
    private protected override void OnScoresFinal() => EasyFunction.TryCloseView<PvpWaitingSettleUI>();

    private protected override bool HasWon()
    {
        var isWon = PvpMatch.WaveEndMy || (!PvpMatch.WaveEndEnemy && PvpMatch.CurScore >= PvpMatch.EnemyScore);
        CLog.Warning(isWon ? "我方分高，判断胜利" : "敌方分高，判断失败");
        return isWon;
    }

    private protected override int Settle(bool isWon)
    {
        PvpMatch.GetVictoryReward(isWon);
        var change = PvpMatch.CalMySettleScore(isWon);
        PvpMatch.UpdatePvpRankScore(change);
        return change;
    }

    private protected override void ShowSettlement(bool isWon, int change)
        => ShowResult<PvpSettlementUI>(isWon, change, PvpMatch.CalEnemySettleScore(!isWon || PvpMatch.IsTie));

    private protected override void SettleDefeat() => PvpMatch.UpdatePvpRankScore(PvpMatch.CalMySettleScore(isWon: false));

    private static void ShowWaitingSettle()
    {
        if (PvpMatch.BattleState != PvpBattleState.Gameing)
            return;
        PvpMatch.BattleState = PvpBattleState.Waiting;
        UiModule.Show<PvpWaitingSettleUI>();
    }
}
