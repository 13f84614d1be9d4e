namespace Proj_pavik;

/// <summary>The base of steps in which enemies fly to points within their team.</summary>
public abstract class PlacesMove : MoveActionBase
{
    private Vector3[] targets = [];

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        targets = new Vector3[ListedCount];
        for (var i = 0; i < targets.Length; i++)
            if (ListedPlace(i) is { } place)
                targets[i] = TargetOf(i, place);
    }

    /// <param name="position">The index in the row's list of enemies.</param>
    protected abstract Vector3 TargetOf(int position, Transform place);

    /// <summary>Moves all enemies so that they arrive together when the time of the step is over.</summary>
    protected void MovePlaces(float elapsed)
    {
        var hasArrived = mLeftTime <= NoTime;
        for (var i = 0; i < targets.Length; i++)
            if (ListedPlace(i) is { } place)
                place.LocalPosition = hasArrived ? targets[i] : place.LocalPosition + (targets[i] - place.LocalPosition) / mLeftTime * elapsed;
        if (hasArrived)
            OnComplete();
    }
}
