namespace Proj_pavik;

/// <summary>Rings with a gap to slip through.</summary>
public class VlyHoleCircleShot : VlyBaseShot
{
    public override void Shot() { }
}
