namespace Proj_pavik;

/// <summary>Bounces off the edges of the field.</summary>
public sealed class VlyBullet_Bounce : VlyBullet;
