namespace Proj_pavik;

/// <summary>Bullets in random directions.</summary>
public class VlyRandomShot : VlyVolleyShot
{
    public float m_randomCenterAngle = 180;

    /// <summary>How far the directions differ from each other at most, in degrees.</summary>
    public float m_randomRangeSize = 360;

    public float m_randomSpeedMin = 1;
    public float m_randomSpeedMax = 3;
    public float m_randomDelayMin = 0.01f;
    public float m_randomDelayMax = 0.1f;

    /// <summary>Whether each quarter of the range gets the same number of bullets.</summary>
    public bool m_evenlyDistribute = true;

    private readonly List<int> unfiredBulletIndexes = [];

    protected override float LinePauseSeconds => Randomness.Shared.Range(m_randomDelayMin, m_randomDelayMax);

    protected override string? MissingSettingNames
        => m_bulletNum < 1 || m_randomSpeedMin <= 0 || m_randomSpeedMax <= 0 ? "BulletNum or RandomSpeedMin or RandomSpeedMax" : null;

    protected override void OnVolleyBegin()
    {
        unfiredBulletIndexes.Clear();
        for (var i = 0; i < m_bulletNum; i++)
            unfiredBulletIndexes.Add(i);
    }

    protected override void ShootLine()
    {
        var drawn = Randomness.Shared.Range(0, unfiredBulletIndexes.Count);
        var bullet = unfiredBulletIndexes[drawn];
        unfiredBulletIndexes[drawn] = unfiredBulletIndexes[^1];
        unfiredBulletIndexes.RemoveAt(unfiredBulletIndexes.Count - 1);

        var speed = Randomness.Shared.Range(m_randomSpeedMin, m_randomSpeedMax);
        var (from, range) = (m_randomCenterAngle - m_randomRangeSize * 0.5f, m_randomRangeSize);
        if (m_evenlyDistribute)
        {
            range = MathF.Abs(range) * 0.25f;
            // If more than 4 bullets can't be shared equally among the quarters, the last ones fly beyond the range: with 6 bullets, the last two.
            from += range * (bullet / Math.Max(m_bulletNum / 4, 1));
        }

        ShootBullet(Transform.Position, speed, from + range * Randomness.Shared.NextFloat());
    }
}
