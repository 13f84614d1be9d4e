/*
 * Fills the pattern from five parameters, after InitBullet has checked their number and copied the
 * settings that patterns have in common.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySpreadNwayLockOnShot"/>.</summary>
public sealed class Set_SpreadNwayLockOnShot() : ShotConfigurator<VlySpreadNwayLockOnShot>(5)
{
    protected override void CopyOwnSettings(VlySpreadNwayLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_betweenAngle = (int)param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_diffSpeed = param[2];
        shot.ConfigureTargeting(param[3], param[4]);
    }
}
