namespace Proj_pavik;

/// <summary>Lets the enemies of a team fly at the player, faster and faster. This step never ends by itself.</summary>
public sealed class FollowMoveAction : MoveActionBase
{
    private float speed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        speed = Values[0];
    }

    public override void Move(float elapsed)
    {
        // The speed grows with each frame, but it must not grow in frames of a pause.
        if (elapsed <= 0)
            return;
        var acceleration = Values[1];
        var minSpeed = Values[2];
        var maxSpeed = Values[3];
        speed += acceleration;
        speed = speed < minSpeed ? minSpeed : Math.Min(speed, maxSpeed);
        if (mLeftTime <= 0)
            return;
        var player = StageDataManager.GetPlayerPos();
        for (var i = 0; i < ListedEnemyCount; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                FollowPlayer(transform, player, elapsed);
        mLeftTime -= elapsed;
    }

    private void FollowPlayer(Transform place, Vector3 player, float elapsed)
    {
        var direction = Vectors.Normalize(player - place.Position) with { Z = 0 };
        place.Rotation = Rotations.FromTo(-Vector3.UnitY, direction);
        place.Position += direction * speed * elapsed;
    }
}
