namespace Proj_pavik;

/// <summary>One step of a team's movement.</summary>
public interface IMoveAction
{
    /// <summary>Begins; it may be done at once.</summary>
    /// <param name="row">The team's own copy, which the step may change.</param>
    void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team);

    void Move(float elapsed);

    void OnComplete();
}
