namespace Proj_pavik;

/// <summary>One step in the movement of an enemy team, such as flying along a curve.</summary>
public interface IMoveAction
{
    /// <summary>Begins the step, which may already be done when this method returns.</summary>
    /// <param name="row">The team's own copy, which the step may change.</param>
    void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team);

    void Move(float elapsed);

    void OnComplete();
}
