namespace Proj_pavik;

/// <summary>Fans of bullets that fly in waves.</summary>
public class VlySinWaveBulletNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 4;

    public float m_centerAngle = 180;

    /// <summary>How far a bullet turns from one side of its wave to the other, in degrees.</summary>
    public float m_waveRangeSize = 40;

    public float m_waveSpeed = 10;

    /// <summary>Whether the waves begin to the right.</summary>
    public bool m_waveInverse;

    public float m_betweenAngle = 10;
    public float m_nextLineDelay = 0.1f;

    protected override float LinePauseSeconds => m_nextLineDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        for (var i = 0; i < m_wayNum; i++)
        {
            var angle = GetFanAngle(i, m_wayNum, m_centerAngle, m_betweenAngle);
            if (!ShootBullet(
                from, m_bulletSpeed, angle,
                sinWave: true, sinWaveSpeed: m_waveSpeed, sinWaveRangeSize: m_waveRangeSize, sinWaveInverse: m_waveInverse))
                return;
        }
    }
}
