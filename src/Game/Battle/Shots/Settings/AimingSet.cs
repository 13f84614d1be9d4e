namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyAimingShot"/>.</summary>
public sealed class AimingSet() : ShotConfigurator<VlyAimingShot>(2)
{
    protected override void CopyOwnSettings(VlyAimingShot shot, Weapon row, float[] param)
    {
        shot.BulletNums = (int)param[0];
        shot.ShotInterval = (int)param[1];
    }
}
