namespace Ferrox.Net;

/// <summary>The request to save the player's data, by key.</summary>
public sealed class RequestSendGameData : IRequesData
{
    public Dictionary<string, string> Datas = [];
}
