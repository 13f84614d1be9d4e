namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNwayToNlineShot"/>.</summary>
public sealed class Set_NwayToNlineShot() : ShotConfigurator<VlyNwayToNlineShot>(3)
{
    protected override void CopyOwnSettings(VlyNwayToNlineShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_betweenAngle = param[2];
    }
}
