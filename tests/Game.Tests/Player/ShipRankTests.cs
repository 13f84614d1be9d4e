using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShipRankTests : IDisposable
{
    private const STRItemType Ships = STRItemType.PlayerShip, Wingmen = STRItemType.WingMan;
    private const int Ship = 50002, Bobbin = 3;
    private const int Parts = 7;

    private readonly GameRun run = new();

    public ShipRankTests()
    {
        Put(STRItemDictionary.Instance, """{"id":7}""");
        Put(WingmanDictionary.Instance, """{"id":3}""");
        Put(PlayerRankUpDictionary.Instance,
            """{"id":50002,"ChargeConsume":[7,1],"RankUpConsume":[7,10],"SlotProp":"1_100,11_20","BreakProp":""}""",
            """{"id":50102,"ChargeConsume":[7,2],"RankUpConsume":[7,10],"SlotProp":"1_200,11_40","BreakProp":"44_5,42_7"}""");
        Put(WingmanRankUpDictionary.Instance,
            """{"id":30000,"SlotProp":"1_10","BreakProp":"24_1"}""", """{"id":30002,"SlotProp":"1_30,nonsense,1_40","BreakProp":"24_4"}""");
    }

    private static ShipRankControl Ranks => ShipRankControl.I;

    public void Dispose() => run.Dispose();

    [Fact]
    public void SlotsAreChargedOneByOneAndThenTheRankRises()
    {
        Parts.Hold(100);
        var states = new List<string>();
        do
            states.Add($"{Ranks.GetShipRankLevel(Ships, Ship)}.{Ranks.GetShipSlotLevel(Ships, Ship)} "
                + $"{Describe(Ranks.GetShipRankProp(Ships, Ship))} {UserItemControl.I.GetItemNum(Parts)}");
        while (Ranks.RankUpShipSlot(Ships, Ship));
        Assert.Equal(["0.0  100", "0.1 HP100 99", "0.2 HP100 Atk20 98", "1.0 HP100 Atk20 88", "1.1 HP300 Atk20 86", "1.2 HP300 Atk60 84"], states);
        Assert.True(Ranks.IsSlotMax(Ships, Ship) && Ranks.IsLevelMax(Ships, Ship));
        Assert.Equal((300, 0), (Ranks.GetPropValue(Ships, Ship, EquipmentEnum.HP), Ranks.GetPropValue(Ships, Ship, EquipmentEnum.Cure)));
        Assert.Equal("CritPer5 DefensePer7", Describe(Ranks.GetBattlePlayerRankProp(Ships, Ship)));
        Assert.Equal(default, Ranks.GetNextLevelProp(Ships, Ship));
    }

    [Fact]
    public void TheAttributesOfTheNextRankAreKnown()
    {
        Assert.Equal(1, Ranks.GetShipMaxRankLevel(Ships, Ship));
        Assert.Equal("CritPer0 DefensePer0", Describe(Ranks.GetAllPropertiesByNowLevel(Ships, Ship)));
        Assert.Equal("CritPer5", Describe(Ranks.GetNextLevelProp(Ships, Ship)));
        Assert.False(Ranks.RankUpShipSlot(Ships, Ship));
        Assert.False(Ranks.RankUpShipSlot(STRItemType.GiftPack, Ship));
        Assert.Equal((1, 0), (Ranks.GetShipRankLevel(STRItemType.GiftPack, Ship), Ranks.GetShipSlotLevel(STRItemType.GiftPack, Ship)));
    }

    [Fact]
    public void AMissingRankCostsOnlyItsBattleAttributes()
    {
        Ranks.SetShipRankLevel(Wingmen, Bobbin, 2);
        Ranks.SetShipSlotLevel(Wingmen, Bobbin, 2);
        Assert.Equal("HP80", Describe(Ranks.GetAllShipRankProp(Wingmen)));
        Assert.Empty(Ranks.GetBattlePlayerRankProp(Wingmen, Bobbin));
        // Sets a level that is far too high, as a damaged save may contain it.
        Ranks.SetShipRankLevel(Wingmen, Bobbin, int.MaxValue);
        Assert.Equal("HP80", Describe(Ranks.GetAllShipRankProp(Wingmen)));
    }

    private static string Describe(params EquipmentProperties[] properties) => string.Join(' ', properties.Select(static one => $"{one.Key}{one.Value}"));
}
