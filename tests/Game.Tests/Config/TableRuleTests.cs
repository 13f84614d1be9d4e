/*
 * Checks the rules that pick rows or items from tables: drop pools, rank sections, bots, item
 * texts, exchanges of old items, captured rows and the loading of the configuration. The tests put
 * small rows with AddRows into the static dictionaries and then call the lookups, mostly at the
 * borders of a section and beyond them. GameRun collects the logged errors, whose number is often
 * part of the expectation, so the order of calls within a test matters.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class TableRuleTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void DropPoolsFollowJumpsAvoidRepeatsAndAlwaysEnd()
    {
        // Pool 1 has a single row of weight 0, pool 2 only jumps to pool 3, pool 3 holds items 30
        // and 31 at 3 to 1, and pool 4 jumps to itself.
        AddRows(DropPoolDictionary.Instance,
            """{"id":1,"poolid":1,"itemid":10,"itemnum":5,"weight":0}""",
            """{"id":2,"poolid":2,"jumpid":3,"weight":1}""",
            """{"id":3,"poolid":3,"itemid":30,"itemnum":1,"weight":3}""", """{"id":4,"poolid":3,"itemid":31,"itemnum":1,"weight":1}""",
            """{"id":5,"poolid":4,"jumpid":4,"weight":1}""");
        var drops = new DropPoolManager();
        drops.InitDropPool();

        Assert.Equal(new UserItemData(10, 5), drops.GetSinglePoolItem("1"));
        // Weights 3 and 1 give item 30 about 750 times in 1000 draws. The standard deviation is
        // about 14, so the range of 50 to either side rarely fails by chance.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => drops.GetSinglePoolItem(2).ID == 30), 700, 800);
        // Just neighbouring items must differ: with two items in the pool, a longer draw has to
        // repeat them in turn.
        var items = drops.GetMultPoolItem(2, 3, 2, 3);
        Assert.All(items.Zip(items.Skip(1)), pair => Assert.NotEqual(pair.First.ID, pair.Second.ID));
        Assert.Equal(2, drops.GetPoolItemsWithDiffent(3, 2).Length);
        Assert.Empty(game.Errors);

        // From here the requests cannot be met as asked: an unknown pool, a single item drawn
        // repeatedly, a pool that jumps to itself. They must still return, with item 10, row 5 or
        // a short list.
        Assert.Equal(10, drops.GetSinglePoolItem(99).ID);
        Assert.Equal([10, 10], drops.GetMultPoolItem(1, 1).Select(item => item.ID));
        Assert.Equal(5, drops.GetOneInPool(4)?.id);
        Assert.Single(drops.GetPoolItemsWithDiffent(99, 2));
        Assert.Empty(drops.GetPoolItemsWithDiffent(4, 2));
        // Counts the errors of the five calls above together, so a call added between them changes
        // the number.
        Assert.Equal(7, game.Errors.Count);
    }

    /// <summary>
    /// A section includes its lower end but not its upper one, so 1000 belongs to row 2. Scores
    /// outside the sections, -1 and 3000, get the last row. The opponents of row 2 come from row 1,
    /// while row 1 has none before it and keeps its own.
    /// </summary>
    [Theory]
    [InlineData(-1, 3, 3)]
    [InlineData(999, 1, 1)]
    [InlineData(1000, 2, 1)]
    [InlineData(3000, 3, 3)]
    public void AScoreDeterminesTheRankAndItsOpponents(int score, int rank, int opponents)
    {
        AddRows(PvpRankConfigDictionary.Instance,
            """{"id":1,"ScoreSection":[0,1000]}""", """{"id":2,"ScoreSection":[1000,2000]}""", """{"id":3,"ScoreSection":[2000,3000]}""");
        Assert.Equal(rank, PvpRankConfig.FindByScoreOrLast(score)?.id);
        Assert.Equal(opponents, PvpRankConfig.FindOpponentRank(score)?.id);
    }

    /// <summary>
    /// Here both ends of a section are included: 200050 is still row 1. A level below the first
    /// section gets row 1 from both lookups; above the last one the reward stays at row 2, but
    /// there is no badge.
    /// </summary>
    [Theory]
    [InlineData(200000, 1, 1)]
    [InlineData(200050, 1, 1)]
    [InlineData(200051, 2, 2)]
    [InlineData(200101, 2, null)]
    public void AnEndlessLevelDeterminesItsRewardAndBadge(int level, int reward, int? badge)
    {
        AddRows(EndlessRankDictionary.Instance, """{"id":1,"levelSection":[200001,200050]}""", """{"id":2,"levelSection":[200051,200100]}""");
        Assert.Equal(reward, EndlessRank.FindRewardRank(level)?.id);
        Assert.Equal(badge, EndlessRank.FindBadgeRank(level)?.id);
    }

    [Fact]
    public void RowsAreFoundByPlaceStarsAndScreen()
    {
        AddRows(NewInfinityRankDictionary.Instance, """{"id":1,"rankRange":[1,1]}""", """{"id":2,"rankRange":[2,10]}""", """{"id":3,"rankRange":[501,-1]}""");
        // Place 600 falls under the section that starts at 501 and whose end is -1.
        Assert.Equal([1, 2, 3], new[] { 1, 7, 600 }.Select(place => NewInfinityRank.FindByRankOrLast(place)!.id));
        AddRows(MissionBoardDictionary.Instance, """{"id":1,"RankMax":100}""", """{"id":2,"RankMax":10}""");
        // RankMax works as a lower border: 100 reaches row 1, 99 only row 2, and 9 none.
        Assert.Equal([1, 2, null], new[] { 100, 99, 9 }.Select(place => MissionBoard.FindByRank(place)?.id));
        AddRows(StarCollectDictionary.Instance, """{"id":1,"star":10}""", """{"id":2,"star":30}""");
        // The highest row whose stars are reached counts, so 29 stars still give the row for 10.
        Assert.Equal([null, 1, 2], new[] { 9, 29, 100 }.Select(stars => StarCollect.FindByStars(stars)?.id));
        AddRows(JumpUICheckDictionary.Instance, """{"id":40,"EnumCount":5,"LevelLimit":1002}""", """{"id":6,"EnumCount":5}""");
        Assert.Equal([40, null], new[] { UIEnum.ShopUI, UIEnum.EquipmentUI }.Select(screen => JumpUICheck.FindByScreen(screen)?.id));
    }

    [Fact]
    public void RobotStrengthAndBotsAreDrawnFromTheTables()
    {
        Assert.Equal(1, new PvpRankConfig().PickRobotStrength());
        Assert.Equal(3, new PvpRankConfig { Matchs = [3, 5] }.PickRobotStrength());
        AddRows(BotConfigDictionary.Instance, """{"id":1}""", """{"id":2}""", """{"id":3}""");
        // Five bots are asked for but there are three rows: the first three must all be different,
        // and the rest are filled up with repeats.
        Assert.Equal([1, 2, 3], BotRankHelper.GetSomeBotConfig(5).Take(3).Select(bot => bot.id).Order());
        Assert.Equal(5, BotRankHelper.GetSomeBotConfig(5).Length);
    }

    [Fact]
    public void ItemsAreReadFromTextsAndLists()
    {
        // An empty entry and one with only two of the three numbers are left out without an error.
        Assert.Equal([new(1001, 5, 30)], ItemDropHelper.Parse("1001-5-30;;9-1"));
        // The numbers are read in pairs of ID and amount; the 9 at the end has no partner and is
        // dropped.
        Assert.Equal([new(7, 3), new(8, 1)], ItemDropHelper.TwoValue2Item([7, 3, 8, 1, 9]));
        // Each ID is kept once with the amount 1, whatever amounts were listed: item 7 stands
        // there with 3 and 9.
        Assert.Equal([new(7, 1), new(8, 1)], ItemDropHelper.TowValue2ItemWithoutSame([7, 3, 8, 1, 7, 9]));
        Assert.Equal([new(7, 1)], ItemDropHelper.ParseToUserItemDataWithoutSame("7-3-1;7-1"));
        Assert.Empty(game.Errors);
        // An amount that is no number costs only its own entry, and one error that quotes it.
        Assert.Equal([new(7, 3)], ItemDropHelper.ParseToUserItemData("7-3;8-many"));
        Assert.Single(game.Errors, line => line.Contains("8-many"));
        // A single amount fills both ends of the range, so "1002-3" becomes 3 to 3. Entries
        // without an amount or with an unreadable one are left out.
        Assert.Equal([new(1001, 5, 10), new(1002, 3, 3)], ItemDropHelper.ParseRewardList("1001-5-10;1001-x;1002-3;1003;1004-1-x"));
    }

    [Fact]
    public void OldItemsTurnIntoNewOnes()
    {
        AddRows(STRItemDictionary.Instance, """{"id":5}""", """{"id":6}""");
        // The numbers come in fours: old item, how many of it make one exchange, new item, and its
        // amount. With useUp false the listed amounts are returned as they are, so even the 0 does
        // no harm.
        Assert.Equal([new(6, 2), new(7, 1)], ItemDropHelper.TransItemToNew([5, 10, 6, 2, 5, 0, 7, 1], useUp: false));
        UserItemControl.I.OnlyAddItem(5, 25);
        // 25 old items at 10 per exchange count as three, because the remaining 5 are rounded up:
        // 3 times 2 of item 6 and 3 times 1 of item 7. Both exchanges reckon with the full 25, and
        // the stock ends at 0.
        Assert.Equal([new(6, 6), new(7, 3)], ItemDropHelper.TransItemToNew([5, 10, 6, 2, 5, 10, 7, 1], useUp: true));
        Assert.Equal(0, UserItemControl.I.GetItemNum(5));
    }

    [Fact]
    public void CapturedTableRowsAreRestoredAfterARestart()
    {
        AddRows(StageDictionary.Instance, """{"id":1001,"SceneName":"Battle"}""", """{"id":1002}""");
        StageDictionary.OpenCollect = true;
        // Row 1001 is requested twice but must be captured once, hence two captured rows.
        foreach (var id in (int[])[1001, 1002, 1001])
            StageDictionary.GetNewParam(id);
        StageDictionary.OpenCollect = false;
        var captured = BigTableCollector.Instance.LogToTable();
        Assert.Equal([(300001, 3), (300002, 3)], captured.Select(row => (row.id, row.JType)));

        // The restart empties the stage table, so the two rows found afterwards can only come from
        // the captured ones.
        game.Restart();
        // The additional row with unreadable JSON must cost one error and not keep the others from
        // being restored.
        AddRows(FirstBattleTableDictionary.Instance, [.. captured.Select(row => JsonFieldSerializer.Write(row)), """{"id":1,"JType":3,"json":"nonsense"}"""]);
        BigTableCollector.Instance.SetData();
        Assert.Equal("Battle", StageDictionary.GetParam(1001)?.SceneName);
        Assert.Equal(2, StageDictionary.GetParamList().Count);
        Assert.Single(game.Errors);
    }

    [Fact]
    public void TheGameStartsWithoutReadableConstants()
    {
        // The JSON of the constants breaks off in the middle. Loading must still finish, with
        // EnergyMax at 0, one error, and the other configurations read normally.
        game.LoadConfiguration(
            ("ConstSettingConfig", """{"EnergyMax":"""),
            ("AppNotifyConfig", """{"Datas":[{"id":4,"classType":3}]}"""),
            ("NotifyItemSetDataConfig", """{"Datas":[]}"""));
        var isDone = false;
        ConfigMgr.Instance.OnLoadFinish = () => isDone = true;
        ConfigMgr.Instance.Initialize();
        Assert.False(isDone);
        // Loading advances only with frames and updates of the resource module, and 20 rounds are
        // the limit for a callback that never comes.
        for (var i = 0; i < 20 && !isDone; i++)
        {
            game.RunFrames();
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        }

        Assert.True(isDone);
        Assert.Equal(3, ConfigMgr.Instance.dicAppNotify[4].classType);
        Assert.Equal(0, ConfigMgr.Instance.constSettingConfig.EnergyMax);
        Assert.Single(game.Errors, line => line.Contains("ConstSettingConfig"));
    }
}
