using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the leaderboard of bots, which needs no service.</summary>
public sealed class RankingControlTests : IDisposable
{
    private const int LastRank = 10000;

    private readonly PlayerRun player = new();

    private static RankingControl Ranking => RankingControl.I;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(10, 10, "0 1 2 3")]
    [InlineData(10, 9, "- 0 1 2")]
    [InlineData(10, 8, "- - 0 1")]
    [InlineData(10, 5, "- - - -")]
    [InlineData(4, 1, "- 0 1 2")]
    [InlineData(3, 2, "0 1 2 3")]
    [InlineData(2, 1, "0 1 2 3")]
    public void OvertakenBotsAreShownOnePlaceLower(int from, int to, string expected)
    {
        Ranking.SetRankTo(from);
        var before = Ranking.GetBotData();
        var after = Ranking.GetRankBotInfo(to, from);
        Assert.Equal(expected, string.Join(' ', after.Select(bot => Array.IndexOf(before, bot) is >= 0 and var place ? $"{place}" : "-")));
        Assert.Equal(4, after.Distinct().Count());
        Ranking.SetData();
        PlayDataManager.Instance.SetData(StrConst.PlayerRank, to);
        Ranking.InitAfterLogin();
        Assert.Equal(after, Ranking.GetBotData());
    }

    [Fact]
    public void ThePlayerStartsLastAndNeverLeavesTheRanking()
    {
        Assert.Equal((LastRank, 4), (Ranking.GetCurRanknum(), Ranking.GetBotData().Length));
        Ranking.RankFalldown();
        Assert.Equal(LastRank, Ranking.GetCurRanknum());
        Assert.InRange(Ranking.GetNextRankNum(), LastRank - 500, LastRank - 300);
        Ranking.SetRankTo(LastRank - 1);
        Ranking.RankFalldown();
        Assert.Equal(LastRank, Ranking.GetCurRanknum());
        Ranking.SetRankTo(1);
        Assert.Equal(1, Ranking.GetNextRankNum());
    }

    [Theory]
    [InlineData(-1, MissionFinishState.Unlock, 1)]
    [InlineData(30, MissionFinishState.GetReward, 1)]
    [InlineData(24 * 10, MissionFinishState.Unlock, 3)]
    [InlineData(24 * 10, MissionFinishState.Pass, 0)]
    public void IdleDaysLowerThePlayersRank(int hours, MissionFinishState state, int falls)
    {
        PlayDataManager.Instance.SetMissionFinishState(15210, state);
        SetDataManager.Instance.SetData(StrConst.LastGetHangupRwdTime_, (int)(DateTools.GetCurrentTotalSecond_Long() - hours * 3600));
        Ranking.SetRankTo(2000);
        Ranking.RankFalldown();
        Assert.InRange(Ranking.GetCurRanknum(), 2000 + falls * 30, 2000 + falls * 60);
    }
}
