using Proj_pavik.UI.MainMenu;
using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik;

/// <summary>A ranked match. The higher score wins. A player who dies with the higher score waits to see whether the opponent still reaches it.</summary>
public sealed class Model18Control : MatchModelControl<Model18Control>
{
    private const int FirstSpecialPickupId = 102;
    private const int LastSpecialPickupId = 106;

    private protected override int InitialRobotLevel => 1;

    public override void DefaultListener()
    {
        base.DefaultListener();
        RegListener(MyGlobalEventType.Level_Changed, static args => Match.UpdateMyFireLv(args.Read<int>(0, MyGlobalEventType.Level_Changed)));
    }

    protected override void ShowFailResult()
    {
        if (Match.EnemyDie || Match.CurScore < Match.EnemyScore)
            OnGameEnd();
        else
            ShowWaitingSettle();
    }

    private protected override void PrepareShip(RunTimeShip_P ship) => ship.AddOnHPPrecentChangeListener(static percent =>
    {
        if (Match.IsOnGaming)
            Match.UpdateMyShipHp(percent);
    });

    // Each wave can drop the power-up and two other random pickups.
    // The second power-up has a chance of 0, which only rises if the player has taken certain items along.
    private protected override string GetBattleDrop()
    {
        var first = Utils_Random.GetRandom(FirstSpecialPickupId, LastSpecialPickupId);
        var second = Utils_Random.GetRandom(FirstSpecialPickupId, LastSpecialPickupId - 1);
        return $"101-1-1000;101-1-0;{first}-1-20;{(second < first ? second : second + 1)}-1-20";
    }

    private protected override void AddScore(int points) => Match.AddCurScore(points);

    private protected override void ShowWave(int wave) => Match.UpdateMyWave(wave);

    private protected override void ShowOpponentScore(int score) => Match.UpdateEnemyScore(score);

    private protected override void ShowOpponentHealth(float percent) => Match.UpdateEnemyShipHp(percent);

    private protected override void ShowOpponentLevel(int level) => Match.UpdateEnemyFireLv(level);

    private protected override void ShowOpponentWave(int wave) => Match.UpdateEnemyWave(wave);

    private protected override void ShowOpponentDeath() => Match.EnemyDeath();

    private protected override void OnPvpEnemyDie()
    {
        // If the player is still flying and has the lower score, the match goes on, because the player can still reach the score of the dead opponent.
        if (Match.BattleState == PvpBattleState.Waiting || Match.CurScore >= Match.EnemyScore)
            OnGameEnd();
    }

    // Both scores are final, so the window in which the player waits for the opponent can close.
    private protected override void OnScoresFinal() => EasyFunction.TryCloseView<PvpWaitingSettleUI>();

    private protected override bool HasWon()
    {
        var isWon = Match.WaveEndMy || (!Match.WaveEndEnemy && Match.CurScore >= Match.EnemyScore);
        CLog.Warning(isWon ? "我方分高，判断胜利" : "敌方分高，判断失败");
        return isWon;
    }

    private protected override int Settle(bool isWon)
    {
        Match.GetVictoryReward(isWon);
        var change = Match.CalMySettleScore(isWon);
        Match.UpdatePvpRankScore(change);
        return change;
    }

    private protected override void ShowSettlement(bool isWon, int change)
        => ShowResult<PvpSettlementUI>(isWon, change, Match.CalEnemySettleScore(!isWon || Match.IsTie));

    private protected override void SettleDefeat() => Match.UpdatePvpRankScore(Match.CalMySettleScore(isWon: false));

    private static void ShowWaitingSettle()
    {
        if (Match.BattleState != PvpBattleState.Gameing)
            return;
        Match.BattleState = PvpBattleState.Waiting;
        Windows.Show<PvpWaitingSettleUI>();
    }
}
