namespace Proj_pavik;

/// <summary>Like <see cref="VlySpreadNwayShot"/>, but aimed at the target.</summary>
public sealed class VlySpreadNwayLockOnShot : VlySpreadNwayShot
{
    public override bool lockOnShot => true;
}
