namespace Ferrox.Net;

/// <summary>Asks for the player's data, or its versions, by key.</summary>
public sealed class RequestList : IRequesData
{
    public List<string> keys = [];
}
