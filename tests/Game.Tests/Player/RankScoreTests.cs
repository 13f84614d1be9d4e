/*
 * Checks the scores, ranks, box rewards and robot opponents of player-versus-player matches
 * against the live PvpMatchControl singleton. The PlayerRun field supplies a running game for each
 * test, because xUnit creates a new instance of the class per test, and Dispose ends it. The tests
 * set the state they need directly, such as a score or StartGameMark, call one step of the match
 * flow and then read the state that step left behind.
 */
using Proj_pavik;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

public sealed class RankScoreTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The numbers fit an Elo rating with K = 30, cut off towards zero. At 1000 against 1400 the
    /// expected result is 1/11, so a win gives 30 * 10/11 = 27.3, which becomes 27, and a loss
    /// gives -2.7, which becomes -2.
    /// </summary>
    [Theory]
    [InlineData(1200, 1200, 15, -15)]
    [InlineData(1000, 1400, 27, -2)]
    [InlineData(1400, 1000, 2, -27)]
    public void AWinOverAStrongerOpponentGivesMoreScore(int mine, int others, int won, int lost)
    {
        (ConfigMgr.Instance.constSettingConfig.PvpK1, ConfigMgr.Instance.constSettingConfig.PvpK2) = (30, 30);
        (PvpMatchControl.MyPlayerData, PvpMatchControl.EnemyPlayerData) = (new PvpPlayerData { rankScore = mine }, new PvpPlayerData { rankScore = others });
        Assert.Equal((won, lost), (PvpMatchControl.CalMySettleScore(isWon: true), PvpMatchControl.CalMySettleScore(isWon: false)));
        // Here isWon is seen from the enemy's side, so the enemy's win mirrors the player's loss
        // and the signs swap.
        Assert.Equal((-lost, -won), (PvpMatchControl.CalEnemySettleScore(isWon: true), PvpMatchControl.CalEnemySettleScore(isWon: false)));
        // Tuples are evaluated from left to right, so the player's loss was settled after the win:
        // one failure in a row, and 2 as the mark of a loss.
        Assert.Equal((1, 2), (PvpMatchControl.GetContinuousFailCount(), PvpMatchControl.LastGameWinIsWin));
    }

    [Theory]
    [InlineData(1190, 15, 1205, true)]
    [InlineData(1205, -15, 1190, false)]
    [InlineData(10, -15, -1, false)]
    public void ReachingTheNextRankIsRecorded(int before, int change, int after, bool isHigher)
    {
        PvpMatchControl.ResetPvpRankScore(before);
        PvpMatchControl.UpdatePvpRankScore(change);
        // 10 - 15 would be -5, but the score stops at -1, which still falls into rank 1.
        Assert.Equal((after, isHigher), (PvpMatchControl.GetPvpRankScore(), PvpMatchControl.RiseRankMark));
        var rank = after switch
        {
            < 0 => 1,
            < 1200 => 2,
            _ => 3,
        };
        Assert.Equal(rank, GetRankConfigByScore(PvpMatchControl.GetPvpRankScore())?.id);
    }

    [Fact]
    public void TheFirstSixWinsOfADayBringABoxOfTheRank()
    {
        PvpMatchControl.InitPvpRankScore();
        PvpMatchControl.GetVictoryReward(isWon: false);
        Assert.Empty(PvpMatchControl.GetTempPackages());
        for (var win = 1; win <= 7; win++)
        {
            // Clearing this list makes the count below that of a single win.
            PvpMatchControl.GetTempPackages().Clear();
            PvpMatchControl.GetVictoryReward(isWon: true);
            Assert.Equal(win <= BoxesPerDay ? 3 : 0, PvpMatchControl.GetTempPackages().Count);
        }

        // The shared list of pending rewards is separate from the one cleared above, so it still
        // holds the boxes of all the wins.
        Assert.Equal(3 * BoxesPerDay, TempDataManager.Instance.GetMyTempPackages().Count);
        PvpMatchControl.PvpDailyUpdate();
        PvpMatchControl.GetVictoryReward(isWon: true);
        Assert.Equal(3, PvpMatchControl.GetTempPackages().Count);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AnUnfinishedMatchCountsAsLostAtTheNextStart()
    {
        PvpMatchControl.ResetPvpRankScore(1300);
        PvpMatchControl.StartGameMark = true;
        player.CloseAndRestart();
        // The open match costs 1300 - 1288 = 12 points once. The mark is cleared too, so the
        // second restart takes nothing more.
        Assert.Equal((1288, false, 2), (PvpMatchControl.GetPvpRankScore(), PvpMatchControl.StartGameMark, PvpMatchControl.LastGameWinIsWin));
        player.CloseAndRestart();
        Assert.Equal(1288, PvpMatchControl.GetPvpRankScore());
    }

    [Fact]
    public void ARobotIsAboutAsGoodAsThePlayer()
    {
        PvpMatchControl.MyPlayerData = new PvpPlayerData { totalRank = 10000 };
        foreach (var (score, strengths) in new[] { (0, new[] { 1, 2 }), (1000, [1, 2]), (1001, [2, 3]), (5000, [5]) })
        {
            PvpMatchControl.ResetPvpRankScore(score);
            // The robot is drawn at random, hence the repetition. Its score stays within about a
            // tenth of the player's, but scores below 1000 count as 1000: a player at 0 meets
            // robots from 890 to 1110.
            for (var i = 0; i < 20; i++)
            {
                PvpMatchControl.ConfigRobot();
                Assert.Contains(PvpMatchControl.RobotConfig!.RobotStrength, strengths);
                Assert.InRange(PvpMatchControl.EnemyPlayerData!.rankScore, 0.89 * Math.Max(score, 1000), 1.11 * Math.Max(score, 1000));
                Assert.InRange(PvpMatchControl.EnemyPlayerData.totalRank, 8700, 11100);
            }
        }
    }
}
