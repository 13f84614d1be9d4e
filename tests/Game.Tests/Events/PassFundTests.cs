using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;
using static Proj_pavik.PassFundControl;

namespace Pavik.Game.Tests;

public sealed class PassFundTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(1004, 0)]
    [InlineData(1005, 0.5f)]
    [InlineData(1010, 1.5f)]
    [InlineData(2002, 1.9f)]
    [InlineData(2005, 2.5f)]
    [InlineData(3010, 6)]
    public void TheFundsProgressBarFollowsTheWonMissions(int lastMission, float rows)
    {
        PassCheckTests.WinUpTo(lastMission);
        Assert.Equal(rows / 6, GetMissionProgress(), 0.0001f);
    }

    [Fact]
    public void AFundRowPaysOnceForEachTrackThatThePlayerOwns()
    {
        PassCheckTests.WinUpTo(2002);
        Diamonds.Hold(2000);
        Assert.True(PassCheckTests.IsLit(RedDotType.PassFund));
        Assert.Equal((Waiting, Closed, Closed, Closed), (GetItemState(1, Free), GetItemState(1, M), GetItemState(1, L), GetItemState(3, Free)));
        Assert.Equal((true, false, false, false), (TryGetReward(1, Free), TryGetReward(1, Free), TryGetReward(1, L), TryGetReward(3, Free)));
        TempDataManager.Instance.ObtainSaveData();

        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        FerroxEntry.GetModule<UIModule>().Show<PassFundUI>();
        player.Game.Press<PassFundUI>("btn_UnlockL");
        Assert.Equal((diamonds - 1200, true, false), (UserItemControl.I.GetItemNum(Diamonds), StateL, StateM));
        player.Game.Press<PassFundUI>("btn_getAllRewards");
        TempDataManager.Instance.ObtainSaveData();
        foreach (var (row, track) in ((int, int)[])[(1, L), (2, Free), (2, L)])
            Assert.Equal((Taken, GetReward(row, track).Num), (GetItemState(row, track), UserItemControl.I.GetItemNum(GetReward(row, track).ID)));
        Assert.False(CheckRewardCanGet() || PassCheckTests.IsLit(RedDotType.PassFund));
    }

    [Fact]
    public void TheFundTracksContainTheirPromisedTotals()
        => Assert.Equal((22, 45), (Sum(M), Sum(L)));

    private static int Sum(int track) => Enumerable.Range(1, funds.Count).Sum(row => GetReward(row, track).Num);
}
