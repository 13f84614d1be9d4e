namespace Proj_pavik;

/// <summary>Bullets that appear right at their target: at another enemy each time, or at the player's ship.</summary>
public sealed class VlyAimingShot : VlyVolleyShot
{
    /// <summary>How many bullets a line has.</summary>
    public int BulletNums;

    /// <summary>Seconds between two lines.</summary>
    public float ShotInterval;

    protected override float LinePauseSeconds => ShotInterval / FireRateFactor;

    protected override void ShootLine()
    {
        for (var i = 0; i < BulletNums; i++)
        {
            var target = m_BulletInfo?.IsPlayer() == true
                ? Stage_EnemyControl.GetDifRandomAliveEnemyShip()?.Transform
                : StageDataManager.RuntimePlayer?.GetShipView()?.Transform;
            if (VlyUtil.IsTargetable(target))
                ShotBullet(GetBullet(target.Position), m_bulletSpeed, GetShotAngleZ(), homing: true, target);
            if (!SkipBullet())
                return;
        }
    }
}
