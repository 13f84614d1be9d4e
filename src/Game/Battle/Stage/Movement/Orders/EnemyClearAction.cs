namespace Proj_pavik;

/// <summary>Removes all ships of an enemy team. The player gets no drops and no score for them.</summary>
public sealed class EnemyClearAction : MoveActionBase
{
    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        foreach (var place in places)
            place?.View?.AutoDestroy();
        OnComplete();
    }
}
