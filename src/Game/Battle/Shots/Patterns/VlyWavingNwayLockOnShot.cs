namespace Proj_pavik;

/// <summary>Like <see cref="VlyWavingNwayShot"/>, but the fans swing around the direction of the target.</summary>
public sealed class VlyWavingNwayLockOnShot : VlyWavingNwayShot
{
    public override bool lockOnShot => true;

    protected override bool AimsEveryFrame => true;

    protected override void OnAimed(float angle) => m_waveCenterAngle = angle;
}
