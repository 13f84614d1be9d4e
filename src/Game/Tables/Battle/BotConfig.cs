namespace Proj_pavik;

/// <summary>A player who does not exist, for races, leaderboards and matches.</summary>
public sealed class BotConfig : ConfigRow
{
    public string NPCName = "";
    public string Country = "";

    /// <summary>The country's code.</summary>
    public string Flag = "";

    public int[] HatePool = [];
}
