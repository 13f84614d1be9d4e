namespace Proj_pavik;

/// <summary>The same, aimed.</summary>
public sealed class VlySpreadNwayLockOnShot : VlySpreadNwayShot
{
    public override bool lockOnShot => true;
}
