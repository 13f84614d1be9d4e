using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Asks for a page of an endless band's leaderboard.</summary>
public sealed class Request_Rank_Query : IRequesData
{
    public string uid = "";
    public string name = "";
    public int category;
    public int page;
    public int count;
    public int offset;
}
