/*
 * Accelerates in each frame and flies straight until searchDelay has passed, then searches once a
 * frame until hasFoundTarget hands the movement to FlyToTarget for the rest of the flight.
 */
namespace Proj_pavik;

/// <summary>A missile that flies straight for a while before it looks for a target nearby.</summary>
public sealed class VlyBullet_SearchMissile : SeekingBullet
{
    private float searchDelay;
    private float searchRange;
    private float waitedSeconds;
    private bool hasFoundTarget;

    protected override void OnShot()
    {
        base.OnShot();
        searchDelay = bulletInfo.GetParam(1);
        searchRange = bulletInfo.GetParam(2);
        waitedSeconds = 0;
        hasFoundTarget = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        Accelerate(elapsed);
        if (hasFoundTarget)
        {
            FlyToTarget(elapsed);
            return;
        }

        waitedSeconds += elapsed;
        if (waitedSeconds >= searchDelay)
            Search();
        FlyStraight(elapsed);
    }

    private void Search()
    {
        var isPlayer = bulletInfo.IsPlayer();
        targetTrans = isPlayer ? Stage_EnemyControl.GetRandomAliveEnemyShipByRange(searchRange, Position.AsVector2())?.Transform : StageDataManager.PlayerTrans;
        // A player's missile that finds no enemy in range searches again in the next frame; any
        // other missile searches only once, even if PlayerTrans is null.
        hasFoundTarget = !isPlayer || targetTrans is not null;
    }
}
