namespace Proj_pavik;

/// <summary>How far the player moves on the leaderboard of bots; sorted from the last places to the first.</summary>
/// <remarks>Nothing reads RankMin.</remarks>
public sealed class MissionBoard : ConfigRow
{
    public int RankMin;

    /// <summary>The first place that the row is for.</summary>
    public int RankMax;

    public float UpMin;
    public float UpMax;
    public float DownMin;
    public float DownMax;

    /// <summary>The row for a place on the leaderboard; none for places before all rows.</summary>
    public static MissionBoard? OfPlace(int place) => MissionBoardDictionary.GetParamList().FirstOrDefault(row => row.RankMax <= place);
}
