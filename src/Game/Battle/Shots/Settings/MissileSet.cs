namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyMissileShot"/>.</summary>
public sealed class MissileSet() : ShotConfigurator<VlyMissileShot>(4)
{
    protected override void CopyOwnSettings(VlyMissileShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_wayDistance = param[2];
    }
}
