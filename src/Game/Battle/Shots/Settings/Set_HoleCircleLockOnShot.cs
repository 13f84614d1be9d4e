/*
 * Fills the pattern from the row's angle and five parameters, whose number InitBullet has checked
 * before it calls CopyOwnSettings.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyHoleCircleLockOnShot"/>.</summary>
public sealed class Set_HoleCircleLockOnShot() : ShotConfigurator<VlyHoleCircleLockOnShot>(5)
{
    protected override void CopyOwnSettings(VlyHoleCircleLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_holeCenterAngle = row.Angel;
        shot.m_holeSize = param[0];
        // The cast cuts off fractions, so 12.9 gives 12.
        shot.CircleNum = (int)param[1];
        shot.m_delay = param[2];
        shot.ConfigureTargeting(param[3], param[4]);
    }
}
