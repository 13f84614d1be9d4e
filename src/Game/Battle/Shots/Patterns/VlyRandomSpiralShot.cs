namespace Proj_pavik;

/// <summary>A spiral of bullets, whose directions vary a little at random. It turns with the ship.</summary>
public sealed class VlyRandomSpiralShot : VlyVolleyShot
{
    public float m_startAngle = 180;

    /// <summary>The angle from one bullet to the next.</summary>
    public float m_shiftAngle = 5;

    /// <summary>How far the directions vary, in degrees.</summary>
    public float m_randomRangeSize = 30;

    public float m_randomSpeedMin = 1;
    public float m_randomSpeedMax = 3;
    public float m_randomDelayMin = 0.01f;
    public float m_randomDelayMax = 0.1f;

    protected override float LinePauseSeconds => Randomness.Shared.Range(m_randomDelayMin, m_randomDelayMax);

    protected override string? MissingSettingNames
        => m_bulletNum < 1 || m_randomSpeedMin <= 0 || m_randomSpeedMax <= 0 ? "BulletNum or RandomSpeedMin or RandomSpeedMax" : null;

    protected override void ShootLine()
    {
        var speed = Randomness.Shared.Range(m_randomSpeedMin, m_randomSpeedMax);
        var middle = GetShotAngleZ() + m_startAngle + m_shiftAngle * m_nowIndex;
        ShootBullet(Transform.Position, speed, middle + m_randomRangeSize * Randomness.Shared.Range(-0.5f, 0.5f));
    }
}
