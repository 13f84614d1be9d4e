namespace Proj_pavik;

/// <summary>The page itself, and where the player stands.</summary>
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
