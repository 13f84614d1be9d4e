namespace Ferrox.Net;

/// <summary>Saves the player's data, by key.</summary>
public sealed class RequestSendGameData : IRequesData
{
    public Dictionary<string, string> Datas = [];
}
