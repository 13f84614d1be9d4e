namespace Ferrox.Net;

/// <summary>What users have attached to the account.</summary>
public sealed class ResponseGetAttachement : IResponseData
{
    /// <summary>None in an answer that is damaged, or tells of an error.</summary>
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
