using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request for a page of a leaderboard of the endless levels.</summary>
public sealed class Request_Rank_Query : IRequesData
{
    public string uid = "";
    public string name = "";
    public int category;
    public int page;
    public int count;
    public int offset;
}
