namespace Proj_pavik;

/// <summary>Like <see cref="VlyOverTakeNwayShot"/>, but aimed once for each volley.</summary>
public sealed class VlyOverTakeNwayLockOnShot : VlyOverTakeNwayShot
{
    public override bool lockOnShot => true;

    protected override void OnAimed(float angle) => m_centerAngle = angle;
}
