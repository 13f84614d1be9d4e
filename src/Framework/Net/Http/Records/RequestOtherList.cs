namespace Ferrox.Net;

/// <summary>Asks for the data of another player.</summary>
public sealed class RequestOtherList : IRequesData
{
    public long uid;
    public List<string> keys = [];
}
