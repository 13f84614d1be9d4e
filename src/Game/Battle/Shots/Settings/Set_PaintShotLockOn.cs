/*
 * Fills the pattern from the row's angle and parameters; a paint text set here replaces the
 * pattern's own.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyPaintLockOnShot"/>.</summary>
public sealed class Set_PaintShotLockOn() : ShotConfigurator<VlyPaintLockOnShot>(6)
{
    public TextAsset? m_paintDataText;

    protected override void CopyOwnSettings(VlyPaintLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_paintDataText = m_paintDataText ?? shot.m_paintDataText;
        shot.m_paintCenterAngle = row.Angel;
        shot.m_nextLineDelay = param[0];
        shot.m_betweenAngle = param[1];
        shot.m_wayDistance = param[2];
        shot.ConfigureTargeting(param[5], param[5]);
        // Any value above 0 turns aiming on, even 0.5; 0 and negative values turn it off.
        shot.m_aiming = param[4] > 0;
    }
}
