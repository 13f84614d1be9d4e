namespace Proj_pavik;

/// <summary>Sets a <see cref="VlyNLinearShot"/>; one with more than three parameters also says whom it aims at.</summary>
public sealed class NLineSet() : ShotSettings<VlyNLinearShot>(3)
{
    private bool? aimsByTemplate;

    protected override void Set(VlyNLinearShot shot, Weapon row, float[] param)
    {
        // The pattern may come from its pool with the numbers of another row.
        aimsByTemplate ??= shot.m_aiming;
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_wayDistance = param[2];
        if (param.Length > 3)
            shot.SetTarget(param[3], param.Length > 4 ? param[4] : 0);
        else
            shot.m_aiming = aimsByTemplate.Value;
    }
}
