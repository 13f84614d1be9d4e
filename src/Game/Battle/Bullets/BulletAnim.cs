namespace Proj_pavik;

/// <summary>Begins the animation anew with each flight.</summary>
public sealed class BulletAnim : Component;
