namespace Proj_pavik;

/// <summary>Builds one large bullet out of many: arms of bullets around a middle.</summary>
public sealed class VlyTentacleBullet : Component
{
    /// <summary>The bullet in the middle. The arms are made of copies of it.</summary>
    public SceneObject? m_centerBullet;

    public int m_numOfTentacles = 3;
    public int m_numOfBulletsForOneTentacle = 3;
    public float m_distanceBetweenBullets = 0.5f;
    public bool m_enableCenterBullet = true;
    public VlyUtil.AXIS m_axisMove;

    /// <summary>How fast the arms turn, in degrees a second.</summary>
    public float m_rotationSpeed = 90;

    private Transform root = null!;

    /// <summary>Turns the arms. An event of the template has to call this in each frame.</summary>
    public void UpdateRotate()
    {
        var step = m_rotationSpeed * StageSingleControl.Instance.VlyTimer.deltaTime;
        root.Rotation = GetRotation(step) * root.Rotation;
    }

    protected override void OnCreated()
    {
        root = new SceneObject("Root", Transform).Transform;
        if (m_numOfTentacles < 2)
        {
            VlyDebugLog.LogWarning(Name + " NumOfTentacles need 2 or more.", this);
            return;
        }

        if (m_centerBullet is null)
            return;
        var ahead = m_axisMove == VlyUtil.AXIS.X_AND_Z ? Vector3.UnitZ : Vector3.UnitY;
        for (var arm = 0; arm < m_numOfTentacles; arm++)
        {
            var way = Vector3.Transform(ahead, GetRotation(360f / m_numOfTentacles * arm));
            for (var i = 1; i <= m_numOfBulletsForOneTentacle; i++)
                m_centerBullet.Clone(root).Transform.LocalPosition = way * (i * m_distanceBetweenBullets);
        }

        m_centerBullet.SetActive(m_enableCenterBullet);
    }

    private Quaternion GetRotation(float degrees)
        => m_axisMove == VlyUtil.AXIS.X_AND_Z ? Rotations.FromEuler(0, -degrees, 0) : Rotations.AboutZ(degrees);
}
