using Proj_pavik;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

public sealed class RankScoreTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static PvpMatchControl Match => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(1200, 1200, 15, -15)]
    [InlineData(1000, 1400, 27, -2)]
    [InlineData(1400, 1000, 2, -27)]
    public void AWinOverAStrongerOpponentGivesMoreScore(int mine, int others, int won, int lost)
    {
        (ConfigMgr.Instance.constSettingConfig.PvpK1, ConfigMgr.Instance.constSettingConfig.PvpK2) = (30, 30);
        (Match.MyPlayerData, Match.EnemyPlayerData) = (new PvpPlayerData { rankScore = mine }, new PvpPlayerData { rankScore = others });
        Assert.Equal((won, lost), (Match.CalMySettleScore(isWon: true), Match.CalMySettleScore(isWon: false)));
        Assert.Equal((-lost, -won), (Match.CalEnemySettleScore(isWon: true), Match.CalEnemySettleScore(isWon: false)));
        Assert.Equal((1, 2), (Match.GetContinuousFailCount(), Match.LastGameWinIsWin));
    }

    [Theory]
    [InlineData(1190, 15, 1205, true)]
    [InlineData(1205, -15, 1190, false)]
    [InlineData(10, -15, -1, false)]
    public void ReachingTheNextRankIsRecorded(int before, int change, int after, bool isHigher)
    {
        Match.ResetPvpRankScore(before);
        Match.UpdatePvpRankScore(change);
        Assert.Equal((after, isHigher), (Match.GetPvpRankScore(), Match.RiseRankMark));
        var rank = after switch
        {
            < 0 => 1,
            < 1200 => 2,
            _ => 3,
        };
        Assert.Equal(rank, GetRankConfigByScore(Match.GetPvpRankScore())?.id);
    }

    [Fact]
    public void TheFirstSixWinsOfADayBringABoxOfTheRank()
    {
        Match.InitPvpRankScore();
        Match.GetVictoryReward(isWon: false);
        Assert.Empty(Match.GetTempPackages());
        for (var win = 1; win <= 7; win++)
        {
            Match.GetTempPackages().Clear();
            Match.GetVictoryReward(isWon: true);
            Assert.Equal(win <= BoxesOfDay ? 3 : 0, Match.GetTempPackages().Count);
        }

        Assert.Equal(3 * BoxesOfDay, TempDataManager.Instance.GetMyTempPackages().Count);
        Match.PvpDailyUpdate();
        Match.GetVictoryReward(isWon: true);
        Assert.Equal(3, Match.GetTempPackages().Count);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AnUnfinishedMatchCountsAsLostAtTheNextStart()
    {
        Match.ResetPvpRankScore(1300);
        Match.StartGameMark = true;
        player.Return();
        Assert.Equal((1288, false, 2), (Match.GetPvpRankScore(), Match.StartGameMark, Match.LastGameWinIsWin));
        player.Return();
        Assert.Equal(1288, Match.GetPvpRankScore());
    }

    [Fact]
    public void ARobotIsAboutAsGoodAsThePlayer()
    {
        Match.MyPlayerData = new PvpPlayerData { totalRank = 10000 };
        foreach (var (score, strengths) in new[] { (0, new[] { 1, 2 }), (1000, [1, 2]), (1001, [2, 3]), (5000, [5]) })
        {
            Match.ResetPvpRankScore(score);
            for (var i = 0; i < 20; i++)
            {
                Match.ConfigRobot();
                Assert.Contains(Match.RobotConfig!.RobotStrength, strengths);
                Assert.InRange(Match.EnemyPlayerData!.rankScore, 0.89 * Math.Max(score, 1000), 1.11 * Math.Max(score, 1000));
                Assert.InRange(Match.EnemyPlayerData.totalRank, 8700, 11100);
            }
        }
    }
}
