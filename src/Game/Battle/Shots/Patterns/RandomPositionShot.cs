namespace Proj_pavik;

/// <summary>The base of patterns whose bullets begin anywhere in a box and fly side by side.</summary>
public abstract class RandomPositionShot : VlyVolleyShot
{
    /// <summary>How many bullets leave at the same time.</summary>
    public int m_wayNum = 1;

    /// <summary>Half the width and height of the box.</summary>
    public Vector2 radius = new(10, 5);

    public float m_betweenDelayMin = 0.1f;
    public float m_betweenDelayMax = 0.2f;

    /// <summary>The middle of the box.</summary>
    protected abstract Vector3 AreaCenter { get; }

    protected virtual bool FliesStraight => true;

    protected override float LinePauseSeconds => Randomness.Shared.Range(m_betweenDelayMin, m_betweenDelayMax) / FireRateFactor;

    protected override void ShootLine()
    {
        var middle = AreaCenter;
        var angle = GetShotAngleZ();
        for (var i = 0; i < m_wayNum; i++)
        {
            var aside = new Vector3(Randomness.Shared.Range(-radius.X, radius.X), Randomness.Shared.Range(-radius.Y, radius.Y), 0);
            if (!ShootBullet(middle + aside, m_bulletSpeed, angle, homing: FliesStraight))
                return;
        }
    }
}
