namespace Proj_pavik;

/// <summary>Turns to a fixed angle, then flies on.</summary>
public sealed class VlyBullet_RotBack : VlyBullet;
