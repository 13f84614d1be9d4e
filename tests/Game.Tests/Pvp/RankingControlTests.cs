/*
 * Checks which four bots RankingControl shows around the player, and how far the player's rank
 * falls. The tests set a rank through the singleton, trigger one change and compare the result
 * with the state before. Falls and next ranks are drawn from a range, so those assertions check
 * bounds instead of exact numbers.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the leaderboard of bots, which needs no service.</summary>
public sealed class RankingControlTests : IDisposable
{
    private const int LastRank = 10000;

    private readonly PlayerRun player = new();

    private static RankingControl RankingControl => RankingControl.I;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Each digit is the bot's earlier index and a dash is a new bot. Climbing from 10 to 8 brings
    /// in two and pushes two out. Ranks 1 to 3 share the same four bots, so 4 to 1 shifts by only
    /// one.
    /// </summary>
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
        RankingControl.SetRankTo(from);
        var before = RankingControl.GetBotData();
        var after = RankingControl.GetRankBotInfo(to, from);
        Assert.Equal(expected, string.Join(' ', after.Select(bot => Array.IndexOf(before, bot) is >= 0 and var place ? $"{place}" : "-")));
        Assert.Equal(4, after.Distinct().Count());
        // Saving, changing the stored rank and logging in again must give the same four bots,
        // newcomers included.
        RankingControl.SetData();
        PlayDataManager.Instance.SetData(StrConst.PlayerRank, to);
        RankingControl.InitAfterLogin();
        Assert.Equal(after, RankingControl.GetBotData());
    }

    [Fact]
    public void ThePlayerStartsLastAndNeverLeavesTheRanking()
    {
        Assert.Equal((LastRank, 4), (RankingControl.GetCurRanknum(), RankingControl.GetBotData().Length));
        RankingControl.RankFalldown();
        Assert.Equal(LastRank, RankingControl.GetCurRanknum());
        Assert.InRange(RankingControl.GetNextRankNum(), LastRank - 500, LastRank - 300);
        // One place above the end, a fall of 30 or more has to stop at the last rank.
        RankingControl.SetRankTo(LastRank - 1);
        RankingControl.RankFalldown();
        Assert.Equal(LastRank, RankingControl.GetCurRanknum());
        RankingControl.SetRankTo(1);
        Assert.Equal(1, RankingControl.GetNextRankNum());
    }

    /// <summary>
    /// One fall costs 30 to 60 places. Ten idle days count as three falls, a reward time one hour
    /// ahead still counts as one, and a passed mission 15210 prevents falling.
    /// </summary>
    [Theory]
    [InlineData(-1, MissionFinishState.Unlock, 1)]
    [InlineData(30, MissionFinishState.GetReward, 1)]
    [InlineData(24 * 10, MissionFinishState.Unlock, 3)]
    [InlineData(24 * 10, MissionFinishState.Pass, 0)]
    public void IdleDaysLowerThePlayersRank(int hours, MissionFinishState state, int falls)
    {
        PlayDataManager.Instance.SetMissionFinishState(15210, state);
        SetDataManager.Instance.SetData(StrConst.LastGetHangupRwdTime_, (int)(DateTools.GetCurrentTotalSecond_Long() - hours * 3600));
        RankingControl.SetRankTo(2000);
        RankingControl.RankFalldown();
        Assert.InRange(RankingControl.GetCurRanknum(), 2000 + falls * 30, 2000 + falls * 60);
    }
}
