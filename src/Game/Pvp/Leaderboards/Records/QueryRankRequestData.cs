using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Asks who reached levels first.</summary>
public sealed class QueryRankRequestData : IRequesData
{
    public List<string> categoryList = [];
    public int startIndex;
    public int endIndex;
}
