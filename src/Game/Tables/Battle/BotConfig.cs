namespace Proj_pavik;

/// <summary>A bot, which appears as a player in races, leaderboards and matches.</summary>
/// <remarks>Nothing reads Country and HatePool.</remarks>
public sealed class BotConfig : ConfigRow
{
    public string NPCName = "";
    public string Country = "";

    /// <summary>The code of the country.</summary>
    public string Flag = "";

    public int[] HatePool = [];
}
