namespace Proj_pavik;

/// <summary>The player who holds a place on a leaderboard.</summary>
public sealed class RankExtendedData
{
    public string nick = "";
    public string avatar = "";
    public int level;
    public string uid = "";
}
