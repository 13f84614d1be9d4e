namespace Proj_pavik;

/// <summary>Copies a weapon's row into a <see cref="VlyNewLaserShot"/>.</summary>
public sealed class NewLaserSet() : LaserConfigurator<VlyNewLaserShot>(3)
{
    protected override bool UsesRowSound => false;
}
