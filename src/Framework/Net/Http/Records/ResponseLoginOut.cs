namespace Ferrox.Net;

/// <summary>The answer to the request to give up the account.</summary>
public sealed class ResponseLoginOut : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public long timeUnReg;
        public long uid;

        /// <summary>The state of the account; 2 means that the player has given it up.</summary>
        public int state;

        public string userId = "";
    }
}
