using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipRankTests : IDisposable
{
    private const STRItemType ShipType = STRItemType.PlayerShip, WingmanType = STRItemType.WingMan;
    private const int ShipId = 50002, BobbinWingmanId = 3;
    private const int PartsItemId = 7;

    private readonly GameRun run = new();

    public ShipRankTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7}""");
        AddRows(WingmanDictionary.Instance, """{"id":3}""");
        AddRows(PlayerRankUpDictionary.Instance,
            """{"id":50002,"ChargeConsume":[7,1],"RankUpConsume":[7,10],"SlotProp":"1_100,11_20","BreakProp":""}""",
            """{"id":50102,"ChargeConsume":[7,2],"RankUpConsume":[7,10],"SlotProp":"1_200,11_40","BreakProp":"44_5,42_7"}""");
        AddRows(WingmanRankUpDictionary.Instance,
            """{"id":30000,"SlotProp":"1_10","BreakProp":"24_1"}""", """{"id":30002,"SlotProp":"1_30,nonsense,1_40","BreakProp":"24_4"}""");
    }

    private static ShipRankControl ShipRanks => ShipRankControl.I;

    public void Dispose() => run.Dispose();

    [Fact]
    public void SlotsAreChargedOneByOneAndThenTheRankRises()
    {
        PartsItemId.GiveToPlayer(100);
        var states = new List<string>();
        do
            states.Add($"{ShipRanks.GetShipRankLevel(ShipType, ShipId)}.{ShipRanks.GetShipSlotLevel(ShipType, ShipId)} "
                + $"{DescribeProperties(ShipRanks.GetShipRankProp(ShipType, ShipId))} {UserItemControl.I.GetItemNum(PartsItemId)}");
        while (ShipRanks.RankUpShipSlot(ShipType, ShipId));
        Assert.Equal(["0.0  100", "0.1 HP100 99", "0.2 HP100 Atk20 98", "1.0 HP100 Atk20 88", "1.1 HP300 Atk20 86", "1.2 HP300 Atk60 84"], states);
        Assert.True(ShipRanks.IsSlotMax(ShipType, ShipId) && ShipRanks.IsLevelMax(ShipType, ShipId));
        Assert.Equal((300, 0), (ShipRanks.GetPropValue(ShipType, ShipId, EquipmentEnum.HP), ShipRanks.GetPropValue(ShipType, ShipId, EquipmentEnum.Cure)));
        Assert.Equal("CritPer5 DefensePer7", DescribeProperties(ShipRanks.GetBattlePlayerRankProp(ShipType, ShipId)));
        Assert.Equal(default, ShipRanks.GetNextLevelProp(ShipType, ShipId));
    }

    [Fact]
    public void TheAttributesOfTheNextRankAreKnown()
    {
        Assert.Equal(1, ShipRanks.GetShipMaxRankLevel(ShipType, ShipId));
        Assert.Equal("CritPer0 DefensePer0", DescribeProperties(ShipRanks.GetAllPropertiesByNowLevel(ShipType, ShipId)));
        Assert.Equal("CritPer5", DescribeProperties(ShipRanks.GetNextLevelProp(ShipType, ShipId)));
        Assert.False(ShipRanks.RankUpShipSlot(ShipType, ShipId));
        Assert.False(ShipRanks.RankUpShipSlot(STRItemType.GiftPack, ShipId));
        Assert.Equal((1, 0), (ShipRanks.GetShipRankLevel(STRItemType.GiftPack, ShipId), ShipRanks.GetShipSlotLevel(STRItemType.GiftPack, ShipId)));
    }

    [Fact]
    public void AMissingRankCostsOnlyItsBattleAttributes()
    {
        ShipRanks.SetShipRankLevel(WingmanType, BobbinWingmanId, 2);
        ShipRanks.SetShipSlotLevel(WingmanType, BobbinWingmanId, 2);
        Assert.Equal("HP80", DescribeProperties(ShipRanks.GetAllShipRankProp(WingmanType)));
        Assert.Empty(ShipRanks.GetBattlePlayerRankProp(WingmanType, BobbinWingmanId));
        // Sets a level that is far too high, as a damaged save may contain it.
        ShipRanks.SetShipRankLevel(WingmanType, BobbinWingmanId, int.MaxValue);
        Assert.Equal("HP80", DescribeProperties(ShipRanks.GetAllShipRankProp(WingmanType)));
    }

    private static string DescribeProperties(params EquipmentProperties[] properties)
        => string.Join(' ', properties.Select(static one => $"{one.Key}{one.Value}"));
}
