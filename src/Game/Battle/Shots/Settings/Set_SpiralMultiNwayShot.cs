/*
 * Takes the start angle from the row's own column and the rest from six parameters.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySpiralMultiNwayShot"/>.</summary>
public sealed class Set_SpiralMultiNwayShot() : ShotConfigurator<VlySpiralMultiNwayShot>(6)
{
    protected override void CopyOwnSettings(VlySpiralMultiNwayShot shot, Weapon row, float[] param)
    {
        shot.m_startAngle = row.Angel;
        // Both counts lose their fraction, so 4.8 gives 4; the angles below keep theirs.
        shot.m_spiralWayNum = (int)param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_shiftAngle = param[2];
        shot.m_betweenAngle = param[3];
        shot.m_nextLineDelay = param[4];
        shot.m_diffSpeed = param[5];
    }
}
