using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Sends requests to the leaderboards of the endless levels.</summary>
internal static class EndlessLeaderboardClient
{
    /// <param name="answer">Called with each answer to requests of this kind. Only the callback of the first request is kept.</param>
    public static void Send(HttpProtocolType protocol, string path, IRequesData request, Action<string> answer)
    {
        var id = (int)protocol;
        if (HttpUrl.GetUrl(id) is null)
        {
            HttpUrl.AddUrl(id, ServerControl.GetFullURL(path), isBelowBase: false);
            HttpNetAcion.SetResponseActcion(id, answer);
        }

        HttpManager.Instance.Send(id, request);
    }
}
