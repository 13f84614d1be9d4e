namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyHomingShot"/>.</summary>
public sealed class Set_HomingShot() : ShotConfigurator<VlyHomingShot>(4)
{
    protected override void CopyOwnSettings(VlyHomingShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.m_homingAngleSpeed = param[1];
        shot.ConfigureTargeting(param[2], param[3]);
    }
}
