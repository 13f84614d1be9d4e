namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNwayShot"/>.</summary>
public sealed class NWaySet() : ShotConfigurator<VlyNwayShot>(3)
{
    protected override void CopyOwnSettings(VlyNwayShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_betweenAngle = param[2];
    }
}
