namespace Proj_pavik;

/// <summary>Sends one ship out of its enemy team to charge past the player. The next step need not wait for that.</summary>
public sealed class SortieMoveAction : MoveActionBase
{
    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        if (team.BreakOneEnemyInTeam() is not { } slot)
        {
            OnComplete();
            return;
        }

        slot.Transform.SetParent(null);
        if (slot.View is { } ship)
            ship.AddComponent<Sortie>().InitSortie(ship, slot, Values[0], Values[1], Values.Length > 3 ? ToInt(Values[3]) : 0);
        else
            slot.SceneObject.Destroy();
    }

    public override void Move(float elapsed)
    {
        mLeftTime -= elapsed;
        if (mLeftTime < 0)
            OnComplete();
    }
}
