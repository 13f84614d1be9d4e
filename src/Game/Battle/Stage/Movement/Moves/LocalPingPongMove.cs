namespace Proj_pavik;

/// <summary>Swings the enemies of a team to and fro around the point where each of them is.</summary>
public sealed class LocalPingPongMove : MoveActionBase
{
    private Vector3 velocity;
    private float legTime;
    private float legElapsed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        var toOneEnd = Math.Max(Values[2], MinStepSeconds);
        velocity = new Vector3(Values[0], Values[1], 0) / toOneEnd;

        // The enemies start in the middle of the swing, so half of the first way is already done.
        legTime = toOneEnd * 2;
        legElapsed = toOneEnd;
    }

    public override void Move(float elapsed)
    {
        if (mLeftTime <= 0)
        {
            OnComplete();
            return;
        }

        for (var i = 0; i < ListedEnemyCount; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                transform.LocalPosition += velocity * elapsed;
        mLeftTime -= elapsed;
        legElapsed += elapsed;
        if (legElapsed > legTime)
        {
            legElapsed = 0;
            velocity = -velocity;
        }
    }
}
