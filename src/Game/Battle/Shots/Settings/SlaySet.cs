/*
 * Replaces the common settings with just the ship and the sound, then leaves it to the pattern's
 * InitShot to read the parameters.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySlayShot"/>.</summary>
public sealed class SlaySet() : ShotConfigurator<VlySlayShot>(6)
{
    /// <summary>
    /// InitBullet calls this before CopyOwnSettings, which needs the ship to choose the target
    /// layers.
    /// </summary>
    protected override void CopyCommonSettings(IRunTimeShip owner, Weapon row, VlySlayShot shot)
    {
        shot.runTimeShip = owner;
        shot.soundID = GetShotSoundId(row);
    }

    protected override void CopyOwnSettings(VlySlayShot shot, Weapon row, float[] param)
        => shot.InitShot(BattleHelper.GetTargetLayerMask(shot.runTimeShip!.IsPlayer()), param);
}
