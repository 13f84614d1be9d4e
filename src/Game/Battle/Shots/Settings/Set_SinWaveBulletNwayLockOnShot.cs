namespace Proj_pavik;

/// <summary>Sets a <see cref="VlySinWaveBulletNwayLockOnShot"/>.</summary>
public sealed class Set_SinWaveBulletNwayLockOnShot : SetShotBase;
