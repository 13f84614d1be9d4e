using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The way to the endless lane's leaderboards.</summary>
internal static class TopList
{
    /// <param name="answer">Hears all answers of this kind, from the first request on.</param>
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
