namespace Proj_pavik;

/// <summary>A fan whose bullets spread by their speeds.</summary>
public class VlySpreadNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
