using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request for a page of a leaderboard.</summary>
public sealed class GetRankRequestData : IRequesData
{
    public string name = "";
    public int category;
    public string uid = "";
    public string offset = "";
    public int page;
    public int count;
}
