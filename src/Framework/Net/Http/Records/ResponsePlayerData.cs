namespace Ferrox.Net;

/// <summary>The player's data and its versions, by key.</summary>
public sealed class ResponsePlayerData : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public Dictionary<string, string>? data;
        public Dictionary<string, int> version = [];
    }
}
