namespace Proj_pavik;

/// <summary>The rules of one race against four bots.</summary>
/// <remarks>Nothing reads ChapterID, MissionGroup and MissionReduce.</remarks>
public sealed class ShipRace : ConfigRow
{
    public int ChapterID;
    public int[] MissionGroup = [];
    public int DurationMin;

    /// <summary>Minutes from a race's end until the next may open.</summary>
    public int NextOpenMin;

    public float[] MissionReduce = [];

    /// <summary>How far a bot may lead, for each ten points of the player.</summary>
    public int[] MissionLimit = [];

    /// <summary>For the first place; item and count, in turn.</summary>
    public int[] Reward1 = [];

    public int[] Reward2 = [];
    public int[] Reward3 = [];
    public int[] Reward4 = [];
    public int[] Reward5 = [];

    /// <summary>How a bot advances while the player is in the game: minutes a step, then points and their weight of 10000, in turn.</summary>
    public int[] OnlineProgress1 = [];

    public int[] OnlineProgress2 = [];
    public int[] OnlineProgress3 = [];
    public int[] OnlineProgress4 = [];

    /// <summary>The same while the player is away.</summary>
    public int[] OfflineProgress1 = [];

    public int[] OfflineProgress2 = [];
    public int[] OfflineProgress3 = [];
    public int[] OfflineProgress4 = [];
    public int[] BotShip = [];

    /// <summary>Of the four bots.</summary>
    internal int[][] OnlineProgress => [OnlineProgress1, OnlineProgress2, OnlineProgress3, OnlineProgress4];

    internal int[][] OfflineProgress => [OfflineProgress1, OfflineProgress2, OfflineProgress3, OfflineProgress4];

    /// <summary>Nothing for a place that there is not.</summary>
    public int[] GetReward(int place) => place switch { 1 => Reward1, 2 => Reward2, 3 => Reward3, 4 => Reward4, 5 => Reward5, _ => [] };
}
