namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyWarningShot"/>.</summary>
public sealed class Set_WarningShot() : ShotConfigurator<VlyWarningShot>(2)
{
    protected override void CopyOwnSettings(VlyWarningShot shot, Weapon row, float[] param)
    {
        shot.WarnID = (int)param[0];
        shot.FollowPlayer = param[1] == 1;
    }
}
