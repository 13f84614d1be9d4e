namespace Ferrox.Net;

/// <summary>The data of another player, by key.</summary>
public sealed class ResponseOtherPlayerData : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long uid;
        public Dictionary<string, string> data = [];
    }
}
