namespace Ferrox.Net;

/// <summary>An answer with the account that has taken over a tourist's data.</summary>
public sealed class ResponseBindInfo : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long uid;
        public string userId = "";
        public string token = "";
    }
}
