namespace Ferrox.Net;

/// <summary>An answer with the data of another player, by key.</summary>
public sealed class ResponseOtherPlayerData : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long uid;
        public Dictionary<string, string> data = [];
    }
}
