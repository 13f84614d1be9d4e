/*
 * Tests how ships and wingmen gain ranks: slots are charged one at a time with parts, and when all
 * are charged the next step raises the rank and empties them. The constructor adds the tables that
 * give the costs and attributes of each rank. ShipRankControl derives the attributes from the
 * stored rank and slot levels, so the tests either climb step by step or set those levels
 * directly.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipRankTests : IDisposable
{
    private const STRItemType ShipItemType = STRItemType.PlayerShip, WingmanItemType = STRItemType.WingMan;
    private const int ShipId = 50002, BobbinWingmanId = 3;
    private const int PartsItemId = 7;

    private readonly GameRun game = new();

    public ShipRankTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7}""");
        AddRows(WingmanDictionary.Instance, """{"id":3}""");
        // A ship's row id is its own id plus 100 per rank, so 50102 is rank 1 of ship 50002.
        // SlotProp holds one key_value entry per slot.
        AddRows(PlayerRankUpDictionary.Instance,
            """{"id":50002,"ChargeConsume":[7,1],"RankUpConsume":[7,10],"SlotProp":"1_100,11_20","BreakProp":""}""",
            """{"id":50102,"ChargeConsume":[7,2],"RankUpConsume":[7,10],"SlotProp":"1_200,11_40","BreakProp":"44_5,42_7"}""");
        // For wingmen the row id is 10000 times the id plus the rank. Rank 1, which would be
        // 30001, is left out on purpose.
        AddRows(WingmanRankUpDictionary.Instance,
            """{"id":30000,"SlotProp":"1_10","BreakProp":"24_1"}""", """{"id":30002,"SlotProp":"1_30,nonsense,1_40","BreakProp":"24_4"}""");
    }

    private static ShipRankControl ShipRankControl => ShipRankControl.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void SlotsAreChargedOneByOneAndThenTheRankRises()
    {
        PartsItemId.GiveToPlayer(100);
        var states = new List<string>();
        // The state is noted before each step, so the list also holds the last state, in which the
        // step is refused.
        do
            states.Add($"{ShipRankControl.GetShipRankLevel(ShipItemType, ShipId)}.{ShipRankControl.GetShipSlotLevel(ShipItemType, ShipId)} "
                + $"{DescribeProperties(ShipRankControl.GetShipRankProp(ShipItemType, ShipId))} {UserItemControl.I.GetItemNum(PartsItemId)}");
        while (ShipRankControl.RankUpShipSlot(ShipItemType, ShipId));
        // Two slots cost 1 part each and the rank 10, which leaves 88. The next two cost 2 each.
        // Attributes of the finished rank stay, so HP becomes 100 + 200 = 300.
        Assert.Equal(["0.0  100", "0.1 HP100 99", "0.2 HP100 Atk20 98", "1.0 HP100 Atk20 88", "1.1 HP300 Atk20 86", "1.2 HP300 Atk60 84"], states);
        Assert.True(ShipRankControl.IsSlotMax(ShipItemType, ShipId) && ShipRankControl.IsLevelMax(ShipItemType, ShipId));
        Assert.Equal(
            (300, 0),
            (ShipRankControl.GetPropValue(ShipItemType, ShipId, EquipmentEnum.HP), ShipRankControl.GetPropValue(ShipItemType, ShipId, EquipmentEnum.Cure)));
        Assert.Equal("CritPer5 DefensePer7", DescribeProperties(ShipRankControl.GetBattlePlayerRankProp(ShipItemType, ShipId)));
        Assert.Equal(default, ShipRankControl.GetNextLevelProp(ShipItemType, ShipId));
    }

    [Fact]
    public void TheAttributesOfTheNextRankAreKnown()
    {
        Assert.Equal(1, ShipRankControl.GetShipMaxRankLevel(ShipItemType, ShipId));
        Assert.Equal("CritPer0 DefensePer0", DescribeProperties(ShipRankControl.GetAllPropertiesByNowLevel(ShipItemType, ShipId)));
        // Only the first of the two battle attributes is given here.
        Assert.Equal("CritPer5", DescribeProperties(ShipRankControl.GetNextLevelProp(ShipItemType, ShipId)));
        Assert.False(ShipRankControl.RankUpShipSlot(ShipItemType, ShipId));
        Assert.False(ShipRankControl.RankUpShipSlot(STRItemType.GiftPack, ShipId));
        // An item type without ranks reports rank 1 and slot 0, and cannot be raised.
        Assert.Equal((1, 0), (ShipRankControl.GetShipRankLevel(STRItemType.GiftPack, ShipId), ShipRankControl.GetShipSlotLevel(STRItemType.GiftPack, ShipId)));
    }

    [Fact]
    public void AMissingRankCostsOnlyItsBattleAttributes()
    {
        ShipRankControl.SetShipRankLevel(WingmanItemType, BobbinWingmanId, 2);
        ShipRankControl.SetShipSlotLevel(WingmanItemType, BobbinWingmanId, 2);
        // Rank 0 gives 10 and rank 2 gives 30 + 40. The unreadable entry takes up no slot, or the
        // second charge would not reach the 40.
        Assert.Equal("HP80", DescribeProperties(ShipRankControl.GetAllShipRankProp(WingmanItemType)));
        Assert.Empty(ShipRankControl.GetBattlePlayerRankProp(WingmanItemType, BobbinWingmanId));
        // Sets a level that is far too high, as a damaged save may contain it.
        ShipRankControl.SetShipRankLevel(WingmanItemType, BobbinWingmanId, int.MaxValue);
        Assert.Equal("HP80", DescribeProperties(ShipRankControl.GetAllShipRankProp(WingmanItemType)));
    }

    private static string DescribeProperties(params EquipmentProperties[] properties)
        => string.Join(' ', properties.Select(static one => $"{one.Key}{one.Value}"));
}
