namespace Proj_pavik;

/// <summary>Like <see cref="VlySinWaveBulletNwayShot"/>, but each fan is aimed at the target.</summary>
public sealed class VlySinWaveBulletNwayLockOnShot : VlySinWaveBulletNwayShot
{
    public override bool lockOnShot => true;

    protected override bool AimsEveryFrame => true;

    protected override void OnAimed(float angle) => m_centerAngle = angle;
}
