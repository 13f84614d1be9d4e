namespace Proj_pavik;

/// <summary>Bullets that follow a target.</summary>
public sealed class VlyHomingShot : VlyVolleyShot
{
    public float m_betweenDelay = 0.1f;

    /// <summary>How fast the bullets turn, in degrees a second.</summary>
    public float m_homingAngleSpeed = 20;

    protected override float LinePauseSeconds => m_betweenDelay / FireRateFactor;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var target = FindTarget();
        var angle = target is null ? 0 : VlyUtil.GetAngle(from, target.Position, shotCtrl?.m_axisMove ?? VlyUtil.AXIS.X_AND_Y);
        ShootBullet(from, m_bulletSpeed, angle, homing: true, target, m_homingAngleSpeed);
    }
}
