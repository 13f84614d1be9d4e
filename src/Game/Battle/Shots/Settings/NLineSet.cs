namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNLinearShot"/>. A row with more than three parameters also says at whom it aims.</summary>
public sealed class NLineSet() : ShotConfigurator<VlyNLinearShot>(3)
{
    private bool? isTemplateAiming;

    protected override void CopyOwnSettings(VlyNLinearShot shot, Weapon row, float[] param)
    {
        // Remembers what the template says, because the pattern comes from a pool, and another row may change m_aiming.
        isTemplateAiming ??= shot.m_aiming;
        shot.m_betweenDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_wayDistance = param[2];
        if (param.Length > 3)
            shot.ConfigureTargeting(param[3], param.Length > 4 ? param[4] : 0);
        else
            shot.m_aiming = isTemplateAiming.Value;
    }
}
