namespace Ferrox.Net;

/// <summary>The request for the data of another player.</summary>
public sealed class RequestOtherList : IRequesData
{
    public long uid;
    public List<string> keys = [];
}
