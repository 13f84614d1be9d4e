/*
 * Regroups ten parameters into two whole numbers, an offset and three pairs, so moving one value
 * in the row shifts the meaning of those after it.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyRandomCentripetalShot"/>.</summary>
public sealed class Set_RandomCentripetalShot() : ShotConfigurator<VlyRandomCentripetalShot>(10)
{
    protected override void CopyOwnSettings(VlyRandomCentripetalShot shot, Weapon row, float[] param)
    {
        shot.m_wayNum = (int)param[0];
        shot.CenterType = (int)param[1];
        // The row gives only X and Y.
        shot.CenterOffset = new Vector3(param[2], param[3], 0);
        shot.radius = new Vector2(param[4], param[5]);
        shot.Speed = new Vector2(param[6], param[7]);
        shot.Delay = new Vector2(param[8], param[9]);
    }
}
