namespace Ferrox.Net;

/// <summary>An answer with the player's data and its versions, by key.</summary>
public sealed class ResponsePlayerData : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public Dictionary<string, string>? data;
        public Dictionary<string, int> version = [];
    }
}
