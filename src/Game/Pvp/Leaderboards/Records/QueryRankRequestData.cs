using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request for the players who reached some levels first.</summary>
public sealed class QueryRankRequestData : IRequesData
{
    public List<string> categoryList = [];
    public int startIndex;
    public int endIndex;
}
