/*
 * Fills the pattern from six parameters, with the minimum delay expected before the maximum.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRandomRangeShot"/>.</summary>
public sealed class Set_RandomRangeShot() : ShotConfigurator<VlyRandomRangeShot>(6)
{
    protected override void CopyOwnSettings(VlyRandomRangeShot shot, Weapon row, float[] param)
    {
        shot.m_wayNum = (int)param[0];
        shot.radius = new Vector2(param[1], param[2]);
        (shot.m_betweenDelayMin, shot.m_betweenDelayMax) = (param[3], param[4]);
        // Cut to a whole number before the comparison, so 1.5 aims and 2 does not.
        shot.m_aiming = (int)param[5] == 1;
    }
}
