/*
 * Tests the level ladder of NewInfinityControl: its groups of ten levels, the rewards of its pass,
 * the leaderboard pages and the rewards for levels that any player has reached. The constructor
 * fills the tables with small made-up rows and then initialises the control, so the expected
 * numbers follow from the rows here. Server answers are imitated by sending their messages through
 * MsgDispatcher. Rewards are coupons, whose total shows what was paid and how often.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class NewInfinityTests : IDisposable
{
    private const int CouponItemId = 7;

    private readonly GameRun game = new();

    public NewInfinityTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7,"Type":2}""");
        // Integer division forms the groups: levels 1 to 10 belong to 0, 11 to 20 to 1, and 21 to
        // 30 to 2.
        for (var level = 1; level <= 30; level++)
            AddRows(NewInfinityConfigDictionary.Instance, $$"""{"id":{{level}},"belong":{{(level - 1) / 10}}}""");
        // The amounts 1, 2, 3 and 10, 20, 30 differ so that a total tells which rewards were paid.
        AddRows(NewInfinityPassDictionary.Instance,
            """{"id":1,"sortType":1,"passLv":5,"FreeRewards":[7,1],"PayRewards":[7,10]}""",
            """{"id":2,"sortType":1,"passLv":12,"FreeRewards":[7,2],"PayRewards":[7,20]}""",
            """{"id":3,"sortType":2,"passLv":20,"FreeRewards":[7,3],"PayRewards":[7,30]}""");
        AddRows(NIPassBonusDictionary.Instance, """{"id":1,"targetLv":1,"pId":901,"TimeAdd":15}""", """{"id":2,"targetLv":2,"pId":902}""");
        AddRows(NIRankRewardDictionary.Instance, """{"id":30,"targetLv":30,"Rewards":[7,100]}""");
        // An upper end of -1 leaves the range open, so the third row covers place 11 and all after
        // it.
        AddRows(NewInfinityRankDictionary.Instance,
            """{"id":1,"rankRange":[1,1]}""",
            """{"id":2,"rankRange":[2,10]}""",
            """{"id":3,"rankRange":[11,-1],"Rewards":[7,5]}""");
        // The rows must be in place first, so that the control starts with the complete tables.
        NewInfinityControl.OnInit();
        NewInfinityControl.InitAfterLogin();
    }

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In the last case all 30 levels are passed: the current level stays 30 and the last group is
    /// shown, but the level to fly starts over at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 0)]
    [InlineData(9, 10, 10, 0)]
    [InlineData(10, 11, 11, 1)]
    [InlineData(30, 30, 1, 2)]
    public void TheLadderShowsThePlayersGroupOfTenLevels(int passed, int current, int flown, int group)
    {
        NewInfinityControl.SetNIMaxLevel(passed);
        Assert.Equal(
            (current, flown, passed < 30),
            (NewInfinityControl.GetNICurLevel(), NewInfinityControl.GetCurConfig()!.id, NewInfinityControl.CheckHasNextMission()));
        Assert.Equal(Enumerable.Range(group * 10 + 1, 10), NewInfinityControl.GetMissionConfigs().Select(static level => level.id));
    }

    [Fact]
    public void EachStepOfThePassPaysOnce()
    {
        NewInfinityControl.PassNIMission(4);
        Assert.False(NewInfinityControl.CheckPassBonusState(1));
        // Level 4 is below the first step at 5, so this claim must pay nothing and must not use up
        // the step.
        NewInfinityControl.ObtainAllReward(1);
        NewInfinityControl.PassNIMission(12);
        Assert.Equal(
            (true, false, true, false),
            (NewInfinityControl.CheckPassBonusState(1), NewInfinityControl.CheckPassBonusState(2),
                NewInfinityControl.CheckPassRewardState(1), NewInfinityControl.CheckPassRewardState(2)));
        Assert.Equal(901, NewInfinityControl.GetCurNIPassBonus()!.pId);
        StageConstData.InitData(BattleMode.NewInfinity);
        // The 15 seconds are the TimeAdd of the bonus with pId 901.
        Assert.Equal(15, StageConstData.DeadTime);
        // Takes the free part of step 2 alone. The next call has to pay the remaining 1, 10 and
        // 20, which makes 33 with these 2, and the call after it nothing.
        NewInfinityControl.ObtainPassReward(2, isFree: true, show: true);
        NewInfinityControl.ObtainAllReward(1);
        NewInfinityControl.ObtainAllReward(1);
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((33, false), (UserItemControl.I.GetItemNum(CouponItemId), NewInfinityControl.CheckPassRewardState(1)));
    }

    [Fact]
    public void RepeatingALevelKeepsTheHighestLevelReached()
    {
        NewInfinityControl.PassNIMission(30);
        NewInfinityControl.ObtainAllReward(1);
        // With all levels passed, GetCurConfig returns level 1, so this repeats the lowest level.
        // Neither it nor level 12 may lower the record of 30 or bring back claimed rewards.
        NewInfinityControl.PassNIMission(NewInfinityControl.GetCurConfig()!.id);
        NewInfinityControl.PassNIMission(12);
        Assert.Equal((30, false), (NewInfinityControl.GetNIMaxLevel(), NewInfinityControl.CheckPassRewardState(1)));
    }

    [Fact]
    public void IncompleteLeaderboardPagesKeepTheirPlaceNumbers()
    {
        ReceiveRankPage(1, new RankStruct { no = 21, score = 9 }, new RankStruct { no = 22, score = 8 });
        // The second answer for the page replaces the first: place 22 keeps its number but falls
        // back to a score of 0.
        ReceiveRankPage(1, new RankStruct { no = 21, score = 10 });
        var page = NewInfinityControl.GetRankDataList(1);
        // Pages count from 0 and hold 20 places, so page 1 runs from 21 to 40, with missing places
        // filled in.
        Assert.Equal((20, 10, 0, 22, 40), (page.Count, page[0].score, page[1].score, page[1].no, page[^1].no));
        Assert.Empty(NewInfinityControl.GetRankDataList(3));
        MsgDispatcher.SendMessage("GetRankResponse", new GetRankResponseData { data = new GetRankData { page = 3, list = null! } });
        Assert.All(NewInfinityControl.GetRankDataList(3), static place => Assert.Null(place.ext));
        // Places 501 and 11 both fall into the open range of row 3.
        Assert.Equal([1, 2, 3, 3], ((int[])[1, 5, 501, 11]).Select(NewInfinityControl.GetRankRewardIdByIndex));
    }

    [Fact]
    public void ALevelReachedByAnyPlayerUnlocksItsReward()
    {
        Assert.False(NewInfinityControl.CheckImpactRankReward());
        MsgDispatcher.SendMessage("QueryRankResponse", new QueryRankResponseData
        {
            data = new QueryRankDataParent
            {
                dataList =
                [
                    new QueryRankData { category = "NIRank-GG_30", rankList = [new QueryRankDataChild()] },
                    new QueryRankData { category = "odd" },
                ],
            },
        });
        // State 1 means that the reward can be claimed, and 2 below that it has been. The level is
        // the number at the end of the category; a category without one must do no harm.
        Assert.Equal((true, 1), (NewInfinityControl.CheckImpactRankReward(), NewInfinityControl.GetImpactRankRewardState(30)));
        NewInfinityControl.ObtainImpactRankReward(NewInfinityControl.GetRankReward(30));
        // The second claim must add nothing, so the total stays at 100.
        NewInfinityControl.ObtainImpactRankReward(NewInfinityControl.GetRankReward(30));
        TempDataManager.Instance.ObtainSaveData();
        Assert.Equal((100, 2), (UserItemControl.I.GetItemNum(CouponItemId), NewInfinityControl.GetImpactRankRewardState(30)));
    }

    private static void ReceiveRankPage(int page, params RankStruct[] places)
        => MsgDispatcher.SendMessage("GetRankResponse", new GetRankResponseData { data = new GetRankData { page = page, list = [.. places] } });
}
