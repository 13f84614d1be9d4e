namespace Proj_pavik;

/// <summary>Bullets in random directions, on both sides of the direction of the target.</summary>
public sealed class VlyRandomLockOnShot : VlyRandomShot
{
    public override bool lockOnShot => true;

    protected override bool AimsEveryFrame => true;

    protected override void OnAimed(float angle) => m_randomCenterAngle = angle;
}
