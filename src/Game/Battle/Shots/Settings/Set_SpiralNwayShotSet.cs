/*
 * Takes the start angle from the row's own column and the rest from four parameters, of which only
 * the way count is cut to a whole number.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySpiralNwayShot"/>.</summary>
public sealed class Set_SpiralNwayShotSet() : ShotConfigurator<VlySpiralNwayShot>(4)
{
    protected override void CopyOwnSettings(VlySpiralNwayShot shot, Weapon row, float[] param)
    {
        shot.m_startAngle = row.Angel;
        shot.m_nextLineDelay = param[0];
        shot.m_shiftAngle = param[1];
        shot.m_wayNum = (int)param[2];
        shot.m_betweenAngle = param[3];
    }
}
