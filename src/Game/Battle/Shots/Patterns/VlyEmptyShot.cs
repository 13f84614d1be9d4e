namespace Proj_pavik;

/// <summary>A weapon that does nothing.</summary>
public sealed class VlyEmptyShot : VlyBaseShot
{
    internal override string? ConfigurationError => null;

    public override void Shot() { }
}
