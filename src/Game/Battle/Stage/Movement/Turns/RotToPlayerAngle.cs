/*
 * Eases the listed enemies towards the player, until the time of the step is up. Move finds the
 * aim anew in each frame, so a player who moves is followed.
 */
namespace Proj_pavik;

/// <summary>Keeps each enemy of a team turned to the player.</summary>
public sealed class RotToPlayerAngle : MoveActionBase
{
    private const float AngleToleranceDegrees = 0.2f;

    private float turnSpeed;
    private float maxAngle;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        turnSpeed = Values.Length > 0 ? Values[0] : 1;
        // 0, also used when the row has no second value, means no limit.
        maxAngle = Values.Length > 1 ? Values[1] : 0;
    }

    public override void Move(float elapsed)
    {
        var player = StageDataManager.GetPlayerPos();
        for (var i = 0; i < ListedEnemyCount; i++)
            if (GetListedEnemyTransform(i) is { } transform)
                TurnToPlayer(transform, GetAimRotation(transform.Position, player), elapsed);
        if (mLeftTime <= MinStepSeconds)
            OnComplete();
        mLeftTime -= elapsed;
    }

    // Turns quickly at first, and more slowly the closer the enemy is to the right angle.
    private void TurnToPlayer(Transform place, Quaternion aim, float elapsed)
    {
        // The share is of the angle still left: speed 3 and 0.02 seconds cover 6% of it.
        var turned = Rotations.Slerp(place.Rotation, aim, turnSpeed * elapsed);
        // Slerp alone would only creep closer, so the last bit is skipped.
        place.Rotation = Rotations.Angle(turned, aim) < AngleToleranceDegrees ? aim : turned;
    }

    private Quaternion GetAimRotation(Vector3 place, Vector3 player)
    {
        // Measured from straight down: a player directly to the right gives 90, which a limit of
        // 45 cuts to 45.
        var angle = Vectors.SignedAngle(-Vector3.UnitY, (player - place) with { Z = 0 }, Vector3.UnitZ);
        return Rotations.AboutZ(maxAngle == 0 ? angle : Math.Clamp(angle, -maxAngle, maxAngle));
    }
}
