namespace Proj_pavik;

/// <summary>
/// Asks the server for the ten best players of a group in the endless levels.
/// The event "Rank_Reveiver" brings the answer, a <see cref="Response_Rank_Query"/>.
/// </summary>
public static class Rank_Query
{
    private const int MaxEntries = 10;

    /// <summary>Sends the request. If the player is not logged in, an empty answer comes at once instead.</summary>
    public static void Post(string board)
    {
        if (LoginControl.IsOffLine())
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query { data = new Response_Rank_Query_Data { name = board } });
            return;
        }

        var request = new Request_Rank_Query { uid = ServerControl.GetUID(), name = board, category = (int)RankCategory.Total, count = MaxEntries };
        EndlessLeaderboardClient.Send(HttpProtocolType.Rank_Query, "mini-toplist/query", request,
            static text => LeaderboardReplyDispatcher.Dispatch<Response_Rank_Query>(MyGlobalEventType.Rank_Reveiver, text, static reply => reply.data));
    }
}
