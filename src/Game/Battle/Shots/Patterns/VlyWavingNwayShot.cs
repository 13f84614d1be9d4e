namespace Proj_pavik;

/// <summary>Fans that swing from side to side.</summary>
public class VlyWavingNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
