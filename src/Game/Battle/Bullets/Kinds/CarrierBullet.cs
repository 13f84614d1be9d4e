namespace Proj_pavik;

/// <summary>The base of bullets that release other bullets. The fields describe the released bullets; the template sets them.</summary>
public abstract class CarrierBullet : VlyBullet
{
    public float C_AccSpeed;

    /// <summary>A limit for the speed of the released bullets; 0 for none.</summary>
    public float C_MaxSpeed;

    /// <inheritdoc cref="C_MaxSpeed"/>
    public float C_MinSpeed;

    public float C_AccTurn;

    /// <summary>How many seconds the released bullets live; with 0, there is no limit.</summary>
    public float C_ReleaseTime;

    public float C_PauseTime;
    public float C_ResumeTime;
    public Vector3 C_BulletOffset;

    /// <summary>Where the released bullets start.</summary>
    protected Vector3 MuzzlePosition => Position + Direction * m_bulletOffset.Length();

    /// <summary>Takes a bullet from the pool; null when its weapon already has too many bullets in flight.</summary>
    protected VlyBullet? SpawnChildBullet(SceneObject? template, Vector3 position, BulletInfo info)
    {
        if (m_parentBaseShot?.shotCtrl?.m_RuningBulletList is not { Count: < VlyBaseShot.MaxBullets } flying
            || NewObjectPoolMgr.Instance.BulletPool.GetBullet(template, position) is not { } child)
            return null;
        flying.Add(child);
        child.m_parentBaseShot = m_parentBaseShot;
        child.bulletInfo.CloneValue(info);
        return child;
    }

    protected void LaunchChild(VlyBullet child, float speed, float angle, int hits)
        => child.Shot(
            m_parentBaseShot!, speed, angle, C_AccSpeed, C_AccTurn, false, null, 0, false, 0, 0, false,
            C_PauseTime > 0 || C_ResumeTime > 0, C_PauseTime, C_ResumeTime, C_ReleaseTime > 0, C_ReleaseTime,
            VlyUtil.AXIS.X_AND_Y, false, C_MaxSpeed > 0, C_MaxSpeed, C_MinSpeed > 0, C_MinSpeed, C_BulletOffset, hits);
}
