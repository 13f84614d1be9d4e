namespace Proj_pavik;

/// <summary>The same, each towards where the target is then.</summary>
public sealed class VlyLinearLockOnShot : VlyLinearShot
{
    public override bool lockOnShot => true;

    protected override bool FollowsTarget => true;
}
