namespace Proj_pavik;

/// <summary>Asks for the best ten of an endless band; "Rank_Reveiver" brings the <see cref="Response_Rank_Query"/>.</summary>
public static class Rank_Query
{
    private const int MostPlaces = 10;

    /// <summary>Who is not logged in finds nobody there, at once.</summary>
    public static void Post(string board)
    {
        if (LoginControl.IsOffLine())
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query { data = new Response_Rank_Query_Data { name = board } });
            return;
        }

        var request = new Request_Rank_Query { uid = ServerControl.GetUID(), name = board, category = (int)RankCategory.Total, count = MostPlaces };
        TopList.Send(HttpProtocolType.Rank_Query, "mini-toplist/query", request,
            static text => LeaderboardReply.Tell<Response_Rank_Query>(MyGlobalEventType.Rank_Reveiver, text, static reply => reply.data));
    }
}
