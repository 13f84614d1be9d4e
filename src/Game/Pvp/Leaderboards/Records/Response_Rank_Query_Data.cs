namespace Proj_pavik;

/// <summary>A leaderboard of the endless levels, and the player's own place.</summary>
public sealed class Response_Rank_Query_Data
{
    public string name = "";
    public int category;
    public int page;
    public int count;
    public int offset;
    public int no;
    public List<RRQDD> list = [];
}
