namespace Ferrox.Net;

/// <summary>The versions of the player's data with the service, by key.</summary>
public sealed class ResponseDataVersion : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public Dictionary<string, int>? version;
    }
}
