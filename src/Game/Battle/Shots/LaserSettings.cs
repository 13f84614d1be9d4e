namespace Proj_pavik;

/// <summary>The settings of one kind of laser, which reads the row's own parameters itself.</summary>
/// <param name="leastParameters">How many of them it cannot do without.</param>
public abstract class LaserSettings<TLaser>(int leastParameters) : ShotSettings<TLaser>(leastParameters) where TLaser : LaserShot
{
    /// <summary>Others have the sound of their template.</summary>
    protected virtual bool TakesSound => true;

    protected override void SetBasics(IRunTimeShip owner, Weapon row, TLaser shot)
    {
        shot.runTimeShip = owner;
        if (TakesSound)
            shot.soundID = SoundOf(row);
    }

    protected override void Set(TLaser shot, Weapon row, float[] param) => shot.InitLaser(BattleHelper.GetTargetLayerMask(shot.runTimeShip!.IsPlayer()), param);
}
