using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class WingmanTests : IDisposable
{
    private const int Bobbin = 1, Glim = 2;
    private const int Parts = 7;

    private readonly GameRun run = new();
    private readonly List<string> heard = [];

    public WingmanTests()
    {
        Put(STRItemDictionary.Instance, """{"id":7}""");
        foreach (var id in (int[])[Bobbin, Glim])
        {
            Put(WingmanDictionary.Instance,
                $$"""
                {"id":{{id}},"ExtraId":[7,20],"unlockItem":[7,3],"Sprite":["young","grown","old"],"StarMax":10,
                 "LevelEffects":[{"Key":1,"Value":5},{"Key":44,"Value":30}],"Unlock":[2,9]}
                """);
            for (var level = 1; level <= 6; level++)
                Put(WingmanPropertiesDictionary.Instance, $$"""{"id":{{id * 10000 + level}},"Consume":[7,{{level}}],"HP":{{100 * level}},"ATK":{{level}}}""");
            for (var star = 1; star <= 10; star++)
                Put(WingmanStarProDictionary.Instance,
                    $$"""{"id":{{id * 10000 + star}},"WingmanID":{{id}},"Consume":[7,1],"LevelMax":{{3 + star}},"AddHP":{{star}},"GoldAddPlus":2}""");
        }

        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => heard.Add(string.Join(' ', args!)));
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
        Wingmen.SetWingmanLevel(Bobbin, level);
        Wingmen.SetWingmanStar(Bobbin, star);
        Assert.Equal(
            expected,
            $"{Wingmen.GetWingmanLevel(Bobbin)} {Wingmen.GetWingmanStar(Bobbin)} {Wingmen.GetWingmanSprite(Bobbin)} {Wingmen.GetShipDetalLv(Bobbin)}");
        Assert.Equal((isFull, level != 0), (Wingmen.isFull(Bobbin), Wingmen.CheckOwnWingman(Bobbin)));
    }

    [Fact]
    public void ADuplicateWingmanBecomesParts()
    {
        Assert.False(Wingmen.TryUnlockWingman(Bobbin));
        Parts.Hold(3);
        Assert.True(Wingmen.TryUnlockWingman(Bobbin));
        Assert.False(Wingmen.TryUnlockWingman(Bobbin));
        Assert.False(Wingmen.AddWingman(Bobbin, ItemWayInfo.Default));
        Assert.False(Wingmen.AddWingman(99, ItemWayInfo.Default));
        Assert.Equal((20, 1), (UserItemControl.I.GetItemNum(Parts), Wingmen.GetWingmanLevel(Bobbin)));
    }

    [Fact]
    public void LevelsAreBoughtOneByOneOrAllAtOnce()
    {
        Parts.Hold(5);
        Wingmen.UpLevelShipByAD(Bobbin);
        Assert.False(Wingmen.UpLevel(Bobbin, showLack: true) || Wingmen.WingmanUpLevel(Bobbin, 2) || Wingmen.UpStar(Bobbin) || Wingmen.CheckOwnWingman(Bobbin));
        Wingmen.AddWingman(Bobbin, ItemWayInfo.Default);
        Assert.Equal(2, Wingmen.GetWingmanUpLevelCount(Bobbin));
        Assert.Equal([7, 6], Wingmen.GetWingmanUpLevelCost(Bobbin, 3));
        Assert.False(Wingmen.WingmanUpLevel(Bobbin, 3));
        Assert.Equal(2, Wingmen.UpLevel(Bobbin, 3));
        Assert.Equal((3, 2), (Wingmen.GetWingmanLevel(Bobbin), heard.Count(static line => line == $"A_WingmanLevel_ 1 {Bobbin}")));

        Parts.Hold(20);
        Assert.False(Wingmen.WingmanUpLevel(Bobbin, 2));
        Assert.True(Wingmen.UpStar(Bobbin));
        Assert.True(Wingmen.WingmanUpLevel(Bobbin, 2));
        Assert.Equal((5, 2 + 20 - 1 - 3 - 4), (Wingmen.GetWingmanLevel(Bobbin), UserItemControl.I.GetItemNum(Parts)));

        DailyDataControl.I.SetData(StrConst.WingmanLevelUpADCount, 2);
        Wingmen.UpLevelShipByAD(Bobbin);
        Assert.Equal(2, DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount));
        Wingmen.SetWingmanStar(Bobbin, 3);
        Wingmen.UpLevelShipByAD(Bobbin);
        Assert.Equal((6, 1), (Wingmen.GetWingmanLevel(Bobbin), DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount)));
    }

    [Fact]
    public void WingmenChangePlaces()
    {
        SetDataManager.Instance.SetData("CurrentUseWingman", Bobbin);
        Wingmen.InitAfterLogin();
        Wingmen.InitAfterLogin();
        Wingmen.SetWingmanLevel(Bobbin, 1);
        Wingmen.SetWingmanLevel(Glim, 1);
        Assert.True(Wingmen.GetWingmanNum());
        Wingmen.SetUseWingman(1, Glim);
        Assert.False(Wingmen.GetWingmanNum());
        Wingmen.SetUseWingman(1, Bobbin);
        Assert.Equal([20001, 10001], Wingmen.GetCurrentUseWingmanStar());
        Wingmen.SetUseWingman(0, 0);
        Assert.Equal((-1, Bobbin, ""), (Wingmen.GetWingmanIdBySlotIndex(0), Wingmen.GetWingmanIdBySlotIndex(1), Wingmen.GetWingmanSpriteBySlotIndex(0)));
    }

    [Fact]
    public void AllOwnedWingmenAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        Assert.Equal(0, Wingmen.GetCount(force: true).HP);
        Wingmen.SetWingmanLevel(Bobbin, 2);
        Wingmen.SetWingmanLevel(Glim, 1);
        Wingmen.SetWingmanStar(Glim, 4);
        var sum = Wingmen.GetCount(force: false);
        Assert.Equal((200 + 1 + 5 + 100 + 4, 3, 4), (sum.HP, sum.Attack, sum.GoldAddPlus));
        Wingmen.SetWingmanLevel(Glim, 0);
        Wingmen.SetWingmanStar(Glim, 0);
        Assert.Equal((206, 101), (Wingmen.GetTargetWmRank(Bobbin), Wingmen.GetTargetWmRank(Glim)));
    }
}
