namespace Proj_pavik;

/// <summary>Fans of bullets, each aimed at where the target is at that moment.</summary>
public sealed class VlyNwayLockOnShot : VlyNwayShot
{
    public override bool lockOnShot => true;

    protected override bool AimsEveryFrame => true;
}
