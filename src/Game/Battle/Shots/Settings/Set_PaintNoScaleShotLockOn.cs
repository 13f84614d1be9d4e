/*
 * Combines the row's angle and seven parameters with a paint text, which comes from this component
 * and not from the row.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyPaintNoScaleLockOnShot"/>.</summary>
public sealed class Set_PaintNoScaleShotLockOn() : ShotConfigurator<VlyPaintNoScaleLockOnShot>(7)
{
    public TextAsset? m_paintDataText;

    protected override void CopyOwnSettings(VlyPaintNoScaleLockOnShot shot, Weapon row, float[] param)
    {
        // If this field is null, the pattern keeps the text it already has.
        shot.m_paintDataText = m_paintDataText ?? shot.m_paintDataText;
        shot.SetPaintCenterAngle(row.Angel);
        shot.m_nextLineDelay = param[0];
        shot.m_betweenAngle = param[1];
        (shot.XOffset, shot.YOffset) = (param[2], param[3]);
        shot.ConfigureTargeting(param[4], param[5]);
        shot.CenterType = (int)param[6];
    }
}
