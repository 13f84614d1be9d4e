namespace Proj_pavik;

/// <summary>Sends one ship of an enemy team to charge at the player, and waits until it is back or dead.</summary>
public sealed class SortieBackMoveAction : MoveActionBase
{
    private EnemyTeamControl team = null!;
    private SortieBack? sortie;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        this.team = team;
        StartSortie();
    }

    public override void Move(float elapsed)
    {
        if (sortie is null)
            StartSortie();

        // If no ship can go yet, a team that has to wait for this step tries again in the next frame.
        if (sortie is null ? !MoveActionRef.NeedWaitFinsih : !sortie.IsAlive())
            OnComplete();
    }

    private void StartSortie()
    {
        if (team.GetOneEnemyInTeam() is not { View: { } ship } slot)
            return;
        sortie = ship.AddComponent<SortieBack>();
        sortie.InitSortie(ship, slot, Values[0], Values[1], Values.Length > 4 ? ToInt(Values[4]) : 0);
    }
}
