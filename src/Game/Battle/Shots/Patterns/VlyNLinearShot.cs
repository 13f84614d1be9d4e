namespace Proj_pavik;

/// <summary>Lines side by side.</summary>
public sealed class VlyNLinearShot : VlyBaseShot
{
    public override void Shot() { }
}
