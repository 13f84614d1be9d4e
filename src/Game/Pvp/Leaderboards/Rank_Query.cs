namespace Proj_pavik;

/// <summary>Asks for the best ten of an endless band; "Rank_Reveiver" brings the <see cref="Response_Rank_Query"/>.</summary>
[StandIn("player versus player")]
public static class Rank_Query
{
    // As long as there are no leaderboards, nobody stands on them, and nobody waits.
    public static void Post(string board)
        => MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query { data = new Response_Rank_Query_Data { name = board } });
}
