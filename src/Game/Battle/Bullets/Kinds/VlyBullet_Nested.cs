namespace Proj_pavik;

/// <summary>Carries a ring of other bullets, which fly on by themselves after a while.</summary>
public sealed class VlyBullet_Nested : CarrierBullet
{
    /// <summary>The parent of the carried bullets.</summary>
    public Transform? C_NestedParent;

    public SceneObject? C_NestedPrefab;

    /// <summary>The angle at which the first carried bullet sits on the ring, in degrees; 0 is on the right.</summary>
    public float C_InitAngle;

    public float C_IntervalAngle;

    /// <summary>The distance of the carried bullets from the middle.</summary>
    public float C_Distance;

    public float C_NestedNum;

    /// <summary>How many seconds the bullets are carried before they fly on.</summary>
    public float C_NestedTime;

    /// <summary>How fast the ring widens, in units a second.</summary>
    public float m_CentripetalSpeed;

    /// <summary>How many seconds the ring widens; with 0, it keeps its size.</summary>
    public float m_CentripetalTime;

    /// <summary>Whether the widening begins again after <see cref="m_CentripetalTime"/>.</summary>
    public bool m_IsLoop;

    /// <summary>Whether a ring with <see cref="m_IsLoop"/> widens and shrinks in turn.</summary>
    public bool m_IsReverse;

    /// <summary>Whether the carried bullets move in the direction in which they point, and not outwards.</summary>
    public bool m_IsLookMid;

    public float C_NestedAttackRate;
    public int C_NestedEffectID;
    public float C_NestedSpeed;
    public int C_TriggerTime = 1;

    /// <summary>The parameters of the carried bullets.</summary>
    public float[] m_Nestedparam = [];

    private readonly List<NestedBullet> nestedBullets = [];
    private float wideningSeconds;
    private float wideningSign;
    private bool hasNestedBullets;

    public override void SetActive(bool isShown)
    {
        if (!isShown)
            ReleaseNestedBullets();
        base.SetActive(isShown);
    }

    protected override void OnShot()
    {
        base.OnShot();
        ReleaseNestedBullets();
        wideningSeconds = 0;
        wideningSign = 1;
        hasNestedBullets = true;
        SpawnNestedBullets();
    }

    protected override void UpdateMove(float elapsed)
    {
        ApplyTurnRate(elapsed);
        Advance(elapsed, forwardOnly: true);
        ApplyToTransform();
        if (!hasNestedBullets)
            return;
        if (m_selfTimeCount > C_NestedTime)
            DetachNestedBullets();
        else if (m_CentripetalTime > 0)
            WidenFormation(elapsed);
    }

    private void SpawnNestedBullets()
    {
        if (C_NestedParent is null)
            return;
        var info = new BulletInfo(bulletInfo.GetRunTimeShip(), C_NestedAttackRate, 1, C_NestedEffectID, m_Nestedparam);
        for (var i = 0; i < C_NestedNum; i++)
        {
            var angle = C_InitAngle + i * C_IntervalAngle;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            if (SpawnChildBullet(C_NestedPrefab, MuzzlePosition + new Vector3(cos, sin, 0) * C_Distance, info) is not { } child)
                return;
            child.Transform.Rotation = Rotations.AboutZ(angle);
            child.Transform.SetParent(C_NestedParent);
            child.SetTriggerTime(C_TriggerTime);
            var place = child.Transform.LocalPosition;
            nestedBullets.Add(new NestedBullet(child, child.ReleaseCount, place == Vector3.Zero ? place : Vector3.Normalize(place)));
        }
    }

    private void WidenFormation(float elapsed)
    {
        if (wideningSeconds >= m_CentripetalTime)
        {
            if (!m_IsLoop)
                return;
            wideningSeconds = 0;
            wideningSign = m_IsReverse ? -wideningSign : wideningSign;
        }

        wideningSeconds += elapsed;
        var step = wideningSign * m_CentripetalSpeed * elapsed;
        foreach (var nested in nestedBullets)
        {
            if (!nested.IsAttached)
                continue;
            var place = nested.Bullet.Transform;
            var way = m_IsLookMid ? Vector3.Transform(Vector3.UnitY, place.LocalRotation) : nested.OutwardDirection;
            place.LocalPosition += way * step;
        }
    }

    private void DetachNestedBullets()
    {
        hasNestedBullets = false;
        foreach (var nested in nestedBullets)
        {
            if (!nested.IsAttached)
                continue;
            var place = nested.Bullet.Transform;
            place.SetParent(NewObjectPoolMgr.Instance.BulletPool.GetPoolRoot());
            LaunchChild(nested.Bullet, C_NestedSpeed, place.EulerAngles.Z, C_TriggerTime);
        }

        nestedBullets.Clear();
    }

    private void ReleaseNestedBullets()
    {
        hasNestedBullets = false;
        foreach (var nested in nestedBullets)
            if (nested.IsAttached)
                NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(nested.Bullet, endsTrail: false, showsEffect: false);
        nestedBullets.Clear();
    }

    /// <param name="StartReleaseCount">Bullet.ReleaseCount at the start of the ride; if it has changed since, the bullet was back in its pool.</param>
    private readonly record struct NestedBullet(VlyBullet Bullet, int StartReleaseCount, Vector3 OutwardDirection)
    {
        public bool IsAttached => Bullet.IsAlive() && !Bullet.GetPoolState() && Bullet.ReleaseCount == StartReleaseCount;
    }
}
