namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyEffectShot"/>.</summary>
public sealed class EffectSet() : ShotConfigurator<VlyEffectShot>(1)
{
    protected override void CopyOwnSettings(VlyEffectShot shot, Weapon row, float[] param)
    {
        shot.EffectID = (int)param[0];
    }
}
