namespace Proj_pavik;

/// <summary>The base of steps in which enemies fly to points within their team.</summary>
public abstract class TeamPositionMove : MoveActionBase
{
    private Vector3[] targetPositions = [];

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        targetPositions = new Vector3[ListedEnemyCount];
        for (var i = 0; i < targetPositions.Length; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                targetPositions[i] = GetTargetPosition(i, transform);
    }

    /// <param name="position">The index in the row's list of enemies.</param>
    protected abstract Vector3 GetTargetPosition(int position, Transform place);

    /// <summary>Moves all enemies so that they arrive together when the time of the step is over.</summary>
    protected void MoveToTargets(float elapsed)
    {
        var hasArrived = mLeftTime <= MinStepSeconds;
        for (var i = 0; i < targetPositions.Length; i++)
        {
            if (GetListedEnemyTransform(i) is not { } transform)
                continue;
            var position = transform.LocalPosition;
            transform.LocalPosition = hasArrived ? targetPositions[i] : position + (targetPositions[i] - position) / mLeftTime * elapsed;
        }

        if (hasArrived)
            OnComplete();
    }
}
