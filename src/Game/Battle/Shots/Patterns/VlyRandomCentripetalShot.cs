namespace Proj_pavik;

/// <summary>Bullets that begin anywhere on a ring and fly inwards.</summary>
public sealed class VlyRandomCentripetalShot : VlyVolleyShot
{
    private const int AroundPlayer = 1;
    private const int FarAroundPlayer = 2;

    /// <summary>Bullets that leave together.</summary>
    public int m_wayNum = 1;

    /// <summary>0 is around the weapon, 1 around the player's ship; 2 is too, with twice the offset.</summary>
    public int CenterType;

    public Vector3 CenterOffset = new(1, 5, 0);

    /// <summary>Least and most, as of all that follow.</summary>
    public Vector2 radius = new(1, 5);

    public Vector2 Speed = new(1, 5);
    public Vector2 Delay = new(1, 5);
    public Vector2 AngleRange = new(-180, 180);

    protected override float Pause => Utils_Mathf.Range(Delay) / ShotSpeed;

    protected override string? Missing => m_bulletNum < 1 ? "BulletNum or BulletSpeed" : null;

    private Vector3 Middle => CenterType switch
    {
        AroundPlayer => StageDataManager.GetPlayerPos() + CenterOffset,
        FarAroundPlayer => StageDataManager.GetPlayerPos() + 2 * CenterOffset,
        _ => Transform.Position + 2 * CenterOffset,
    };

    protected override void ShootLine()
    {
        var middle = Middle;
        for (var i = 0; i < m_wayNum; i++)
        {
            var angle = Utils_Mathf.Range(AngleRange);
            var back = Vector3.Transform(-Vector3.UnitY, Rotations.AboutZ(angle));
            if (!Shoot(middle + back * Utils_Mathf.Range(radius), Utils_Mathf.Range(Speed), angle, homing: true))
                return;
        }
    }
}
