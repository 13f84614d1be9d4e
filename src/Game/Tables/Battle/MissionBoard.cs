namespace Proj_pavik;

/// <summary>How far the player moves up or down on a leaderboard of bots. The rows are sorted from the last places to the first.</summary>
/// <remarks>Nothing reads RankMin.</remarks>
public sealed class MissionBoard : ConfigRow
{
    public int RankMin;

    /// <summary>The best place on the leaderboard to which the row applies.</summary>
    public int RankMax;

    public float UpMin;
    public float UpMax;
    public float DownMin;
    public float DownMax;

    /// <summary>Returns the row for a place on the leaderboard; null if the place is better than those of all rows.</summary>
    public static MissionBoard? FindByRank(int rank) => MissionBoardDictionary.GetParamList().FirstOrDefault(row => row.RankMax <= rank);
}
