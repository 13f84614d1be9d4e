namespace Proj_pavik;

/// <summary>Bullets that follow a target.</summary>
public sealed class VlyHomingShot : VlyBaseShot
{
    public override void Shot() { }
}
