namespace Proj_pavik;

/// <summary>The player whose score is sent to a leaderboard of the endless levels.</summary>
public sealed class RRUDD
{
    public string nickName = "";
    public int score;
    public string uid = "";
}
