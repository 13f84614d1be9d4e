namespace Proj_pavik;

/// <summary>Bullets that begin anywhere on a ring and fly inwards.</summary>
public sealed class VlyRandomCentripetalShot : VlyVolleyShot
{
    private const int PlayerCenterType = 1;
    private const int FarPlayerCenterType = 2;

    /// <summary>How many bullets leave at the same time.</summary>
    public int m_wayNum = 1;

    /// <summary>The middle of the ring: 1 and 2 are the player's ship, any other number is the weapon.</summary>
    /// <remarks>With 1, the middle is moved by <see cref="CenterOffset"/>, otherwise by twice as much.</remarks>
    public int CenterType;

    public Vector3 CenterOffset = new(1, 5, 0);

    /// <summary>The smallest and the largest distance from the middle of the ring.</summary>
    /// <remarks><see cref="Speed"/>, <see cref="Delay"/> and <see cref="AngleRange"/> are such ranges, too.</remarks>
    public Vector2 radius = new(1, 5);

    public Vector2 Speed = new(1, 5);
    public Vector2 Delay = new(1, 5);
    public Vector2 AngleRange = new(-180, 180);

    protected override float LinePauseSeconds => Utils_Mathf.Range(Delay) / FireRateFactor;

    protected override string? MissingSettingNames => m_bulletNum < 1 ? "BulletNum or BulletSpeed" : null;

    private Vector3 AreaCenter => CenterType switch
    {
        PlayerCenterType => StageDataManager.GetPlayerPos() + CenterOffset,
        FarPlayerCenterType => StageDataManager.GetPlayerPos() + 2 * CenterOffset,
        _ => Transform.Position + 2 * CenterOffset,
    };

    protected override void ShootLine()
    {
        var middle = AreaCenter;
        for (var i = 0; i < m_wayNum; i++)
        {
            var angle = Utils_Mathf.Range(AngleRange);
            var back = Vector3.Transform(-Vector3.UnitY, Rotations.AboutZ(angle));
            if (!ShootBullet(middle + back * Utils_Mathf.Range(radius), Utils_Mathf.Range(Speed), angle, homing: true))
                return;
        }
    }
}
