namespace Proj_pavik;

/// <summary>A ring of bullets.</summary>
public sealed class VlyCircleShot : VlyBaseShot
{
    public override void Shot() { }
}
