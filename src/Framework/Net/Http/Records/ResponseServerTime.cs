namespace Ferrox.Net;

/// <summary>What the service's clock says.</summary>
public sealed class ResponseServerTime : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        /// <summary>Milliseconds since 1970.</summary>
        public long nowTime;
    }
}
