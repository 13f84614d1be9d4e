namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySpiralShot"/>.</summary>
public sealed class Set_SpiralShotSet() : ShotConfigurator<VlySpiralShot>(2)
{
    protected override void CopyOwnSettings(VlySpiralShot shot, Weapon row, float[] param)
    {
        shot.m_startAngle = row.Angel;
        shot.m_betweenDelay = param[0];
        shot.m_shiftAngle = param[1];
    }
}
