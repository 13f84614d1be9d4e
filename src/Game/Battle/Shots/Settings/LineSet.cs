namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyLinearShot"/>; if the row has no parameters, the pattern keeps the pause of its template.</summary>
public sealed class LineSet() : ShotConfigurator<VlyLinearShot>(0)
{
    private float? templateShotDelay;

    protected override void CopyOwnSettings(VlyLinearShot shot, Weapon row, float[] param)
    {
        templateShotDelay ??= shot.m_betweenDelay;
        shot.m_betweenDelay = param.Length > 0 ? param[0] : templateShotDelay.Value;
    }
}
