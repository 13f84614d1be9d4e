using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The account that a tourist's data belongs to from now on.</summary>
public sealed class ResponseCutoverLoginData : IResponseData
{
    public Data? data;

    public sealed class Data
    {
        public long uid;
        public string? userId;
        public string? token;
        public string? param;
        public string? lobbyHost;
    }
}
