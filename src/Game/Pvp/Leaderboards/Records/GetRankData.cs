namespace Proj_pavik;

/// <summary>A page of a leaderboard, and the player's own place.</summary>
public sealed class GetRankData
{
    public int no;
    public int score;
    public int offset;
    public string name = "";
    public int count;
    public int page;
    public int category;
    public List<RankStruct> list = [];
}
