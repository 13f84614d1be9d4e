namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySlayShot"/>.</summary>
public sealed class SlaySet() : ShotSettings<VlySlayShot>(6)
{
    protected override void SetBasics(IRunTimeShip owner, Weapon row, VlySlayShot shot)
    {
        shot.runTimeShip = owner;
        shot.soundID = SoundOf(row);
    }

    protected override void Set(VlySlayShot shot, Weapon row, float[] param)
        => shot.InitShot(BattleHelper.GetTargetLayerMask(shot.runTimeShip!.IsPlayer()), param);
}
