namespace Proj_pavik;

/// <summary>A player who does not exist, for races, leaderboards and matches.</summary>
/// <remarks>Nothing reads Country and HatePool.</remarks>
public sealed class BotConfig : ConfigRow
{
    public string NPCName = "";
    public string Country = "";

    /// <summary>The country's code.</summary>
    public string Flag = "";

    public int[] HatePool = [];
}
