using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>An answer with the account to which a tourist's data belongs from now on.</summary>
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
