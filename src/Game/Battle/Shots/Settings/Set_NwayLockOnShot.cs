/*
 * Maps five parameters by position; InitBullet throws on a shorter row before anything is copied,
 * so no index here can overrun.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNwayLockOnShot"/>.</summary>
public sealed class Set_NwayLockOnShot() : ShotConfigurator<VlyNwayLockOnShot>(5)
{
    protected override void CopyOwnSettings(VlyNwayLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_betweenAngle = param[2];
        shot.ConfigureTargeting(param[3], param[4]);
    }
}
