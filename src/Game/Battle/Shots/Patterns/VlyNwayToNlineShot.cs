namespace Proj_pavik;

/// <summary>Fans of bullets that turn to the same direction while they fly, so that they end up as parallel lines.</summary>
public sealed class VlyNwayToNlineShot : VlyVolleyShot
{
    // The index of the bullet parameter with the angle to which a VlyBullet_RotBack turns.
    private const int TargetAngleIndex = 1;

    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 5;

    public float m_betweenAngle = 10;
    public float m_betweenDelay = 0.1f;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    public override void ReSetShot()
    {
        m_shooting = false;
        base.ReSetShot();
    }

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var middle = GetShotAngleZ();
        m_BulletInfo?.SetParam(TargetAngleIndex, middle);
        for (var i = 0; i < m_wayNum; i++)
        {
            var bullet = GetBullet(from);
            if (bullet is not VlyBullet_RotBack)
            {
                NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(bullet, endsTrail: true, showsEffect: false);
                return;
            }

            ShotBullet(bullet, m_bulletSpeed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle));
            if (!SkipBullet())
                return;
        }
    }

    // The base class ends the volley here. This pattern does not, so that a ship that was hidden for a while can finish it.
    protected override void OnDisabled() { }
}
