namespace Proj_pavik;

/// <summary>The door to everything that exploring keeps.</summary>
[StandIn("explore mode")]
public sealed class ExploreDataFacade : Singleton<ExploreDataFacade>
{
    /// <summary>Fills the tank for a new day.</summary>
    public void ResumeFuel() { }

    public void AddFule(int amount) { }
}
