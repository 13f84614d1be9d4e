namespace Proj_pavik;

/// <summary>Copies a weapon's row into one kind of laser. The laser itself reads the parameters of the row.</summary>
/// <param name="leastParameters">How many parameters the row must have at least.</param>
public abstract class LaserConfigurator<TLaser>(int leastParameters) : ShotConfigurator<TLaser>(leastParameters) where TLaser : LaserShot
{
    /// <summary>Whether the laser gets the sound of the row. Otherwise, it keeps the sound of its template.</summary>
    protected virtual bool UsesRowSound => true;

    protected override void CopyCommonSettings(IRunTimeShip owner, Weapon row, TLaser shot)
    {
        shot.runTimeShip = owner;
        if (UsesRowSound)
            shot.soundID = GetShotSoundId(row);
    }

    protected override void CopyOwnSettings(TLaser shot, Weapon row, float[] param)
        => shot.InitLaser(BattleHelper.GetTargetLayerMask(shot.runTimeShip!.IsPlayer()), param);
}
