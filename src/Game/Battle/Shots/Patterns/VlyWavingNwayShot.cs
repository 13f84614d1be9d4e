namespace Proj_pavik;

/// <summary>Fans of bullets, one after another, whose direction swings from side to side.</summary>
public class VlyWavingNwayShot : VlyVolleyShot
{
    /// <summary>How many bullets a fan has.</summary>
    public int m_wayNum = 5;

    public float m_waveCenterAngle = 180;

    /// <summary>How far the fans swing from one side to the other, in degrees.</summary>
    public float m_waveRangeSize = 40;

    public float m_waveSpeed = 5;
    public float m_betweenAngle = 5;
    public float m_nextLineDelay = 0.1f;

    private float startFrame;

    protected override float LinePauseSeconds => m_nextLineDelay / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_bulletSpeed <= 0 || m_wayNum < 1 ? "BulletNum or BulletSpeed or WayNum" : null;

    protected override void OnVolleyBegin() => startFrame = DueFrame;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var swing = MathF.Sin((DueFrame - startFrame) * m_waveSpeed / 100);
        var middle = m_waveCenterAngle + m_waveRangeSize * 0.5f * swing;
        for (var i = 0; i < m_wayNum; i++)
            if (!ShootBullet(from, m_bulletSpeed, GetFanAngle(i, m_wayNum, middle, m_betweenAngle)))
                return;
    }
}
