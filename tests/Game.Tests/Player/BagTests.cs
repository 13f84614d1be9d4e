using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class BagTests : IDisposable
{
    private const int Unknown = 99;

    private readonly GameRun run = new();
    private readonly List<string> heard = [];

    public BagTests()
    {
        Put(STRItemDictionary.Instance,
            """{"id":1001,"Max":999}""", """{"id":1002,"Max":2147483647}""",
            """{"id":5,"Max":1,"NeedDiamond":5}""", """{"id":6,"NeedGold":7,"NeedDiamond":5}""",
            """{"id":7,"AutoConsume":true,"ItemEffectArray":[{"key":102,"values":["1001","3"]}]}""", """{"id":100001}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => heard.Add(string.Join(' ', args!)));
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, _ => heard.Add("change"));
        MsgDispatcher.AddEventListener(MyGlobalEventType.Shop_BuyItemResult, args => heard.Add("bought " + string.Join(' ', args!)));
    }

    private static UserItemControl Bag => UserItemControl.I;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(Gold, null, 5000, 5000)]
    [InlineData(Gold, 5000, 1, 5000)]
    [InlineData(Gold, 5000, -1, 4999)]
    [InlineData(Gold, 990, 15, 999)]
    [InlineData(Gold, 5, -9, 0)]
    [InlineData(Gold, null, -9, 0)]
    [InlineData(Diamonds, 2000000000, int.MaxValue, int.MaxValue)]
    [InlineData(6, 5000, 1, 5001)]
    public void AddingItemsStopsAtTheLimitButKeepsAnyExcess(int id, int? held, int added, int count)
    {
        if (held is { } before)
            Bag.OnlyAddItem(id, before);
        Bag.AddItem(id, added, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal(count, Bag.GetItemNum(id));
        Assert.Equal([$"A_GetItem_ {added} {id}", "change"], heard);
    }

    [Theory]
    [InlineData(true, 40, 90, Gold, 60, Diamonds, 10)]
    [InlineData(true, 100, 100)]
    [InlineData(true, 0, 100, Gold, 50, Gold, 50)]
    [InlineData(false, 100, 100, Gold, 60, Gold, 50)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds, 101)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds, -10)]
    [InlineData(false, 100, 100, Gold, 60, Unknown, 0)]
    [InlineData(false, 100, 100, Gold, -1)]
    public void APriceIsPaidInFullOrNotAtAll(bool isPaid, int gold, int diamonds, params int[] price)
    {
        Bag.OnlyAddItem(Gold, 100);
        Bag.OnlyAddItem(Diamonds, 100);
        Assert.Equal(isPaid, Bag.IsItemEnough(price));
        Assert.Equal(isPaid, Bag.TryUseItem(ItemWayInfo.Default, price, showLack: true));
        Assert.Equal((gold, diamonds), (Bag.GetItemNum(Gold), Bag.GetItemNum(Diamonds)));
        Assert.Equal(isPaid ? price.Length : 0, heard.Count);
    }

    [Fact]
    public void AShortageIsReportedOnlyForPricesOfOneItem()
    {
        Assert.False(Bag.TryUseItem(ItemWayInfo.Default, [Gold, 1], showLack: true));
        Assert.False(Bag.TryUseItem(ItemWayInfo.Default, [Gold, 1, Diamonds, 1], showLack: true));
        Assert.Equal([$"A_UseItemNotEnough 1 {Gold}"], heard);
        Bag.OnlyAddItem(Gold, 3);
        Bag.ForceUse(ItemWayInfo.Default, [Gold, 5, Diamonds, 5], showLack: false);
        Assert.Equal(0, Bag.GetItemNum(Gold));
        Assert.Equal([$"A_UseItem 5 {Gold}", "change", $"A_UseItem 5 {Diamonds}"], heard[1..]);
    }

    [Fact]
    public void ItemsCostDiamondsOnlyWithoutAGoldPrice()
    {
        Bag.OnlyAddItem(Gold, 10);
        Bag.OnlyAddItem(Diamonds, 10);
        foreach (var id in (int[])[5, 6, 6, 5, Unknown])
            Bag.BuyItem(id);
        Assert.Equal((3, 5, 1, 1), (Bag.GetItemNum(Gold), Bag.GetItemNum(Diamonds), Bag.GetItemNum(5), Bag.GetItemNum(6)));
        Assert.Equal(
            ["bought 1 5 1", "bought 1 6 1", "bought 0", "bought 0", "bought 0"],
            heard.FindAll(static line => line.StartsWith("bought", StringComparison.Ordinal)));
    }

    [Fact]
    public void ItemsAreUsedAtOnceOrClearedOnlyIfAllowed()
    {
        Bag.AddItem(7, 10, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal((3, 0), (Bag.GetItemNum(Gold), Bag.GetItemNum(7)));
        Bag.AddItem([7, 1, 100001, 4], ItemWayInfo.Default);
        Assert.Equal((1, 4), (Bag.GetItemNum(7), Bag.GetItemNum(100001)));
        Bag.ClearItem(ItemWayInfo.Default, 7);
        Bag.ClearItem(ItemWayInfo.Default, 100001);
        Assert.Equal((1, 0), (Bag.GetItemNum(7), Bag.GetItemNum(100001)));
        Assert.Equal(["A_UseItem 1 100001", "change"], heard[^2..]);
    }
}
