/*
 * InitMove derives an acceleration from the row, and Move applies it to one speed shared by all
 * listed enemies, flipping its sign after each leg. The step completes on the first call after its
 * time has run out.
 */
namespace Proj_pavik;

/// <summary>Moves the enemies of a team forward, speeding up and slowing down in turn. The direction depends on where each enemy is turned.</summary>
public sealed class LocalPingPongAccMove : MoveActionBase
{
    private Vector3 direction;
    private float legTime;
    private float legElapsed;
    private float acceleration;
    private float speed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        var offset = new Vector3(Values[0], Values[1], 0);
        direction = Vectors.Normalize(offset);
        legTime = Math.Max(Values[2], MinStepSeconds);
        // From rest, a leg covers twice the offset: length 3 and leg time 2 give 3 * 4 / 2 / 2 =
        // 3, so the speed climbs to 6 over 6 units, then falls back to about 0 over 6 more.
        acceleration = offset.Length() * 4 / legTime / legTime;
    }

    public override void Move(float elapsed)
    {
        if (mLeftTime <= 0)
        {
            OnComplete();
            return;
        }

        speed += acceleration * elapsed;
        for (var i = 0; i < ListedEnemyCount; i++)
            GetListedEnemyTransform(i)?.Translate(direction * speed * elapsed);
        mLeftTime -= elapsed;
        legElapsed += elapsed;
        if (legElapsed > legTime)
        {
            legElapsed = 0;
            acceleration = -acceleration;
        }
    }
}
