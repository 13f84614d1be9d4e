namespace Proj_pavik;

/// <summary>Sends one of the ships to charge at the player, and waits until it is back or dead.</summary>
public sealed class SortieBackMoveAction : MoveActionBase
{
    private SortieBack? sortie;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        if (team.GetOneEnemyInTeam() is not { View: { } ship } slot)
        {
            OnComplete();
            return;
        }

        sortie = ship.AddComponent<SortieBack>();
        sortie.InitSortie(ship, slot, Values[0], Values[1], Values.Length > 4 ? Whole(Values[4]) : 0);
    }

    public override void Move(float elapsed)
    {
        if (!sortie.IsAlive())
            OnComplete();
    }
}
