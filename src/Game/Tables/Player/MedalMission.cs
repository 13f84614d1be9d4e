namespace Proj_pavik;

/// <summary>A mission of one season of the medal pass; the id is the season times 1000 plus its place.</summary>
/// <remarks>Nothing reads type.</remarks>
public sealed class MedalMission : ConfigRow
{
    /// <summary>The mission that must be complete before this one is shown; 0 for none.</summary>
    public int nextid;

    /// <summary>A text's key.</summary>
    public string missionDes = "";

    /// <summary>The play counter that is measured.</summary>
    public string key = "";

    public int progress;
    public int type;

    /// <summary>Item and count, in turn.</summary>
    public int[] reward = [];

    public string icon = "";
}
