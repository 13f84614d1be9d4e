namespace Proj_pavik;

/// <summary>A missile that flies straight for a while before it looks for a target nearby.</summary>
public sealed class VlyBullet_SearchMissile : SeekingBullet
{
    private float searchDelay;
    private float searchRange;
    private float waited;
    private bool hasFound;

    protected override void OnShot()
    {
        base.OnShot();
        searchDelay = bulletInfo.GetParam(1);
        searchRange = bulletInfo.GetParam(2);
        waited = 0;
        hasFound = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        ChangeSpeed(elapsed);
        if (hasFound)
        {
            Seek(elapsed);
            return;
        }

        waited += elapsed;
        if (waited >= searchDelay)
            Search();
        Fly(elapsed);
    }

    private void Search()
    {
        var isPlayer = bulletInfo.IsPlayer();
        targetTrans = isPlayer ? Stage_EnemyControl.GetRandomAliveEnemyShipByRange(searchRange, Position.AsVector2())?.Transform : StageDataManager.PlayerTrans;
        hasFound = !isPlayer || targetTrans is not null;
    }
}
