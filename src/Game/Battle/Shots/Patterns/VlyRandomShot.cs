namespace Proj_pavik;

/// <summary>Bullets at random.</summary>
public class VlyRandomShot : VlyBaseShot
{
    public override void Shot() { }
}
