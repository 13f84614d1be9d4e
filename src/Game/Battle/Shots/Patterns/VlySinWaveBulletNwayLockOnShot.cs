namespace Proj_pavik;

/// <summary>The same, following the target.</summary>
public sealed class VlySinWaveBulletNwayLockOnShot : VlySinWaveBulletNwayShot
{
    public override bool lockOnShot => true;

    protected override bool FollowsTarget => true;

    protected override void AimAt(float angle) => m_centerAngle = angle;
}
