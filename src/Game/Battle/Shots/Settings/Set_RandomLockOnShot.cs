/*
 * Fills the pattern from the row's angle and eight parameters; the speed and delay pairs are not
 * sorted, so each minimum must come first.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRandomLockOnShot"/>.</summary>
public sealed class Set_RandomLockOnShot() : ShotConfigurator<VlyRandomLockOnShot>(8)
{
    protected override void CopyOwnSettings(VlyRandomLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_randomCenterAngle = row.Angel;
        shot.m_randomRangeSize = param[0];
        (shot.m_randomSpeedMin, shot.m_randomSpeedMax) = (param[1], param[2]);
        (shot.m_randomDelayMin, shot.m_randomDelayMax) = (param[3], param[4]);
        // Only exactly 1 gives true, because no cast cuts off a fraction.
        shot.m_evenlyDistribute = param[5] == 1;
        shot.ConfigureTargeting(param[6], param[7]);
    }
}
