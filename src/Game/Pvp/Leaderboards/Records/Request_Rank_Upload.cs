using Ferrox.Net;

namespace Proj_pavik;

/// <summary>A score for the leaderboard of an endless band.</summary>
public sealed class Request_Rank_Upload : IRequesData
{
    public string uid = "";
    public string name = "";
    public int score;
    public int category;
    public bool incr;
    public RRUDD? ext;
}
