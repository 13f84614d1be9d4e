namespace Proj_pavik;

/// <summary>Brings each place to its own point around the team's middle.</summary>
public abstract class FormationAtion : MoveActionBase
{
    private Vector3[] shipPos = [];

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        shipPos = new Vector3[ListedCount];
        for (var i = 0; i < shipPos.Length; i++)
            shipPos[i] = GetFormationPos(i);
    }

    public override void Move(float elapsed)
    {
        mLeftTime -= elapsed;
        var hasArrived = mLeftTime <= NoTime;
        for (var i = 0; i < shipPos.Length; i++)
        {
            var place = ListedPlace(i);
            if (!hasArrived)
                Move(place, shipPos[i], mLeftTime, elapsed);
            else if (place is not null)
                place.LocalPosition = shipPos[i];
        }

        if (hasArrived)
            OnComplete();
    }

    /// <param name="position">In the row's list of places.</param>
    protected abstract Vector3 GetFormationPos(int position);
}
