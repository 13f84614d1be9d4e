namespace Proj_pavik;

/// <summary>Exploring as a whole.</summary>
[StandIn("explore mode")]
public sealed class ExploreSystemControl : Singleton<ExploreSystemControl>
{
    public void InitModel() { }
}
