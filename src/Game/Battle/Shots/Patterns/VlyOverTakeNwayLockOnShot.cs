namespace Proj_pavik;

/// <summary>The same, aimed once for each volley.</summary>
public sealed class VlyOverTakeNwayLockOnShot : VlyOverTakeNwayShot
{
    public override bool lockOnShot => true;

    protected override void AimAt(float angle) => m_centerAngle = angle;
}
