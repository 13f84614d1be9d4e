namespace Proj_pavik;

/// <summary>The same around the target.</summary>
public sealed class VlyWavingNwayLockOnShot : VlyWavingNwayShot
{
    public override bool lockOnShot => true;

    protected override bool FollowsTarget => true;

    protected override void AimAt(float angle) => m_waveCenterAngle = angle;
}
