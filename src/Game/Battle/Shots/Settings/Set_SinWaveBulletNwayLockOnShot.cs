/*
 * Takes the centre angle from the row's own column and the way, wave and targeting settings from
 * eight parameters after it has passed InitBullet's length check.
 */
namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlySinWaveBulletNwayLockOnShot"/>.</summary>
public sealed class Set_SinWaveBulletNwayLockOnShot() : ShotConfigurator<VlySinWaveBulletNwayLockOnShot>(8)
{
    protected override void CopyOwnSettings(VlySinWaveBulletNwayLockOnShot shot, Weapon row, float[] param)
    {
        shot.m_centerAngle = row.Angel;
        shot.m_nextLineDelay = param[0];
        shot.m_wayNum = (int)param[1];
        shot.m_betweenAngle = param[2];
        shot.m_waveRangeSize = param[3];
        shot.m_waveSpeed = param[4];
        // Only exactly 1 inverts the wave; 1.5 does not.
        shot.m_waveInverse = param[5] == 1;
        shot.ConfigureTargeting(param[6], param[7]);
    }
}
