/*
 * Checks how WingmanControl unlocks, levels, stars, places and sums up wingmen, using small tables
 * made for these tests. The game field starts a GameRun first; then the constructor fills the
 * dictionaries and begins recording play events, so a test starts with two known wingmen that the
 * player does not own. The tests act through the WingmanControl singleton and read the outcome
 * back from it, the item count, the daily data or the recorded events. The expected numbers come
 * from the table rows, so the two must change together.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class WingmanTests : IDisposable
{
    private const int BobbinWingmanId = 1, GlimWingmanId = 2;
    /// <summary>
    /// The JSON rows below spell this id as a plain 7, so it cannot be changed here alone.
    /// </summary>
    private const int PartsItemId = 7;

    private readonly GameRun game = new();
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
            // A row key is id * 10000 + level, so Bobbin's level 3 is row 10003. Its Consume pays
            // for the step away from that level: going from 3 to 4 costs 3 parts.
            for (var level = 1; level <= 6; level++)
                AddRows(WingmanPropertiesDictionary.Instance,
                    $$"""{"id":{{id * 10000 + level}},"Consume":[7,{{level}}],"HP":{{100 * level}},"ATK":{{level}}}""");
            // The star sets the level cap: star 1 allows level 4 and star 10 allows 13, which is
            // more than the six property rows.
            for (var star = 1; star <= 10; star++)
                AddRows(WingmanStarProDictionary.Instance,
                    $$"""{"id":{{id * 10000 + star}},"WingmanID":{{id}},"Consume":[7,1],"LevelMax":{{3 + star}},"AddHP":{{star}},"GoldAddPlus":2}""");
        }

        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => recordedEvents.Add(string.Join(' ', args!)));
    }

    private static WingmanControl WingmanControl => WingmanControl.I;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A stored 9 reads as 5 at star 2, because that star's cap is 3 + 2. A negative level reads as
    /// 1 and counts as owned, while 0 stays unowned. The last number compares the level with Unlock
    /// [2,9]: level 1 gives 0, level 3 gives 1 and level 11 gives 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0 1 young 0", false)]
    [InlineData(3, 2, "3 2 young 1", false)]
    [InlineData(9, 2, "5 2 young 1", true)]
    [InlineData(9, 3, "6 3 grown 1", true)]
    [InlineData(-5, 7, "1 7 grown 0", false)]
    [InlineData(11, 12, "11 10 old 2", false)]
    public void StoredLevelsAndStarsAreLimitedToTheTables(int level, int star, string expected, bool isFull)
    {
        WingmanControl.SetWingmanLevel(BobbinWingmanId, level);
        WingmanControl.SetWingmanStar(BobbinWingmanId, star);
        Assert.Equal(
            expected,
            $"{WingmanControl.GetWingmanLevel(BobbinWingmanId)} {WingmanControl.GetWingmanStar(BobbinWingmanId)} "
            + $"{WingmanControl.GetWingmanSprite(BobbinWingmanId)} {WingmanControl.GetShipDetalLv(BobbinWingmanId)}");
        Assert.Equal((isFull, level != 0), (WingmanControl.isFull(BobbinWingmanId), WingmanControl.CheckOwnWingman(BobbinWingmanId)));
    }

    [Fact]
    public void ADuplicateWingmanBecomesParts()
    {
        Assert.False(WingmanControl.TryUnlockWingman(BobbinWingmanId));
        PartsItemId.GiveToPlayer(3);
        Assert.True(WingmanControl.TryUnlockWingman(BobbinWingmanId));
        Assert.False(WingmanControl.TryUnlockWingman(BobbinWingmanId));
        // Adding an owned wingman pays its ExtraId instead: 3 parts given, 3 spent on the unlock
        // and 20 gained leave 20. Id 99 has no row and must add nothing.
        Assert.False(WingmanControl.AddWingman(BobbinWingmanId, ItemWayInfo.Default));
        Assert.False(WingmanControl.AddWingman(99, ItemWayInfo.Default));
        Assert.Equal((20, 1), (UserItemControl.I.GetItemNum(PartsItemId), WingmanControl.GetWingmanLevel(BobbinWingmanId)));
    }

    [Fact]
    public void LevelsAreBoughtOneByOneOrAllAtOnce()
    {
        PartsItemId.GiveToPlayer(5);
        // Five parts would pay for a level or a star, yet none of these calls may raise a wingman
        // that is not owned.
        WingmanControl.UpLevelShipByAD(BobbinWingmanId);
        Assert.False(WingmanControl.UpLevel(BobbinWingmanId, showLack: true));
        Assert.False(WingmanControl.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.False(WingmanControl.UpStar(BobbinWingmanId));
        Assert.False(WingmanControl.CheckOwnWingman(BobbinWingmanId));
        WingmanControl.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        // Three steps from level 1 cost 1 + 2 + 3 = 6, so five parts cover only two.
        // WingmanUpLevel then buys nothing, while UpLevel with a count buys what it can and
        // returns that number.
        Assert.Equal(2, WingmanControl.GetWingmanUpLevelCount(BobbinWingmanId));
        Assert.Equal([7, 6], WingmanControl.GetWingmanUpLevelCost(BobbinWingmanId, 3));
        Assert.False(WingmanControl.WingmanUpLevel(BobbinWingmanId, 3));
        Assert.Equal(2, WingmanControl.UpLevel(BobbinWingmanId, 3));
        Assert.Equal(
            (3, 2),
            (WingmanControl.GetWingmanLevel(BobbinWingmanId), recordedEvents.Count(static line => line == $"A_WingmanLevel_ 1 {BobbinWingmanId}")));

        PartsItemId.GiveToPlayer(20);
        // Star 1 caps the level at 4, so level 5 is refused despite 22 parts. UpStar costs one
        // part and moves the cap to 5.
        Assert.False(WingmanControl.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.True(WingmanControl.UpStar(BobbinWingmanId));
        Assert.True(WingmanControl.WingmanUpLevel(BobbinWingmanId, 2));
        Assert.Equal((5, 2 + 20 - 1 - 3 - 4), (WingmanControl.GetWingmanLevel(BobbinWingmanId), UserItemControl.I.GetItemNum(PartsItemId)));

        // The stored number is what remains for today. At the cap the call must not use one up;
        // after star 3 raises the cap to 6, it does.
        DailyDataControl.I.SetData(StrConst.WingmanLevelUpADCount, 2);
        WingmanControl.UpLevelShipByAD(BobbinWingmanId);
        Assert.Equal(2, DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount));
        WingmanControl.SetWingmanStar(BobbinWingmanId, 3);
        WingmanControl.UpLevelShipByAD(BobbinWingmanId);
        Assert.Equal((6, 1), (WingmanControl.GetWingmanLevel(BobbinWingmanId), DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount)));
    }

    [Fact]
    public void WingmenChangePlaces()
    {
        SetDataManager.Instance.SetData("CurrentUseWingman", BobbinWingmanId);
        WingmanControl.InitAfterLogin();
        // A second login must leave the place taken over from CurrentUseWingman as it is.
        WingmanControl.InitAfterLogin();
        WingmanControl.SetWingmanLevel(BobbinWingmanId, 1);
        WingmanControl.SetWingmanLevel(GlimWingmanId, 1);
        Assert.True(WingmanControl.GetWingmanNum());
        WingmanControl.SetUseWingman(1, GlimWingmanId);
        Assert.False(WingmanControl.GetWingmanNum());
        // Bobbin already stands in slot 0, so placing him in slot 1 swaps the two instead of
        // listing him twice.
        WingmanControl.SetUseWingman(1, BobbinWingmanId);
        Assert.Equal([20001, 10001], WingmanControl.GetCurrentUseWingmanStar());
        WingmanControl.SetUseWingman(0, 0);
        Assert.Equal((-1, BobbinWingmanId), (WingmanControl.GetWingmanIdBySlotIndex(0), WingmanControl.GetWingmanIdBySlotIndex(1)));
        Assert.Equal("", WingmanControl.GetWingmanSpriteBySlotIndex(0));
    }

    [Fact]
    public void AllOwnedWingmenAddTheirAttributes()
    {
        PropertiesDic.constSetting.HP_F = 1;
        Assert.Equal(0, WingmanControl.GetCount(force: true).HP);
        WingmanControl.SetWingmanLevel(BobbinWingmanId, 2);
        WingmanControl.SetWingmanLevel(GlimWingmanId, 1);
        WingmanControl.SetWingmanStar(GlimWingmanId, 4);
        // Without force, the sum must still notice the changes made since the zero above. Bobbin's
        // extra 5 is the effect that Unlock opens at level 2.
        var sum = WingmanControl.GetCount(force: false);
        Assert.Equal((200 + 1 + 5 + 100 + 4, 3, 4), (sum.HP, sum.Attack, sum.GoldAddPlus));
        WingmanControl.SetWingmanLevel(GlimWingmanId, 0);
        WingmanControl.SetWingmanStar(GlimWingmanId, 0);
        // A wingman at level 0 and star 0 is rated as if at level 1 and star 1: 100 + 1.
        Assert.Equal((206, 101), (WingmanControl.GetTargetWmRank(BobbinWingmanId), WingmanControl.GetTargetWmRank(GlimWingmanId)));
    }
}
