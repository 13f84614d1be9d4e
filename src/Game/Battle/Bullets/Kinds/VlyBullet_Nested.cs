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

    private readonly List<Rider> riders = [];
    private float widened;
    private float direction;
    private bool isCarrying;

    public override void SetActive(bool isShown)
    {
        if (!isShown)
            GiveBackRiders();
        base.SetActive(isShown);
    }

    protected override void OnShot()
    {
        base.OnShot();
        GiveBackRiders();
        widened = 0;
        direction = 1;
        isCarrying = true;
        TakeRiders();
    }

    protected override void UpdateMove(float elapsed)
    {
        Bend(elapsed);
        Advance(elapsed, forwardOnly: true);
        Settle();
        if (!isCarrying)
            return;
        if (m_selfTimeCount > C_NestedTime)
            LetGo();
        else if (m_CentripetalTime > 0)
            Widen(elapsed);
    }

    private void TakeRiders()
    {
        if (C_NestedParent is null)
            return;
        var info = new BulletInfo(bulletInfo.GetRunTimeShip(), C_NestedAttackRate, 1, C_NestedEffectID, m_Nestedparam);
        for (var i = 0; i < C_NestedNum; i++)
        {
            var angle = C_InitAngle + i * C_IntervalAngle;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            if (TakeChild(C_NestedPrefab, Mouth + new Vector3(cos, sin, 0) * C_Distance, info) is not { } child)
                return;
            child.Transform.Rotation = Rotations.AboutZ(angle);
            child.Transform.SetParent(C_NestedParent);
            child.SetTriggerTime(C_TriggerTime);
            var place = child.Transform.LocalPosition;
            riders.Add(new Rider(child, child.GiveBacks, place == Vector3.Zero ? place : Vector3.Normalize(place)));
        }
    }

    private void Widen(float elapsed)
    {
        if (widened >= m_CentripetalTime)
        {
            if (!m_IsLoop)
                return;
            widened = 0;
            direction = m_IsReverse ? -direction : direction;
        }

        widened += elapsed;
        var step = direction * m_CentripetalSpeed * elapsed;
        foreach (var rider in riders)
        {
            if (!rider.IsRiding)
                continue;
            var place = rider.Bullet.Transform;
            var way = m_IsLookMid ? Vector3.Transform(Vector3.UnitY, place.LocalRotation) : rider.Outwards;
            place.LocalPosition += way * step;
        }
    }

    private void LetGo()
    {
        isCarrying = false;
        foreach (var rider in riders)
        {
            if (!rider.IsRiding)
                continue;
            var place = rider.Bullet.Transform;
            place.SetParent(NewObjectPoolMgr.Instance.BulletPool.GetPoolRoot());
            Launch(rider.Bullet, C_NestedSpeed, place.EulerAngles.Z, C_TriggerTime);
        }

        riders.Clear();
    }

    private void GiveBackRiders()
    {
        isCarrying = false;
        foreach (var rider in riders)
            if (rider.IsRiding)
                NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(rider.Bullet, endsTrail: false, showsEffect: false);
        riders.Clear();
    }

    /// <param name="GiveBacks">The value of Bullet.GiveBacks at the start of the ride; another value means that the bullet has been back in its pool.</param>
    private readonly record struct Rider(VlyBullet Bullet, int GiveBacks, Vector3 Outwards)
    {
        public bool IsRiding => Bullet.IsAlive() && !Bullet.GetPoolState() && Bullet.GiveBacks == GiveBacks;
    }
}
