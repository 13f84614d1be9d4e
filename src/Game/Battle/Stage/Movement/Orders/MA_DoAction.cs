namespace Proj_pavik;

/// <summary>Runs rows of <see cref="HighAction"/> on every ship of an enemy team.</summary>
public sealed class MA_DoAction : MoveActionBase
{
    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        foreach (var place in places)
            foreach (var action in Values)
                RunHighAction(place, ToInt(action));
        OnComplete();
    }
}
