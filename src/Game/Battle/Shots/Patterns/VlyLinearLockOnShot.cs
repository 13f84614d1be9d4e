namespace Proj_pavik;

/// <summary>Like <see cref="VlyLinearShot"/>, but each bullet flies to where the target is at that moment.</summary>
public sealed class VlyLinearLockOnShot : VlyLinearShot
{
    public override bool lockOnShot => true;

    protected override bool AimsEveryFrame => true;
}
