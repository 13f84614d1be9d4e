/*
 * Takes the wave's centre angle from the row's own column and the rest from seven parameters;
 * InitBullet rejects a shorter row, while surplus values at its end are ignored.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyWavingNwayLockOnShot"/>.</summary>
public sealed class Set_WavingNwayLockOnShot() : ShotConfigurator<VlyWavingNwayLockOnShot>(7)
{
    protected override void CopyOwnSettings(VlyWavingNwayLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_waveCenterAngle = row.Angel;
        shot.m_betweenAngle = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_waveRangeSize = param[2];
        shot.m_waveSpeed = param[3];
        shot.m_nextLineDelay = param[4];
        shot.ConfigureTargeting(param[5], param[6]);
    }
}
