/*
 * Fills the pattern from eight parameters; the speed and delay pairs are copied as they stand, so
 * the row must list each minimum before its maximum.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRandomSpiralMultiShot"/>.</summary>
public sealed class Set_RandomSpiralMutiShot() : ShotConfigurator<VlyRandomSpiralMultiShot>(8)
{
    protected override void CopyOwnSettings(VlyRandomSpiralMultiShot shot, Weapon row, float[] param)
    {
        shot.m_shiftAngle = param[0];
        // Fractions are cut off, so 3.9 gives 3.
        shot.m_spiralWayNum = (int)param[1];
        shot.m_randomRangeSize = param[2];
        (shot.m_randomSpeedMin, shot.m_randomSpeedMax) = (param[3], param[4]);
        (shot.m_randomDelayMin, shot.m_randomDelayMax) = (param[5], param[6]);
        shot.spiralWayShiftAngle = param[7];
    }
}
