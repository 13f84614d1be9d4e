namespace Proj_pavik;

/// <summary>Lets all ships of the team go, without drops or score.</summary>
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
