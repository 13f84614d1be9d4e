namespace Proj_pavik;

/// <summary>Fills the place of a weapon and does nothing.</summary>
public sealed class VlyEmptyShot : VlyBaseShot
{
    internal override string? Problem => null;

    public override void Shot() { }
}
