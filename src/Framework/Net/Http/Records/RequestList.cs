namespace Ferrox.Net;

/// <summary>The request for some of the player's data, or for its versions, by key.</summary>
public sealed class RequestList : IRequesData
{
    public List<string> keys = [];
}
