namespace Proj_pavik;

/// <summary>Bullets one behind another.</summary>
public class VlyLinearShot : VlyBaseShot
{
    public override void Shot() { }
}
