namespace Proj_pavik;

/// <summary>Fans of which each is faster than the one before.</summary>
public class VlyOverTakeNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
