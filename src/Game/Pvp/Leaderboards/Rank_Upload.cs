namespace Proj_pavik;

/// <summary>Tells an endless band's leaderboard of the player's score.</summary>
[StandIn("player versus player")]
public static class Rank_Upload
{
    public static void Post(int score, string board) { }
}
