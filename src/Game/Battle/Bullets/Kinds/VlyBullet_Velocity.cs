namespace Proj_pavik;

/// <summary>A bullet that a constant force pulls to one side, so that it flies in a curve.</summary>
public sealed class VlyBullet_Velocity : VlyBullet
{
    private Vector3 force;
    private Vector3 velocity;

    protected override void OnShot()
    {
        base.OnShot();
        force = new Vector3(bulletInfo.GetParam(0), bulletInfo.GetParam(1), 0);
        velocity = Direction * m_speed;
    }

    protected override void UpdateMove(float elapsed)
    {
        velocity += force * elapsed;
        Position += velocity * elapsed;
        if (velocity != Vector3.Zero)
            SetHeading(VlyUtil.GetAngle(Vector3.Zero, velocity, VlyUtil.AXIS.X_AND_Y));
        ApplyToTransform();
    }
}
