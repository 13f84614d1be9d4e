namespace Proj_pavik;

/// <summary>Fans, one after another.</summary>
public class VlyNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
