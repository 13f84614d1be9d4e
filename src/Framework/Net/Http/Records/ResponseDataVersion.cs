namespace Ferrox.Net;

/// <summary>An answer with the versions of the player's data on the service, by key.</summary>
public sealed class ResponseDataVersion : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public Dictionary<string, int>? version;
    }
}
