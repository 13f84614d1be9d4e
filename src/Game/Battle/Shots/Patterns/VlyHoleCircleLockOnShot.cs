namespace Proj_pavik;

/// <summary>Rings whose gap lies where the target is.</summary>
public sealed class VlyHoleCircleLockOnShot : VlyHoleCircleShot
{
    public override bool lockOnShot => true;

    protected override void AimAt(float angle) => m_holeCenterAngle = angle;
}
