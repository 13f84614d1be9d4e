namespace Ferrox.Net;

/// <summary>An answer with the texts that users have attached to the account.</summary>
public sealed class ResponseGetAttachement : IResponseData
{
    /// <summary>The content of the answer; null if the answer is damaged or reports an error.</summary>
    public Data? data;

    public sealed class Data
    {
        public List<UserAttachmentInfo> list = [];
    }

    public sealed class UserAttachmentInfo
    {
        public string attachment = "";
        public string userId = "";
    }
}
