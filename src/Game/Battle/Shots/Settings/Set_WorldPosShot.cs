namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyWorldPosShot"/>.</summary>
public sealed class Set_WorldPosShot() : ShotConfigurator<VlyWorldPosShot>(1)
{
    protected override void CopyOwnSettings(VlyWorldPosShot shot, Weapon row, float[] param)
    {
        shot.soundID = GetShotSoundId(row);
        shot.InitShot(param);
    }
}
