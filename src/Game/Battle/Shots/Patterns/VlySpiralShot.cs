namespace Proj_pavik;

/// <summary>Bullets that go round.</summary>
public sealed class VlySpiralShot : VlyBaseShot
{
    public override void Shot() { }
}
