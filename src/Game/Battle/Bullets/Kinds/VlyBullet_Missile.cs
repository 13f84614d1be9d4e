namespace Proj_pavik;

/// <summary>Flies at a target from the start.</summary>
public sealed class VlyBullet_Missile : SeekingBullet
{
    protected override void OnShot()
    {
        base.OnShot();
        targetTrans = bulletInfo.IsPlayer() ? Stage_EnemyControl.GetRandomAliveEnemyship()?.Transform : StageDataManager.PlayerTrans;
    }

    protected override void UpdateMove(float elapsed)
    {
        ChangeSpeed(elapsed);
        Seek(elapsed);
    }
}
