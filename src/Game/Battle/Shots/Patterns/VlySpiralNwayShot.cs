namespace Proj_pavik;

/// <summary>Fans that go round.</summary>
public sealed class VlySpiralNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
