/*
 * Opens a purchase, leaves the player one gold short of its price, and follows the way to the
 * missing gold and back. OpenPurchase prepares one kind of offer and returns a function that finds
 * its buy button, or null while there is none. The test reads the price from that button, presses
 * it to reach the window for lacking items, takes the gold from there and presses it again. The
 * offer must still be open, affordable and equally priced.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests offers for which the player lacks one gold, while rewards for time away wait to be taken.</summary>
public sealed class MissingGoldTests : IDisposable
{
    private const int RepairFoamItemId = 4002;
    /// <summary>
    /// Joins the event to its only option: OpenEventPanel adds the option's row under this id and
    /// names it in the event.
    /// </summary>
    private const int EndingOptionId = 990001;

    private readonly PlayerRun player = new();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("offer")]
    [InlineData("bargain")]
    [InlineData("bargain that was struck")]
    [InlineData("blind purchase")]
    [InlineData("goods of the day")]
    [InlineData("support item")]
    public void AnOfferIsUnchangedAfterFetchingTheMissingGold(string what)
    {
        // Enough gold to open each offer in its affordable state, before the exact shortage is
        // made below.
        Gold.GiveToPlayer(100_000);
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.HangupUI))!);
        // Unlocking the rewards for time away is not enough. Time must also pass for gold to
        // gather there.
        Runtime.Current.Device.UtcNow += TimeSpan.FromHours(3);
        var buy = OpenPurchase(what);
        Game.RunUntil(() => buy() is { } button && WindowActions.CanTap(button.SceneObject));
        // Waits, because a panel takes taps only once it can have been seen.
        Game.RunFrames(30);
        // Exactly one price tag may be active, and its number is the price that counts for the
        // rest of the test.
        var price = Assert.Single(buy()!.PriceView!.Tags, static tag => tag.SceneObject.ActiveSelf).Item.Num;
        // Leaves the price minus one. With 100,000 gold and a price of 1,000, for example, 99,001
        // are used and 999 remain.
        UserItemControl.I.TryUseItem(ItemWayInfo.Default, Gold, UserItemControl.I.GetItemNum(Gold) - price + 1, showLack: false);
        Game.RunFrames();
        Assert.Equal(ButtonLook.Unaffordable, buy()!.Look);
        Game.Press(() => buy()!.SceneObject);

        Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Game.RunFrames(20);
        // The first entry of the window must lead to the rewards that wait, as the next step takes
        // them.
        Game.Press(static () => WindowActions.FindWindow<LackingItemUI>()!.Cells<JumpItem>("JumpItemParent")[0].SceneObject);
        Game.TakeRewards();
        // Read after the fetched gold has arrived, so the last check sees only what the purchase
        // costs.
        var gold = UserItemControl.I.GetItemNum(Gold);
        Assert.NotEqual(ButtonLook.Unaffordable, buy()!.Look);
        Game.Press(() => buy()!.SceneObject);
        Assert.Equal(gold - price, UserItemControl.I.GetItemNum(Gold));
        Assert.Empty(Game.Errors);
    }

    /// <summary>
    /// Returns a function instead of a button, because the panel appears only some frames later and
    /// its button has to be looked up again after each step.
    /// </summary>
    private Func<KitButton?> OpenPurchase(string what)
    {
        var pool = $"{DropPoolDictionary.GetParamList()[0].poolid}";
        switch (what)
        {
            case "offer":
                return OpenEventPanel<ExEvent_business>(21, static panel => panel.btn_go, pool, $"{Gold}", "2000", "1000");
            case "blind purchase":
                return OpenEventPanel<RandomBuyEventUI>(23, static panel => panel.BtnBuy, pool, $"{Gold}", "1000");
            case "goods of the day":
                var dailyGoods = StoreControl.I.GetOrChooseDailyGoods();
                // Only goods priced in gold fit this test. The search throws if the day's choice
                // has none.
                var goods = dailyGoods.First(static goods => goods is { IsPaidByVideo: false, Price.ID: Gold });
                UIModule.Show<BuyDailyGoodsTipUI>(goods.id, dailyGoods.IndexOf(goods), (Action)(() => StoreControl.I.TryBuy(goods)));
                return static () => WindowActions.FindWindow<BuyDailyGoodsTipUI>()?.Get<KitButton>("btnConfirm");
            case "support item":
                UIModule.Show<BuyTipUI>(RepairFoamItemId, null, 1);
                return static () => WindowActions.FindWindow<BuyTipUI>()?.Get<KitButton>("btnConfirm");
            default:
                var merchant = OpenEventPanel<BargainEventUI>(22, static panel => panel.BtnBuy, pool, $"{Gold}", "1000", "10000", "400", "", "");
                // Both kinds of bargain open the same panel. Only for the struck one is the
                // bargain button pressed before the purchase is tested.
                if (what != "bargain")
                    Game.Press(static () => FindPanel<BargainEventUI>()?.BtnBargain.SceneObject);
                return merchant;
        }
    }

    private static TPanel? FindPanel<TPanel>() where TPanel : IEventBase_New
        => WindowActions.FindWindow<ExploreEventUI>()?.gameObject.GetComponentInChildren<TPanel>();

    private static Func<KitButton?> OpenEventPanel<TPanel>(int kind, Func<TPanel, Button> choose, params string[] extraInfo) where TPanel : IEventBase_New
    {
        // In a raw string with two dollar signs only double braces insert a value, so the single
        // braces stay part of the JSON.
        TestRows.AddRows(EventOptionDictionary.Instance, $$"""{"id":{{EndingOptionId}},"Des":"Explore_Accept","action":[{"Key":12,"values":[]}]}""");
        UIModule.Show<ExploreEventUI>(new ExEvent { id = 990000, uiType = kind, extrainfo = extraInfo, option1 = EndingOptionId, Des = "Explore_Accept" });
        return () => FindPanel<TPanel>() is { } panel ? choose(panel).GetComponent<KitButton>() : null;
    }
}
