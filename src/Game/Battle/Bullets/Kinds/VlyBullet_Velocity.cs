namespace Proj_pavik;

/// <summary>Falls under a force.</summary>
public sealed class VlyBullet_Velocity : VlyBullet;
