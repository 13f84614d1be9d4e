namespace Proj_pavik;

/// <summary>Several spirals of bullets, whose directions vary a little at random.</summary>
public sealed class VlyRandomSpiralMultiShot : VlyVolleyShot
{
    public int m_spiralWayNum = 4;

    /// <summary>The angle from one bullet of a spiral to the next.</summary>
    public float m_shiftAngle = 5;

    /// <summary>How far the directions vary, in degrees.</summary>
    public float m_randomRangeSize = 30;

    public float m_randomSpeedMin = 1;
    public float m_randomSpeedMax = 3;
    public float m_randomDelayMin = 0.01f;
    public float m_randomDelayMax = 0.1f;

    /// <summary>The angle from one spiral to the next.</summary>
    public float spiralWayShiftAngle = 90;

    protected override float LinePauseSeconds => Randomness.Shared.Range(m_randomDelayMin, m_randomDelayMax);

    protected override string? MissingSettingNames => m_bulletNum < 1 || m_randomSpeedMin <= 0 || m_randomSpeedMax <= 0 || m_spiralWayNum < 1
        ? "BulletNum or RandomSpeedMin or RandomSpeedMax or SpiralWayNum"
        : null;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        var first = GetShotAngleZ() + m_shiftAngle * (m_nowIndex / m_spiralWayNum);
        for (var i = 0; i < m_spiralWayNum; i++)
        {
            var speed = Randomness.Shared.Range(m_randomSpeedMin, m_randomSpeedMax);
            var scatter = m_randomRangeSize * Randomness.Shared.Range(-0.5f, 0.5f);
            if (!ShootBullet(from, speed, first + spiralWayShiftAngle * i + scatter))
                return;
        }
    }
}
