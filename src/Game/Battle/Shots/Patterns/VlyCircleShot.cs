namespace Proj_pavik;

/// <summary>A ring of bullets, the first of them straight up.</summary>
public sealed class VlyCircleShot : VlyVolleyShot
{
    protected override float LinePauseSeconds => 0;

    protected override bool IsVolleyOver => true;

    protected override void ShootLine()
    {
        var from = Transform.Position;
        for (var i = 0; i < m_bulletNum; i++)
            if (!ShootBullet(from, m_bulletSpeed, 360f / m_bulletNum * i))
                return;
    }
}
