/*
 * Tests how items enter the bag, pay prices, are bought and are used up, against a few item rows
 * made in the constructor. The listeners added there write events into recordedEvents as text, in
 * order of arrival, so tests can check both the counts and what was announced. Tests fill the bag
 * with OnlyAddItem, which leaves that record untouched. A price is a flat list of item id and
 * count in turn.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class BagTests : IDisposable
{
    /// <summary>
    /// Must stay absent from the rows that the constructor adds.
    /// </summary>
    private const int UnknownItemId = 99;

    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public BagTests()
    {
        // Gold is 1001, limited to 999, and Diamonds is 1002. Item 6 has no Max, which means no
        // limit, and using item 7 gives 3 gold.
        AddRows(STRItemDictionary.Instance,
            """{"id":1001,"Max":999}""", """{"id":1002,"Max":2147483647}""",
            """{"id":5,"Max":1,"NeedDiamond":5}""", """{"id":6,"NeedGold":7,"NeedDiamond":5}""",
            """{"id":7,"AutoConsume":true,"ItemEffectArray":[{"key":102,"values":["1001","3"]}]}""", """{"id":100001}""");
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_PlayEvent, args => recordedEvents.Add(string.Join(' ', args!)));
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, _ => recordedEvents.Add("change"));
        MsgDispatcher.AddEventListener(MyGlobalEventType.Shop_BuyItemResult, args => recordedEvents.Add("bought " + string.Join(' ', args!)));
    }

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The limit stops growth but cuts nothing: 990 + 15 ends at 999, while 5000 + 1 stays 5000 and
    /// a first batch of 5000 is kept whole. Taking too much ends at 0, and 2000000000 +
    /// int.MaxValue ends at int.MaxValue instead of overflowing.
    /// </summary>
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
            UserItemControl.OnlyAddItem(id, before);
        UserItemControl.AddItem(id, added, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal(count, UserItemControl.GetItemNum(id));
        // The event carries the amount asked for, such as 15 when only 9 fit.
        Assert.Equal([$"A_GetItem_ {added} {id}", "change"], recordedEvents);
    }

    /// <summary>
    /// An empty price counts as paid. Entries for the same item are summed, so 50 + 50 of 100 gold
    /// passes and 60 + 50 fails. A missing or negative count, or an unknown item even with count 0,
    /// refuses the whole price.
    /// </summary>
    [Theory]
    [InlineData(true, 40, 90, Gold, 60, Diamonds, 10)]
    [InlineData(true, 100, 100)]
    [InlineData(true, 0, 100, Gold, 50, Gold, 50)]
    [InlineData(false, 100, 100, Gold, 60, Gold, 50)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds, 101)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds)]
    [InlineData(false, 100, 100, Gold, 60, Diamonds, -10)]
    [InlineData(false, 100, 100, Gold, 60, UnknownItemId, 0)]
    [InlineData(false, 100, 100, Gold, -1)]
    public void APriceIsPaidInFullOrNotAtAll(bool isPaid, int gold, int diamonds, params int[] price)
    {
        UserItemControl.OnlyAddItem(Gold, 100);
        UserItemControl.OnlyAddItem(Diamonds, 100);
        Assert.Equal(isPaid, UserItemControl.IsItemEnough(price));
        Assert.Equal(isPaid, UserItemControl.TryUseItem(ItemWayInfo.Default, price, showLack: true));
        Assert.Equal((gold, diamonds), (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(Diamonds)));
        // Each paid entry is two numbers in the price and raises two events, so four numbers match
        // four events. The refusals here raise none, even with showLack.
        Assert.Equal(isPaid ? price.Length : 0, recordedEvents.Count);
    }

    [Fact]
    public void AShortageIsReportedOnlyForPricesOfOneItem()
    {
        Assert.False(UserItemControl.TryUseItem(ItemWayInfo.Default, [Gold, 1], showLack: true));
        Assert.False(UserItemControl.TryUseItem(ItemWayInfo.Default, [Gold, 1, Diamonds, 1], showLack: true));
        Assert.Equal([$"A_UseItemNotEnough 1 {Gold}"], recordedEvents);
        UserItemControl.OnlyAddItem(Gold, 3);
        // ForceUse takes what there is, here 3 of the 5 gold. The events still carry the price of
        // 5, and with no diamonds to take, no change follows the last one.
        UserItemControl.ForceUse(ItemWayInfo.Default, [Gold, 5, Diamonds, 5], showLack: false);
        Assert.Equal(0, UserItemControl.GetItemNum(Gold));
        Assert.Equal([$"A_UseItem 5 {Gold}", "change", $"A_UseItem 5 {Diamonds}"], recordedEvents[1..]);
    }

    [Fact]
    public void ItemsCostDiamondsOnlyWithoutAGoldPrice()
    {
        UserItemControl.OnlyAddItem(Gold, 10);
        UserItemControl.OnlyAddItem(Diamonds, 10);
        // The first two purchases cost 5 diamonds and 7 gold. The second item 6 fails with 3 gold
        // left, although 5 diamonds would cover its other price, and the second item 5 fails
        // because its Max of 1 is reached.
        foreach (var id in (int[])[5, 6, 6, 5, UnknownItemId])
            UserItemControl.BuyItem(id);
        Assert.Equal(
            (3, 5, 1, 1),
            (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(Diamonds), UserItemControl.GetItemNum(5), UserItemControl.GetItemNum(6)));
        Assert.Equal(
            ["bought 1 5 1", "bought 1 6 1", "bought 0", "bought 0", "bought 0"],
            recordedEvents.FindAll(static line => line.StartsWith("bought", StringComparison.Ordinal)));
    }

    [Fact]
    public void ItemsAreUsedAtOnceOrClearedOnlyIfAllowed()
    {
        // The ten pieces are used up together, and the gold received is 3 in all.
        UserItemControl.AddItem(7, 10, ItemWayInfo.Default, autoConsume: true);
        Assert.Equal((3, 0), (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(7)));
        // This overload leaves item 7 in the bag despite its AutoConsume, so ClearItem can be
        // tried on it below.
        UserItemControl.AddItem([7, 1, 100001, 4], ItemWayInfo.Default);
        Assert.Equal((1, 4), (UserItemControl.GetItemNum(7), UserItemControl.GetItemNum(100001)));
        UserItemControl.ClearItem(ItemWayInfo.Default, 7);
        UserItemControl.ClearItem(ItemWayInfo.Default, 100001);
        Assert.Equal((1, 0), (UserItemControl.GetItemNum(7), UserItemControl.GetItemNum(100001)));
        Assert.Equal(["A_UseItem 1 100001", "change"], recordedEvents[^2..]);
    }
}
