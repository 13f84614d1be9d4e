namespace Proj_pavik;

/// <summary>The door to everything that exploring keeps.</summary>
[StandIn("explore mode")]
public sealed class ExploreDataFacade : Singleton<ExploreDataFacade>
{
    public int Honour => 0;

    public int Fuel => 0;

    /// <summary>The present chapter.</summary>
    public int ExChapterID => 0;

    /// <summary>Fills the tank for a new day.</summary>
    public void ResumeFuel() { }

    public void AddFule(int amount) { }

    /// <summary>How much of the chapter is explored, in percent.</summary>
    public int GetProgress(int chapter) => 0;

    /// <summary>A value that the events of the map have saved.</summary>
    public int GetData(string key) => 0;

    /// <summary>One that ends with the present visit.</summary>
    public int Temp_GetData(string key) => 0;
}
