namespace Proj_pavik;

/// <summary>The rules of one race against four bots.</summary>
/// <remarks>Nothing reads ChapterID, MissionGroup and MissionReduce.</remarks>
public sealed class ShipRace : ConfigRow
{
    public int ChapterID;
    public int[] MissionGroup = [];
    public int DurationMin;

    /// <summary>The minutes between the end of a race and the earliest beginning of the next one.</summary>
    public int NextOpenMin;

    public float[] MissionReduce = [];

    /// <summary>By how many points a bot may lead: the first number is for a player with fewer than 10 points, the second one below 20, and so on.</summary>
    public int[] MissionLimit = [];

    /// <summary>The reward for the first place: pairs of item id and count. <see cref="Reward2"/> is for the second place, and so on.</summary>
    public int[] Reward1 = [];

    public int[] Reward2 = [];
    public int[] Reward3 = [];
    public int[] Reward4 = [];
    public int[] Reward5 = [];

    /// <summary>
    /// How the first bot advances while the player is in the game:
    /// the minutes of a step, and then pairs of the points that a step can bring and their chance in ten-thousandths.
    /// </summary>
    public int[] OnlineProgress1 = [];

    public int[] OnlineProgress2 = [];
    public int[] OnlineProgress3 = [];
    public int[] OnlineProgress4 = [];

    /// <summary>How the first bot advances while the player isn't in the game, in the same form as <see cref="OnlineProgress1"/>.</summary>
    public int[] OfflineProgress1 = [];

    public int[] OfflineProgress2 = [];
    public int[] OfflineProgress3 = [];
    public int[] OfflineProgress4 = [];
    public int[] BotShip = [];

    /// <summary>How each of the four bots advances while the player is in the game.</summary>
    internal int[][] OnlineProgress => [OnlineProgress1, OnlineProgress2, OnlineProgress3, OnlineProgress4];

    internal int[][] OfflineProgress => [OfflineProgress1, OfflineProgress2, OfflineProgress3, OfflineProgress4];

    /// <summary>Returns the reward for a place; empty for a place that doesn't exist.</summary>
    public int[] GetReward(int place) => place switch { 1 => Reward1, 2 => Reward2, 3 => Reward3, 4 => Reward4, 5 => Reward5, _ => [] };
}
