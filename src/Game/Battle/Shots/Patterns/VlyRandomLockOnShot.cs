namespace Proj_pavik;

/// <summary>Bullets at random around the target.</summary>
public sealed class VlyRandomLockOnShot : VlyRandomShot
{
    public override bool lockOnShot => true;

    protected override bool FollowsTarget => true;

    protected override void AimAt(float angle) => m_randomCenterAngle = angle;
}
