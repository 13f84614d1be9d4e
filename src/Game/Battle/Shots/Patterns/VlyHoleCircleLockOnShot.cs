namespace Proj_pavik;

/// <summary>Rings of bullets whose gap lies in the direction of the target.</summary>
public sealed class VlyHoleCircleLockOnShot : VlyHoleCircleShot
{
    public override bool lockOnShot => true;

    protected override void OnAimed(float angle) => m_holeCenterAngle = angle;
}
