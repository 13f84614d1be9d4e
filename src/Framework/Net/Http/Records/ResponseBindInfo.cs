namespace Ferrox.Net;

/// <summary>The account that has taken over a tourist's data.</summary>
public sealed class ResponseBindInfo : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long uid;
        public string userId = "";
        public string token = "";
    }
}
