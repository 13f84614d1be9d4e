/*
 * Checks how the contents of supply boxes and the goods on offer are chosen from the tables. The
 * constructor adds small tables in which each drop pool holds a single item, so the item ids in a
 * result show which pool was used. The tests then set the counters for opened boxes, luck points
 * or watched videos, and call StoreControl directly without any window. DescribeItems turns a list
 * of items into a short text that can be compared.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class SupplyDrawTests : IDisposable
{
    private const string OpenedCounterKey = "Opened";
    /// <summary>
    /// The number at the end is the id of the last supply row added below, the one for the small
    /// equipment box.
    /// </summary>
    private const string LuckCounterKey = "EquipmentBoxLuckyValue_101";

    private readonly GameRun game = new();

    public SupplyDrawTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":1,"Rate":1}""", """{"id":2,"Rate":2}""", """{"id":3,"Rate":3}""", """{"id":9,"Rate":9}""");
        AddRows(DropPoolDictionary.Instance,
            """{"id":1,"poolid":1,"itemid":1,"itemnum":1,"weight":1,"LuckyPoint":5}""",
            """{"id":2,"poolid":2,"itemid":2,"itemnum":1,"weight":1,"LuckyPoint":-1}""",
            """{"id":9,"poolid":9,"itemid":9,"itemnum":1,"weight":1}""");
        // Must follow the new pool rows, because the pools are built from them.
        UserItemControl.I.DropPoolManager.InitDropPool();
        // Two stages: the first starts at 10 opened boxes or mission 2005, the second at 30 or
        // mission 3005. Only the first has a luck limit, at 20 points, and a pool for it.
        AddRows(SupplyInfoExDictionary.Instance,
            """{"id":1,"TimeLimit":10,"MissionLimit":2005,"DropPool":1,"LuckyValue":20,"LuckyPool":9}""",
            """{"id":2,"TimeLimit":30,"MissionLimit":3005,"DropPool":2}""");
        const string Rewards = """
            "BaseRewards":[{"ItemKey":3,"ItemNum":1},{"ItemKey":2,"ItemNum":1,"ItemWeight":5},{"ItemKey":1,"ItemNum":1,"ItemWeight":5}]
            """;
        // Every third box of row 1 takes one of its rewards from row 4, which is ten pieces of
        // item 9. The rows 2 and 101 share one counter and the same two stages.
        AddRows(SupplyInfoDictionary.Instance,
            $$"""{"id":1,"boxReward":[5,1],"boxUpdate":3,"updateId":4,{{Rewards}} }""",
            """{"id":4,"BaseRewards":[{"ItemKey":9,"ItemNum":10,"ItemWeight":1}]}""",
            $$"""{"id":2,"Count":"Opened","Extention":[1,2],{{Rewards}} }""",
            $$"""{"id":101,"Count":"Opened","Extention":[1,2],{{Rewards}} }""");
    }

    private static StoreControl StoreControl => StoreControl.I;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(9, 1001, "3 different", "3 different", null)]
    [InlineData(10, 1001, "1 1 1 1", "1 1 1 1", 2)]
    [InlineData(9, 2005, "3 different", "1 1 1 1", 2)]
    [InlineData(30, 1001, "2 2 2 2", "2 2 2 2", null)]
    [InlineData(10, 3005, "1 1 1 1", "2 2 2 2", null)]
    public void BoxContentsDependOnOpenedBoxesAndMissions(int opened, int mission, string supplies, string equipment, int? next)
    {
        PlayDataControl.I.SetData(OpenedCounterKey, opened);
        AddRows(ChapterDictionary.Instance, $$"""{"id":1,"Missions":[{{mission}}]}""");
        // The mission only has to be unlocked, not won, to count for the stage. It counts for
        // equipment boxes alone: with 9 boxes and mission 2005, the supply box still gives its
        // three basic items.
        PlayDataManager.Instance.SetMissionFinishState(mission, MissionFinishState.Unlock);
        // The call asks for four things, although the table gives the box only three.
        Assert.Equal(supplies, DescribeItems(StoreControl.GetSupplyReward(SupplyType.Advanced, 4)));
        Assert.Equal(
            equipment,
            DescribeItems(StoreControl.GetEquipBoxSupplyReward(SupplyType.EquipmentBoxSmall, 4).ConvertAll(static item => item.ID == 9 ? new(1, 1) : item)));
        // There is no next stage after the last one, and none is reported before the first one is
        // reached either.
        Assert.Equal(next, StoreControl.GetNextEquipSupplyInfoEx(SupplyType.EquipmentBoxSmall)?.id);
    }

    [Theory]
    [InlineData(10, 0, 3, "1 1 1", 15)]
    [InlineData(10, 5, 3, "1 1 9", 0)]
    [InlineData(30, 19, 2, "2 2", 0)]
    public void EnoughLuckPointsReplaceTheMostCommonItem(int opened, int before, int count, string items, int after)
    {
        PlayDataControl.I.SetData(OpenedCounterKey, opened);
        PlayDataControl.I.SetData(LuckCounterKey, before);
        // From 5 points, three draws reach 5 + 15 = 20, so the last item is replaced and the
        // points return to 0. From 0 they reach just 15. In the second stage LuckyPoint is -1,
        // which clears the 19 points instead of lowering them to 17.
        Assert.Equal(items, DescribeItems(StoreControl.GetEquipBoxSupplyReward(SupplyType.EquipmentBoxSmall, count)));
        Assert.Equal(after, PlayDataControl.I.GetData(LuckCounterKey));
    }

    [Fact]
    public void EveryThirdBoxContainsTheGuaranteedReward()
    {
        var counts = new List<int>();
        for (var box = 0; box < 6; box++)
        {
            var waiting = TempDataManager.Instance.GetMyTempPackages();
            // This is the list that the draw itself fills, so clearing it leaves only the rewards
            // of the current box to count.
            waiting.Clear();
            StoreControl.DrawOneSupplyBox(SupplyType.Free);
            Assert.Equal(3, waiting.Count);
            counts.Add(waiting.Sum(static package => package.mItemNum));
        }

        // A normal box holds three single pieces. In the third and sixth, one of them becomes ten
        // pieces: 1 + 1 + 10 = 12.
        Assert.Equal([3, 3, 12, 3, 3, 12], counts);
        // No row was added for this type, which gives an empty list and a count of 0, not an
        // exception.
        Assert.Empty(StoreControl.GetSupplyReward(SupplyType.Pilot, 1));
        Assert.Equal(0, StoreControl.GetBoxNum(SupplyType.Pilot));
    }

    [Theory]
    [InlineData(0, "11 12")]
    [InlineData(5, "11 14")]
    [InlineData(9, "13 14")]
    public void TheGoldOffersDependOnTheVideosWatched(int watched, string shown)
    {
        PlayDataControl.I.SetData("A_AD_Watch", watched);
        AddRows(DailyGoodsDictionary.Instance,
            """{"id":10,"maxLimit":-1}""",
            """{"id":11,"belongTo":1,"goodsType":1,"maxVideo":8}""",
            """{"id":13,"belongTo":1,"goodsType":1,"minVideo":9,"maxVideo":-1}""",
            """{"id":12,"belongTo":1,"goodsType":2,"maxVideo":-1}""", """{"id":14,"belongTo":1,"goodsType":2,"minVideo":5,"maxVideo":-1}""");
        // One offer is shown for each goodsType. At 5 videos both 12 and 14 fit, and 14 with the
        // higher minVideo wins. At 9, row 11 is past its maxVideo of 8 and 13 takes over.
        Assert.Equal(shown, string.Join(' ', StoreControl.GetGoldGoods().Select(static goods => goods.id)));
    }

    [Fact]
    public void OnlyGoodsOfTheDayAreDrawn()
    {
        ConfigMgr.Instance.constSettingConfig.GoodsSelectNum = [new() { datas = [1, 1] }];
        AddRows(DailyGoodsDictionary.Instance,
            """{"id":10,"goodsType":1,"maxLimit":-1}""",
            """{"id":11,"belongTo":1,"goodsType":1,"goodsWeight":99,"maxLimit":-1}""",
            """{"id":12,"belongTo":2,"goodsType":1,"goodsWeight":99,"maxLimit":-1}""");
        // Row 10 is drawn although it has no weight, because the rows with a belongTo are left out
        // before the draw, however heavy they are.
        Assert.Equal([10], StoreControl.GetDailyGoods().Select(static goods => goods.id));
    }

    /// <summary>
    /// Three items with three different ids get one common text, since their order may vary. Other
    /// lists become their ids in order, and the number of pieces is ignored.
    /// </summary>
    private static string DescribeItems(List<UserItemData> items)
        => items.Count == 3 && items.DistinctBy(static item => item.ID).Count() == 3 ? "3 different" : string.Join(' ', items.Select(static item => item.ID));
}
