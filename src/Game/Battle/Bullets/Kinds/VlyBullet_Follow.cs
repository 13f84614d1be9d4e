namespace Proj_pavik;

/// <summary>Sticks to its target after a while.</summary>
public sealed class VlyBullet_Follow : VlyBullet;
