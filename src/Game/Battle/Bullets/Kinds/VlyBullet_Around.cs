namespace Proj_pavik;

/// <summary>A bullet that circles the weapon that fired it.</summary>
public sealed class VlyBullet_Around : VlyBullet
{
    /// <summary>The bullet's distance from the weapon, as a share of its full distance, over the seconds of its flight. The curve repeats.</summary>
    public Curve _CenterDisCur = new();

    /// <summary>The bullet's turning speed, as a share of its full turning speed, over the seconds of its flight. The curve repeats.</summary>
    public Curve _RotSpeedCur = new();

    private Vector3 orbitCenter;
    private float radius;
    private float turnSpeed;

    protected override void OnShot()
    {
        base.OnShot();
        orbitCenter = m_parentBaseShot!.Transform.Position;
        radius = bulletInfo.GetParam(1);
        turnSpeed = bulletInfo.GetParam(2);
    }

    protected override void UpdateMove(float elapsed)
    {
        // When the weapon is back in its pool, the bullet goes on circling the place where the weapon was last.
        if (VlyUtil.IsTargetable(m_parentBaseShot?.Transform))
            orbitCenter = m_parentBaseShot!.Transform.Position;
        SetHeading(Heading + turnSpeed * _RotSpeedCur.Evaluate(m_selfTimeCount % _RotSpeedCur.EndTime) * elapsed);
        var distance = radius * _CenterDisCur.Evaluate(m_selfTimeCount % _CenterDisCur.EndTime);
        Position = orbitCenter + new Vector3(Direction.Y, -Direction.X, 0) * distance;
        ApplyToTransform();
    }
}
