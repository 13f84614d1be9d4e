namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyLinearLockOnShot"/>.</summary>
public sealed class LinelockSet() : ShotConfigurator<VlyLinearLockOnShot>(3)
{
    protected override void CopyOwnSettings(VlyLinearLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_betweenDelay = param[0];
        shot.ConfigureTargeting(param[1], param[2]);
    }
}
