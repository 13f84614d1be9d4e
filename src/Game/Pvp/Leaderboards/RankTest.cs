namespace Proj_pavik;

/// <summary>Tries the leaderboards from the buttons of a scene for tests.</summary>
public sealed class RankTest : Component
{
    public void TestRank_Query(string board) => Rank_Query.Post(board);

    public void TestRank_Upload(int score, string board) => Rank_Upload.Post(score, board);
}
