namespace Proj_pavik;

/// <summary>A missile that steers towards a target from the start.</summary>
public sealed class VlyBullet_Missile : SeekingBullet
{
    protected override void OnShot()
    {
        base.OnShot();
        targetTrans = bulletInfo.IsPlayer() ? Stage_EnemyControl.GetRandomAliveEnemyship()?.Transform : StageDataManager.PlayerTrans;
    }

    protected override void UpdateMove(float elapsed)
    {
        Accelerate(elapsed);
        FlyToTarget(elapsed);
    }
}
