/*
 * Checks that the second half of a double tap neither pays again nor presses something on the page
 * below. For payments, TapAndGetCost opens a window, taps one button and returns the lost items as
 * a text, and TwoTapsPayOnce compares this text for one tap and for two. The other test leaves a
 * window with two taps and checks which page is on top afterwards. The steps of a test share one
 * player, so each payment attempt first closes all windows and adds funds.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class DoubleTapTests : IDisposable
{
    private const int MaxButtonsPerName = 3;

    // Names of buttons that take payments, for each window. Of several buttons with the same name, the first one that costs something is tested.
    private static readonly (Type Window, string[] Buttons)[] PaymentButtons =
    [
        (typeof(BuyMedalUI), ["Buy"]),
        (typeof(CallOfShipUI), ["Take", "Buy"]),
        (typeof(ConPackUI), ["Btn_Buy"]),
        (typeof(DailyPackUI), ["Buy"]),
        (typeof(MilitaryRankUI), ["Rise"]),
        (typeof(PassFundUI), ["BuyMiddle", "BuyLarge"]),
        (typeof(PieceActiveUI), ["Pay"]),
        (typeof(PieceStoreUI), ["Buy"]),
        (typeof(PilotStoreUI), ["Buy"]),
        (typeof(ShipMegaEvolveUI), ["Charge"]),
        (typeof(ShopUI), ["Buy", "One", "Ten"]),
    ];

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TwoTapsPayOnce()
    {
        foreach (var (window, button) in PaymentButtons.SelectMany(static place => place.Buttons.Select(button => (place.Window, button))))
        {
            // The query is lazy. A combination is opened and tapped only when First asks for it,
            // and none is tried after the first one that costs something. First throws if no
            // button costs anything, so a button that no longer takes a payment is noticed.
            var tried = from example in WindowExamples.GetExamplesFor(window)
                        from place in Enumerable.Range(0, MaxButtonsPerName)
                        select (example, place, price: TapAndGetCost(example, button, place, taps: 1));
            var (paid, at, price) = tried.First(static one => one.price.Length > 0);
            // Window and button stand in both texts only to name the place when the prices differ.
            Assert.Equal($"{window.Name}, {button}: {price}", $"{window.Name}, {button}: {TapAndGetCost(paid, button, at, taps: 2)}");
        }
    }

    [Theory]
    [InlineData(2)]
    [InlineData(9)]
    [InlineData(16)]
    public void ADoubleTapOnCloseDoesNotPressThePageBelow(int frames)
    {
        // Marks the missions that unlock the two pages as passed, so that the home menu can open
        // them below.
        Array.ForEach(
            [UIEnum.ChallengeUI, UIEnum.ShopUI],
            static page => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(page))!));
        var game = player.Game;
        FerroxEntry.GetModule<UIModule>().Show<FightPrepareUI>(BattleMode.LevelMode);
        AssertDoubleTapLeavesOnce<FightPrepareUI>("BGCloseBtn", SpecialUIManager.Instance.SelectMissionView!.ToString()!);

        game.Press<HomeMenuUI>("HomeMenuShop");
        game.RunUntil(static () => IsTop(typeof(ShopUI).FullName!));
        // Brings up the reward window over the shop, where the second tap could press something.
        TempDataManager.Instance.ShowAndGive(
            [new UserItemData(STRItemDictionary.GetParamList().First(static row => row.Type == STRItemType.ChangeToEquipment).id, 1)],
            ItemWayInfo.Default);
        AssertDoubleTapLeavesOnce<UniversalRewardUI>("Btn_Obtain", typeof(ShopUI).FullName!);

        // The tab reacts to the first tap that isn't the second half of a double tap.
        game.Press<HomeMenuUI>("HomeMenuChallenge");
        game.RunUntil(static () => IsTop(typeof(ChallengeUI).FullName!));

        void AssertDoubleTapLeavesOnce<TWindow>(string wayOut, string page) where TWindow : BaseUI
        {
            game.RunUntil(() => WindowActions.FindWindow<TWindow>()?.Get(wayOut) is { ActiveInHierarchy: true } button && WindowActions.CanTap(button));
            // Keeps earlier taps far enough away that they don't count as the first half of a
            // double tap.
            game.RunFrames(60);
            game.Tap(WindowActions.FindWindow<TWindow>()!.Get(wayOut), times: 2, frames);
            // Gives a page that the second tap may have opened time to appear before the check.
            game.RunFrames(60);
            Assert.True(IsTop(page), $"The second tap leads away from {page}.");
        }

        static bool IsTop(string page) => UIOrderManager.Instance.isTop(page);
    }

    /// <summary>
    /// The counts keep the order of GetParamList, because TapAndGetCost pairs them with its rows by
    /// position.
    /// </summary>
    private static int[] CountItems() => [.. STRItemDictionary.GetParamList().Select(static row => UserItemControl.I.GetItemNum(row.id))];

    /// <param name="place">Which of several buttons of that name.</param>
    /// <returns>What the taps have cost.</returns>
    private string TapAndGetCost(WindowExample example, string button, int place, int taps)
    {
        // Closes all windows first. That may bring a reward for having opened many boxes, which must not be counted below.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        example.Prepare();
        // Gives the player enough to pay twice. Otherwise a second payment would fail without being noticed.
        CallOfShipActControl.ShopTokenId.GiveToPlayer(100);
        Currency.Diamonds.GiveToPlayer(10_000);
        var window = example.Open()!;
        player.Game.RunFrames(10);
        example.AfterOpen?.Invoke(window);
        player.Game.RunFrames(example.FramesUntilShown);
        // Buttons that no tap can reach are left out, so the place counts only the reachable ones
        // of that name.
        var found = window.gameObject.GetComponentsInChildren<KitButton>()
            .FindAll(shown => shown.Name == button && TapHitTest.FindTapPosition(shown.SceneObject) is not null);
        // Counted after the preparation, the gifts and the opening of the window, so that none of
        // these changes the price.
        var before = CountItems();
        // A place beyond the last button taps nothing. The price is then empty, and TwoTapsPayOnce
        // goes on to the next combination.
        if (place < found.Count)
            player.Game.Tap(found[place].SceneObject, taps);
        // Only losses count, and gains are ignored. An item that falls from 10000 to 9940 gives
        // "60 of" and its id. The second count is taken here, before the windows close.
        var paid = STRItemDictionary.GetParamList().Zip(before, CountItems()).Where(static item => item.Third < item.Second);
        var price = string.Join(", ", paid.Select(static item => $"{item.Second - item.Third} of {item.First.id}"));
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        player.Game.RunFrames(2);
        return price;
    }
}
