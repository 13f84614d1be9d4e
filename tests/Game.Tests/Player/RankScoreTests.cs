using Proj_pavik;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

public sealed class RankScoreTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static PvpMatchControl PvpMatch => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(1200, 1200, 15, -15)]
    [InlineData(1000, 1400, 27, -2)]
    [InlineData(1400, 1000, 2, -27)]
    public void AWinOverAStrongerOpponentGivesMoreScore(int mine, int others, int won, int lost)
    {
        (ConfigMgr.Instance.constSettingConfig.PvpK1, ConfigMgr.Instance.constSettingConfig.PvpK2) = (30, 30);
        (PvpMatch.MyPlayerData, PvpMatch.EnemyPlayerData) = (new PvpPlayerData { rankScore = mine }, new PvpPlayerData { rankScore = others });
        Assert.Equal((won, lost), (PvpMatch.CalMySettleScore(isWon: true), PvpMatch.CalMySettleScore(isWon: false)));
        Assert.Equal((-lost, -won), (PvpMatch.CalEnemySettleScore(isWon: true), PvpMatch.CalEnemySettleScore(isWon: false)));
        Assert.Equal((1, 2), (PvpMatch.GetContinuousFailCount(), PvpMatch.LastGameWinIsWin));
    }

    [Theory]
    [InlineData(1190, 15, 1205, true)]
    [InlineData(1205, -15, 1190, false)]
    [InlineData(10, -15, -1, false)]
    public void ReachingTheNextRankIsRecorded(int before, int change, int after, bool isHigher)
    {
        PvpMatch.ResetPvpRankScore(before);
        PvpMatch.UpdatePvpRankScore(change);
        Assert.Equal((after, isHigher), (PvpMatch.GetPvpRankScore(), PvpMatch.RiseRankMark));
        var rank = after switch
        {
            < 0 => 1,
            < 1200 => 2,
            _ => 3,
        };
        Assert.Equal(rank, GetRankConfigByScore(PvpMatch.GetPvpRankScore())?.id);
    }

    [Fact]
    public void TheFirstSixWinsOfADayBringABoxOfTheRank()
    {
        PvpMatch.InitPvpRankScore();
        PvpMatch.GetVictoryReward(isWon: false);
        Assert.Empty(PvpMatch.GetTempPackages());
        for (var win = 1; win <= 7; win++)
        {
            PvpMatch.GetTempPackages().Clear();
            PvpMatch.GetVictoryReward(isWon: true);
            Assert.Equal(win <= BoxesPerDay ? 3 : 0, PvpMatch.GetTempPackages().Count);
        }

        Assert.Equal(3 * BoxesPerDay, TempDataManager.Instance.GetMyTempPackages().Count);
        PvpMatch.PvpDailyUpdate();
        PvpMatch.GetVictoryReward(isWon: true);
        Assert.Equal(3, PvpMatch.GetTempPackages().Count);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AnUnfinishedMatchCountsAsLostAtTheNextStart()
    {
        PvpMatch.ResetPvpRankScore(1300);
        PvpMatch.StartGameMark = true;
        player.CloseAndRestart();
        Assert.Equal((1288, false, 2), (PvpMatch.GetPvpRankScore(), PvpMatch.StartGameMark, PvpMatch.LastGameWinIsWin));
        player.CloseAndRestart();
        Assert.Equal(1288, PvpMatch.GetPvpRankScore());
    }

    [Fact]
    public void ARobotIsAboutAsGoodAsThePlayer()
    {
        PvpMatch.MyPlayerData = new PvpPlayerData { totalRank = 10000 };
        foreach (var (score, strengths) in new[] { (0, new[] { 1, 2 }), (1000, [1, 2]), (1001, [2, 3]), (5000, [5]) })
        {
            PvpMatch.ResetPvpRankScore(score);
            for (var i = 0; i < 20; i++)
            {
                PvpMatch.ConfigRobot();
                Assert.Contains(PvpMatch.RobotConfig!.RobotStrength, strengths);
                Assert.InRange(PvpMatch.EnemyPlayerData!.rankScore, 0.89 * Math.Max(score, 1000), 1.11 * Math.Max(score, 1000));
                Assert.InRange(PvpMatch.EnemyPlayerData.totalRank, 8700, 11100);
            }
        }
    }
}
