namespace Proj_pavik;

/// <summary>Sends requests to the leaderboards when somebody presses the buttons of a test scene.</summary>
public sealed class RankTest : Component
{
    public void TestRank_Query(string board) => Rank_Query.Post(board);

    public void TestRank_Upload(int score, string board) => Rank_Upload.Post(score, board);
}
