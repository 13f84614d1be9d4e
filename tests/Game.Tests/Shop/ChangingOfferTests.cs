/*
 * Plays the moment in which an offer changes between the player's decision and the tap. Most tests
 * move the clock to shortly before midnight with OpenBeforeMidnight, which also opens the window
 * in question. AssertTapAfterChangeIsFree then waits for the button, brings about the change,
 * taps, and compares gold and diamonds before and after. Buttons are passed as functions and found
 * again at each use, because a window may rebuild its views when the offer changes.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Game.Tests.TestRows;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests buttons that change their offer just before the player taps them. The tap must not buy the new offer.</summary>
public sealed class ChangingOfferTests : IDisposable
{
    private readonly PlayerRun player = new(new DateTime(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc));

    public ChangingOfferTests()
    {
        // The player must be able to afford the new offers. With an empty purse, a wrong purchase
        // would fail and the test would pass.
        Gold.GiveToPlayer(1_000_000);
        Diamonds.GiveToPlayer(10_000);
    }

    private static (int Gold, int Diamonds) OwnedMoney => (UserItemControl.I.GetItemNum(Gold), UserItemControl.I.GetItemNum(Diamonds));

    private static MemberGiftPack Privilege => DailyPackControl.Privilege!;

    private static KitButton PrivilegeButton
        => WindowActions.FindWindow<ShopUI>()!.Get("Panel")
            .GetComponentInChildren<PrivilegeOfferView>(includeInactive: true)!.BuyButton.GetComponent<KitButton>()!;

    /// <summary>
    /// Empty while the window is closed, so a test can wait for the first offer without an error.
    /// </summary>
    private static List<ConPackContent> OfferViews
        => WindowActions.FindWindow<ConPackUI>()?.Get("ContentPanel").GetComponentsInChildren<ConPackContent>() ?? [];

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void ATapForTheLastPrivilegeRewardBuysNoNewPrivilege()
    {
        PurchaseSimulator.Buy(Privilege.pID);
        // Moves to the last day of the privilege, when one reward is still to be taken and the
        // privilege ends at midnight.
        OpenBeforeMidnight<ShopUI>(Privilege.day, SelectType.DiamondStore);
        Assert.Equal(ButtonLook.Take, PrivilegeButton.Look);
        // No badge counts this reward yet, because it would lead to a button at home that a new player doesn't see.
        Assert.False(new RedDotTrigger_PlatinumPrivilege().ShowRedDot(null));
        AssertTapAfterChangeIsFree(static () => DailyPackControl.I.GetPlatinumPrivilegeState() < 0, static () => PrivilegeButton);
        // Shows that the button really has turned into an offer with a price, so the tap did meet
        // the new state.
        Assert.True(PrivilegeButton.ShowsPrice(ProductControl.I.GetPrice(Privilege.pID)!.Value));
    }

    [Fact]
    public void TheNextPrivilegeRewardIsAvailableAtMidnight()
    {
        PurchaseSimulator.Buy(Privilege.pID);
        // Takes today's reward in advance, so the button is idle until midnight makes the next one
        // available.
        DailyPackControl.I.ObtainPlatinumPrivilege(Privilege);
        OpenBeforeMidnight<ShopUI>(0, SelectType.DiamondStore);
        Assert.False(PrivilegeButton.IsRunning);
        Game.RunUntil(static () => PrivilegeButton is { IsRunning: true, Look: ButtonLook.Take });
    }

    [Fact]
    public void ATapForAWeekCardPackBuysNothingAfterTheCardExpires()
    {
        PurchaseSimulator.Buy(PieceStoreControl.I.WeekCardProductId);
        // Six days on is the seventh day of the card, so it ends at the coming midnight.
        OpenBeforeMidnight<PieceStoreUI>(6);
        var pack = WindowActions.FindWindow<PieceStoreUI>()!.Cells<PiecePackItem>("Content", nameof(PiecePackItem))[0].Get<KitButton>("Btn_BuyPack");
        Assert.Equal(ButtonLook.Take, pack.Look);
        AssertTapAfterChangeIsFree(
            static () =>
            {
                // The computer has slept over the end of the card, which the game hasn't noticed yet.
                Runtime.Current.Device.UtcNow = Time.UtcNow.AddMinutes(10);
                CountdownControl.I.RefreshTimeScale();
                return true;
            },
            () => pack);
    }

    [Fact]
    public void ATapForTheOldSeasonTrackDoesNotBuyTheNewTrack()
    {
        PassCheckControl.I.AddExp(500);
        // At the end of this day the season changes, and LoopIndex becomes 2.
        OpenBeforeMidnight<BuyMedalUI>(13);
        AssertTapAfterChangeIsFree(
            static () => PassCheckControl.I.LoopIndex == 2,
            static () => WindowActions.FindWindow<BuyMedalUI>()!.Get<KitButton>("BuyBtn"));
    }

    [Fact]
    public void ATapForDailyGoodsDoesNotBuyTheirReplacement()
    {
        const int Place = 2;
        OpenBeforeMidnight<ShopUI>(0, SelectType.DailySource);
        // Remembers the goods at this place, so the test can tell when others have taken it.
        var goods = StoreControl.I.GetOrChooseDailyGoods()[Place].id;
        AssertTapAfterChangeIsFree(
            () =>
            {
                // Each attempt advances the countdown by twelve hours. Waiting for another id
                // matters, because a new choice could bring the same goods to this place.
                CountdownControl.I.AdvanceCDData(MyGlobalEventType.CD_DailySourceReset, 12 * 3600, checkOnly: false);
                return StoreControl.I.GetOrChooseDailyGoods()[Place].id != goods;
            },
            // The first child is the template from which all goods are copied.
            static () =>
            {
                var list = FindOutlet(WindowActions.FindWindow<ShopUI>()!.Get("Content_DailySource"), "Content_DS");
                return FindOutlet(list.Transform.GetChild(Place + 1).SceneObject, "Btn_Buy").GetComponent<KitButton>()!;
            });

        static SceneObject FindOutlet(SceneObject part, string outlet) => part.GetComponent<Outlets>()!.Find(outlet)!;
    }

    /// <param name="look">The kind of the second offer. The first one is of kind 3; each kind has a layout and a button of its own.</param>
    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void ATapForAnExpiredOfferDoesNotBuyTheNextOffer(int look)
    {
        AddRows(LTConditionRewardDictionary.Instance, CreateRow(21, 3), CreateRow(22, look));
        // The single & runs both calls, so the second offer is added even if the first call
        // returns false.
        Assert.True(ConPackControl.I.AddLTCByID(21) & ConPackControl.I.AddLTCByID(22));
        Game.RunUntil(static () => OfferViews.Count == 1);
        // Opens the second offer and then returns to the first, so both have been shown before the
        // first one is removed.
        foreach (var tab in (string[])["Giftpack2", "Giftpack1"])
        {
            WindowActions.FindWindow<ConPackUI>()!.Get<Toggle>(tab).IsOn = true;
            Game.RunFrames(60);
        }

        AssertTapAfterChangeIsFree(
            static () =>
            {
                ConPackControl.I.RemoveLTC(21);
                return true;
            },
            static () => Assert.Single(OfferViews).BuyButton.GetComponent<KitButton>()!);

        static string CreateRow(int id, int look)
            => $$"""{"id":{{id}},"groupID":5,"price":{{id + 80}},"maxCount":-1,"packAliveTime":60,"ConUIID":{{look}},"packDetail":[1001,1]}""";
    }

    private void OpenBeforeMidnight<T>(int days, params object?[] arguments) where T : BaseUI, new()
    {
        // With 0 days this is 23:59:40 today, and with 6 it is the same time six days later. The
        // 20 seconds leave room to open the window before the day changes.
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddDays(days + 1).AddSeconds(-20);
        // Makes the countdowns follow the clock that was just moved.
        CountdownControl.I.RefreshTimeScale();
        Game.RunFrames(120);
        // Takes the rewards of the days in between, because their window would cover this one.
        TempDataManager.Instance.ObtainSaveData();
        // Clears waiting pop-ups and closes all windows, so nothing covers the window under test.
        PopUpManager.Instance.Clear();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        FerroxEntry.GetModule<UIModule>().Show<T>(arguments);
        Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        Game.RunFrames(60);
    }

    private void AssertTapAfterChangeIsFree(Func<bool> turn, Func<KitButton> button)
    {
        Game.RunUntil(() => WindowActions.CanTap(button().SceneObject));
        Game.RunUntil(turn);
        // The purse is read after the change, so money moved by the change itself isn't blamed on
        // the tap.
        var purse = OwnedMoney;
        // Finds the button again, since the one that was ready before the change may be gone.
        Game.Tap(button().SceneObject);
        Assert.Equal(purse, OwnedMoney);
    }
}
