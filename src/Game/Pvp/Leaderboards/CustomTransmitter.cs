namespace Proj_pavik;

/// <summary>Asks the leaderboards of the newer ladder; each answer comes as an event.</summary>
[StandIn("player versus player")]
public sealed class CustomTransmitter
{
    // As long as there are no leaderboards, nobody stands on them, and nobody waits.
    public void SendRankDataRequest(SendRankRequestData request) => MsgDispatcher.SendMessage(MyGlobalEventType.SendRankResponse);

    public void GetRankDataRequest(GetRankRequestData request)
        => MsgDispatcher.SendMessage(MyGlobalEventType.GetRankResponse,
            new GetRankResponseData { data = new GetRankData { name = request.name, category = request.category, page = request.page, count = request.count } });

    public void PushRankRequestDataRequest(PushRankRequestData request) => MsgDispatcher.SendMessage(MyGlobalEventType.PushRankResponse);

    public void QueryRankRequestDataRequest(QueryRankRequestData request) => MsgDispatcher.SendMessage(MyGlobalEventType.QueryRankResponse, new QueryRankResponseData());
}
