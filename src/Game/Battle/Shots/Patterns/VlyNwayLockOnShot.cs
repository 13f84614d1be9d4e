namespace Proj_pavik;

/// <summary>Fans that follow the target.</summary>
public sealed class VlyNwayLockOnShot : VlyNwayShot
{
    public override bool lockOnShot => true;

    protected override bool FollowsTarget => true;
}
