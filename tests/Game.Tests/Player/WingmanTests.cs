using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class WingmanTests : IDisposable
{
    private const int BobbinWingmanId = 1, GlimWingmanId = 2;
    private const int PartsItemId = 7;

    private readonly GameRun run = new();
    private readonly List<string> recordedEvents = [];

    public WingmanTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":7}""");
        foreach (var id in (int[])[BobbinWingmanId, GlimWingmanId])
        {
            AddRows(WingmanDictionary.Instance,
                $$"""
                {"id":{{id}},"ExtraId":[7,20],"unlockItem":[7,3],"Sprite":["young","grown","old"],"StarMax":10,
                 "LevelEffects":[{"Key":1,"Value":5},{"Key":44,"Value":30}],"Unlock":[2,9]}
                """);
            for (var level = 1; level <= 6; level++)
                AddRows(WingmanPropertiesDictionary.Instance,
                    $$"""{"id":{{id * 10000 + level}},"Consume":[7,{{level}}],"HP":{{100 * level}},"ATK":{{level}}}""");
            for (var star = 1; star <= 10; star++)
                AddRows(WingmanStarProDictionary.Instance,
                    $$"""{"id":{{id * 10000 + star}},"WingmanID":{{id}},"Consume":[7,1],"LevelMax":{{3 + star}},"AddHP":{{star}},"GoldAddPlus":2}""");
        }

        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => recordedEvents.Add(string.Join(' ', args!)));
    }

    private static WingmanControl Wingmen => WingmanControl.I;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(0, 0, "0 1 young 0", false)]
    [InlineData(3, 2, "3 2 young 1", false)]
    [InlineData(9, 2, "5 2 young 1", true)]
    [InlineData(9, 3, "6 3 grown 1", true)]
    [InlineData(-5, 7, "1 7 grown 0", false)]
    [InlineData(11, 12, "11 10 old 2", false)]
    public void StoredLevelsAndStarsAreLimitedToTheTables(int level, int star, string expected, bool isFull)
    {
        Wingmen.SetWingmanLevel(BobbinWingmanId, level);
        Wingmen.SetWingmanStar(BobbinWingmanId, star);
        Assert.Equal(
            expected,
            $"{Wingmen.GetWingmanLevel(BobbinWingmanId)} {Wingmen.GetWingmanStar(BobbinWingmanId)} "
            + $"{Wingmen.GetWingmanSprite(BobbinWingmanId)} {Wingmen.GetShipDetalLv(BobbinWingmanId)}");
        Assert.Equal((isFull, level != 0), (Wingmen.isFull(BobbinWingmanId), Wingmen.CheckOwnWingman(BobbinWingmanId)));
    }

    [Fact]
    public void ADuplicateWingmanBecomesParts()
    {
        Assert.False(Wingmen.TryUnlockWingman(BobbinWingmanId));
        PartsItemId.GiveToPlayer(3);
        Assert.True(Wingmen.TryUnlockWingman(BobbinWingmanId));
        Assert.False(Wingmen.TryUnlockWingman(BobbinWingmanId));
        Assert.False(Wingmen.AddWingman(BobbinWingmanId, ItemWayInfo.Default));
        Assert.False(Wingmen.AddWingman(99, ItemWayInfo.Default));
        Assert.Equal((20, 1), (UserItemControl.I.GetItemNum(PartsItemId), Wingmen.GetWingmanLevel(BobbinWingmanId)));
    }

    [Fact]
    public void LevelsAreBoughtOneByOneOrAllAtOnce()
    {
        PartsItemId.GiveToPlayer(5);
        Wingmen.UpLevelShipByAD(BobbinWingmanId);
        Assert.False(Wingmen.UpLevel(BobbinWingmanId, showLack: true));
        Assert.False(Wingmen.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.False(Wingmen.UpStar(BobbinWingmanId));
        Assert.False(Wingmen.CheckOwnWingman(BobbinWingmanId));
        Wingmen.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        Assert.Equal(2, Wingmen.GetWingmanUpLevelCount(BobbinWingmanId));
        Assert.Equal([7, 6], Wingmen.GetWingmanUpLevelCost(BobbinWingmanId, 3));
        Assert.False(Wingmen.WingmanUpLevel(BobbinWingmanId, 3));
        Assert.Equal(2, Wingmen.UpLevel(BobbinWingmanId, 3));
        Assert.Equal((3, 2), (Wingmen.GetWingmanLevel(BobbinWingmanId), recordedEvents.Count(static line => line == $"A_WingmanLevel_ 1 {BobbinWingmanId}")));

        PartsItemId.GiveToPlayer(20);
        Assert.False(Wingmen.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.True(Wingmen.UpStar(BobbinWingmanId));
        Assert.True(Wingmen.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.Equal((5, 2 + 20 - 1 - 3 - 4), (Wingmen.GetWingmanLevel(BobbinWingmanId), UserItemControl.I.GetItemNum(PartsItemId)));

        DailyDataControl.I.SetData(StrConst.WingmanLevelUpADCount, 2);
        Wingmen.UpLevelShipByAD(BobbinWingmanId);
        Assert.Equal(2, DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount));
        Wingmen.SetWingmanStar(BobbinWingmanId, 3);
        Wingmen.UpLevelShipByAD(BobbinWingmanId);
        Assert.Equal((6, 1), (Wingmen.GetWingmanLevel(BobbinWingmanId), DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount)));
    }

    [Fact]
    public void WingmenChangePlaces()
    {
        SetDataManager.Instance.SetData("CurrentUseWingman", BobbinWingmanId);
        Wingmen.InitAfterLogin();
        Wingmen.InitAfterLogin();
        Wingmen.SetWingmanLevel(BobbinWingmanId, 1);
        Wingmen.SetWingmanLevel(GlimWingmanId, 1);
        Assert.True(Wingmen.GetWingmanNum());
        Wingmen.SetUseWingman(1, GlimWingmanId);
        Assert.False(Wingmen.GetWingmanNum());
        Wingmen.SetUseWingman(1, BobbinWingmanId);
        Assert.Equal([20001, 10001], Wingmen.GetCurrentUseWingmanStar());
        Wingmen.SetUseWingman(0, 0);
        Assert.Equal((-1, BobbinWingmanId), (Wingmen.GetWingmanIdBySlotIndex(0), Wingmen.GetWingmanIdBySlotIndex(1)));
        Assert.Equal("", Wingmen.GetWingmanSpriteBySlotIndex(0));
    }

    [Fact]
    public void AllOwnedWingmenAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        Assert.Equal(0, Wingmen.GetCount(force: true).HP);
        Wingmen.SetWingmanLevel(BobbinWingmanId, 2);
        Wingmen.SetWingmanLevel(GlimWingmanId, 1);
        Wingmen.SetWingmanStar(GlimWingmanId, 4);
        var sum = Wingmen.GetCount(force: false);
        Assert.Equal((200 + 1 + 5 + 100 + 4, 3, 4), (sum.HP, sum.Attack, sum.GoldAddPlus));
        Wingmen.SetWingmanLevel(GlimWingmanId, 0);
        Wingmen.SetWingmanStar(GlimWingmanId, 0);
        Assert.Equal((206, 101), (Wingmen.GetTargetWmRank(BobbinWingmanId), Wingmen.GetTargetWmRank(GlimWingmanId)));
    }
}
