namespace Ferrox.Net;

/// <summary>What has become of an account that was to end.</summary>
public sealed class ResponseLoginOut : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long timeUnReg;
        public long uid;

        /// <summary>2 when it is logged out.</summary>
        public int state;

        public string userId = "";
    }
}
