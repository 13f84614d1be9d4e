/*
 * Fills the pattern from eight parameters; the delays are copied unsorted, so the minimum must
 * come first.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRandomInWorldShot"/>.</summary>
public sealed class Set_RandomInWorldShot() : ShotConfigurator<VlyRandomInWorldShot>(8)
{
    protected override void CopyOwnSettings(VlyRandomInWorldShot shot, Weapon row, float[] param)
    {
        shot.m_wayNum = (int)param[0];
        shot.radius = new Vector2(param[1], param[2]);
        (shot.m_betweenDelayMin, shot.m_betweenDelayMax) = (param[3], param[4]);
        // The cast comes first, so 1.9 still turns aiming on, but 0.9 does not.
        shot.m_aiming = (int)param[5] == 1;
        shot.m_randomCenterPos = new Vector3(param[6], param[7], 0);
    }
}
