using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Sends requests to the leaderboards of the ladder. Each answer is reported by an event.</summary>
public sealed class CustomTransmitter : BaseHttpNetTransmitter
{
    private const string AccountServicePath = "mini-data";

    public override void InitProtocol()
    {
        base.InitProtocol();
        // Another service keeps the scores; only the end of its address differs. The account service keeps the lists of players who reached a level first.
        var beside = m_baseUrl.Split(AccountServicePath)[0];
        AddLeaderboardProtocol<SendRankResponseData>(
            CustomTransmitterType.SEND_RANK, beside + "mini-toplist/knock", MyGlobalEventType.SendRankResponse, static reply => reply);
        AddLeaderboardProtocol<GetRankResponseData>(
            CustomTransmitterType.GET_RANK, beside + "mini-toplist/query", MyGlobalEventType.GetRankResponse, static reply => reply.data);
        AddLeaderboardProtocol<PushRankResponseData>(
            CustomTransmitterType.Rank_Push, m_baseUrl + "/rank/push", MyGlobalEventType.PushRankResponse, static reply => reply.data);
        AddLeaderboardProtocol<QueryRankResponseData>(
            CustomTransmitterType.Rank_Query, m_baseUrl + "/rank/query", MyGlobalEventType.QueryRankResponse, static reply => reply.data);
    }

    public void SendRankDataRequest(SendRankRequestData? request) => SendHttpData(CustomTransmitterType.SEND_RANK, request);

    /// <summary>Sends the request. If the player is not logged in, an empty answer comes at once instead.</summary>
    public void GetRankRequestDataRequest(GetRankRequestData? request)
    {
        if (request is not null && LoginControl.IsOffLine())
            MsgDispatcher.SendMessage(MyGlobalEventType.GetRankResponse, new GetRankResponseData { data = CreateEmptyPage(request) });
        else
            SendHttpData(CustomTransmitterType.GET_RANK, request);
    }

    public void PushRankRequestDataRequest(PushRankRequestData? request) => SendHttpData(CustomTransmitterType.Rank_Push, request);

    /// <inheritdoc cref="GetRankRequestDataRequest"/>
    public void QueryRankRequestDataRequest(QueryRankRequestData? request)
    {
        if (request is not null && LoginControl.IsOffLine())
            MsgDispatcher.SendMessage(MyGlobalEventType.QueryRankResponse, new QueryRankResponseData());
        else
            SendHttpData(CustomTransmitterType.Rank_Query, request);
    }

    /// <summary>Sends a request; does nothing without one, or if the player is not logged in.</summary>
    public void SendHttpData(CustomTransmitterType protocol, IRequesData? request)
    {
        if (request is not null && !LoginControl.IsOffLine())
            Send((int)protocol, request);
    }

    private static GetRankData CreateEmptyPage(GetRankRequestData request)
        => new() { name = request.name, category = request.category, page = request.page, count = request.count };

    private void AddLeaderboardProtocol<T>(CustomTransmitterType protocol, string url, string told, Func<T, object?> need) where T : class
        => AddHttpProtocol((int)protocol, url, text => LeaderboardReplyDispatcher.Dispatch(told, text, need));
}
