using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request that sends a score to a leaderboard of the endless levels.</summary>
public sealed class Request_Rank_Upload : IRequesData
{
    public string uid = "";
    public string name = "";
    public int score;
    public int category;
    public bool incr;
    public RRUDD? ext;
}
