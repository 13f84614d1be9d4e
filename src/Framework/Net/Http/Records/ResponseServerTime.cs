namespace Ferrox.Net;

/// <summary>An answer with the time of the service's clock.</summary>
public sealed class ResponseServerTime : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        /// <summary>The time in milliseconds since 1970.</summary>
        public long nowTime;
    }
}
