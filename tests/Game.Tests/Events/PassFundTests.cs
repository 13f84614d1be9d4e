/*
 * Tests a fund that pays rewards by rows as the player wins missions, on a free track and on a
 * medium and a large track that must be bought. Missions are won through
 * PassCheckTests.WinMissionsUpTo, and the fund's static state is then read directly or changed
 * through its window. Rows are counted from 1.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;
using static Proj_pavik.PassFundControl;

namespace Pavik.Game.Tests;

public sealed class PassFundTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The bar reaches a row at the middle of its sixth: mission 1005 gives 0.5 and 1010 gives 1.5.
    /// Between rows it grows evenly, so 2002, two of the five missions from 1010 to 2005, gives 1.5
    /// + 0.4 = 1.9. Before the first row it stays at 0, and the last mission fills it.
    /// </summary>
    [Theory]
    [InlineData(1004, 0)]
    [InlineData(1005, 0.5f)]
    [InlineData(1010, 1.5f)]
    [InlineData(2002, 1.9f)]
    [InlineData(2005, 2.5f)]
    [InlineData(3010, 6)]
    public void TheFundsProgressBarFollowsTheWonMissions(int lastMission, float rows)
    {
        PassCheckTests.WinMissionsUpTo(lastMission);
        Assert.Equal(rows / 6, GetMissionProgress(), 0.0001f);
    }

    [Fact]
    public void AFundRowPaysOnceForEachTrackThatThePlayerOwns()
    {
        // Mission 2002 reaches rows 1 and 2 but not row 3.
        PassCheckTests.WinMissionsUpTo(2002);
        Diamonds.GiveToPlayer(2000);
        Assert.True(PassCheckTests.NeedsAttention(RedDotType.PassFund));
        Assert.Equal(
            (ClaimableState, LockedState, LockedState, LockedState),
            (GetItemState(1, FreeTrack), GetItemState(1, MediumTrack), GetItemState(1, LargeTrack), GetItemState(3, FreeTrack)));
        Assert.Equal(
            (true, false, false, false),
            (TryGetReward(1, FreeTrack), TryGetReward(1, FreeTrack), TryGetReward(1, LargeTrack), TryGetReward(3, FreeTrack)));
        TempDataManager.Instance.ObtainSaveData();

        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        FerroxEntry.GetModule<UIModule>().Show<PassFundUI>();
        player.Game.Press<PassFundUI>("btn_UnlockL");
        Assert.Equal((diamonds - 1200, true, false), (UserItemControl.I.GetItemNum(Diamonds), StateL, StateM));
        player.Game.Press<PassFundUI>("btn_getAllRewards");
        TempDataManager.Instance.ObtainSaveData();
        // Compares the whole stock with the reward's amount, which holds as long as the player
        // owned none of these items before and no two of the rewards share one.
        foreach (var (row, track) in ((int, int)[])[(1, LargeTrack), (2, FreeTrack), (2, LargeTrack)])
            Assert.Equal((ClaimedState, GetReward(row, track).Num), (GetItemState(row, track), UserItemControl.I.GetItemNum(GetReward(row, track).ID)));
        // The medium track is still locked, and its unpaid rewards must not light the badge.
        Assert.False(CheckRewardCanGet() || PassCheckTests.NeedsAttention(RedDotType.PassFund));
    }

    [Fact]
    public void TheFundTracksContainTheirPromisedTotals()
        => Assert.Equal((22, 45), (SumRewards(MediumTrack), SumRewards(LargeTrack)));

    private static int SumRewards(int track) => Enumerable.Range(1, funds.Count).Sum(row => GetReward(row, track).Num);
}
