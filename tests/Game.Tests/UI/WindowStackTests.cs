/*
 * Checks which windows close, sleep, wake or stay when others open, and what this does to the home
 * panels and to taps on the windows below. The first two tests put StackEntry objects on the
 * shared UIOrderManager, which write what happens to them into one list of calls; the later ones
 * open real windows through the UI module. Real windows load over several frames, so the tests run
 * frames before they look at them. TapHitTest then tells whether a finger could reach a button.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class WindowStackTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly List<string> calls = [];
    private readonly UIOrderManager stack = UIOrderManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWindowClosesEqualOrHeavierWindowsOnItsLayerOrAbove()
    {
        var low = AddEntry("low", 10, EUINode.UIWindow);
        AddEntry("behind", 60, EUINode.UIMain);
        AddEntry("equal", 50, EUINode.UIWindow);
        AddEntry("above", 70, EUINode.UITip);
        // Drops the calls made while the stack was filled, so that the list shows just what the
        // new entry causes.
        calls.Clear();
        stack.AddEvent(top => calls.Add($"top {top}"));

        var opened = AddEntry("opened", 50, EUINode.UIWindow);
        // "equal" has the same weight on the same layer, and "above" is heavier on a higher layer,
        // so both close. "behind" is heavier but on a lower layer, and so it merely sleeps; "low"
        // is lighter and isn't touched. After each closing, the entry that is then on top wakes
        // and is announced.
        Assert.Equal(["equal closes 50", "above wakes", "top above", "above closes 50", "behind wakes", "top behind", "behind sleeps 50", "top opened"], calls);
        Assert.True(stack.isTop("opened"));

        calls.Clear();
        // An entry that already stands on the stack may be added again without any effect.
        stack.AddIn(opened);
        Assert.Empty(calls);
        stack.Remove(low);
        stack.CloseAll();
        Assert.Equal(["opened wakes", "top opened", "behind stays", "opened stays"], calls);
    }

    [Fact]
    public void HomePanelsFollowTheLatestWindowThatControlsThem()
    {
        var module = TestUi.Start(game);
        var (hud, menu) = (module.Show<UserStateUI>()!, module.Show<HomeMenuUI>()!);
        // The panels must have their objects before the manager and GetVisibility use them.
        game.RunFrames(10);
        SpecialUIManager.Instance.Init(menu, hud, new SceneObject("missions").AddComponent<SelectMissionView>());

        var shop = AddEntry("shop", 1, EUINode.UIWindow, UIShowState.ShowAll, UIShowState.Show4);
        Assert.Equal((true, true), GetVisibility());
        // Shop weighs 1 and so isn't closed by reward, which weighs 60. It stays on the stack and
        // can take control again later.
        var reward = AddEntry("reward", 60, EUINode.UIWindow, UIShowState.HideAll, UIShowState.HideAll);
        Assert.Equal((false, false), GetVisibility());
        // This entry brings no states, so reward keeps control although the tip opened later.
        AddEntry("tip", 200, EUINode.UITip);
        reward.State = new SpecialUIState(reward, [UIShowState.HideAll, UIShowState.Show1]);
        // Adding reward again applies its new states. The first one hides the user state panel,
        // and the second one shows the menu.
        SpecialUIManager.Instance.AddIn(reward);
        Assert.Equal((false, true), GetVisibility());
        stack.Remove(reward);
        Assert.Equal((true, true), GetVisibility());
        // Without an entry that controls them, both panels are visible.
        stack.Remove(shop);
        Assert.Equal((true, true), GetVisibility());

        (bool Hud, bool Menu) GetVisibility() => (hud.gameObject.ActiveSelf, menu.gameObject.ActiveSelf);
    }

    [Fact]
    public void WindowsStandOnTheStackWhileTheyAreOpen()
    {
        SampleUI.WriteTemplate(nameof(FirstScreen));
        SampleUI.WriteTemplate(nameof(SecondScreen));
        var module = TestUi.Start(game);
        module.Show<FirstScreen>();
        game.RunFrames(10);
        module.Show<SecondScreen>();
        game.RunFrames(10);
        // Windows stand on the stack under the full name of their type, namespace included.
        Assert.True(stack.isTop(typeof(SecondScreen).ToString()));
        stack.CloseAll();
        game.RunFrames(10);
        Assert.False(stack.isTop(typeof(FirstScreen).ToString()));
        Assert.Empty(module.UIList);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void PrizeWindowsCoverTheHomeBar()
    {
        var module = TestUi.Start(game);
        var bar = module.Show<UserStateUI>()!;
        game.RunFrames(10);
        // The windows are opened through functions, so that the second one opens after the first
        // has closed.
        foreach (var open in (Func<BaseUI?>[])[() => module.Show<MilitaryPromoteRankUI>(), () => module.Show<VersionRewardUI>(new VersionManager())])
        {
            var prize = open()!;
            game.RunFrames(40);
            Assert.Null(TapHitTest.FindTapPosition(bar.Get("btn_set")));
            prize.CloseSelf();
            game.RunFrames(40);
        }

        Assert.NotNull(TapHitTest.FindTapPosition(bar.Get("btn_set")));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void NothingBelowASheetIsPressed()
    {
        var module = TestUi.Start(game);
        var bar = module.Show<UserStateUI>()!;
        game.RunFrames(10);
        // Shows that the button can be pressed without the sheet, as the later null would
        // otherwise prove nothing.
        Assert.NotNull(TapHitTest.FindTapPosition(bar.Get("btn_set")));
        module.Show<CommonTipUI>("A rule");
        game.RunFrames(40);
        Assert.Null(TapHitTest.FindTapPosition(bar.Get("btn_set")));
        // A page that opens above the sheet can be pressed.
        var page = module.Show<StarCollectUI>()!;
        game.RunFrames(40);
        Assert.NotNull(TapHitTest.FindTapPosition(page.Get("Btn_Close")));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void LeavingABattleEndsTheBattleOnlyOnce()
    {
        var module = TestUi.Start(game);
        var ends = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Settle, _ => ends++);
        module.Show<PauseUI>();
        var asking = module.Show<QuitTipsUI>()!;
        game.RunFrames(10);
        var leave = asking.Get("ConfirmButton");
        game.Tap(leave);
        // The button must be out of reach directly after the tap, before the window has gone, so
        // that a quick second tap can't end the battle again.
        Assert.Null(TapHitTest.FindTapPosition(leave));
        game.RunFrames(10);
        Assert.Equal(1, ends);
        Assert.Empty(module.UIList);
    }

    [Fact]
    public void AListedWindowNeedsTheLoadingCoverOnItsFirstOpening()
    {
        UINeedLoadInfoDictionary.Instance.TempInit("""{"id":1,"UIName":"Listed"}""");
        // Just the first question about a listed name gives true; asking again, or asking for a
        // name that isn't listed, gives false.
        Assert.Equal([true, false, false], new[] { "Listed", "Listed", "Unlisted" }.Select(UINeedLoadControl.Instance.CheckNeedLoad));
    }

    private StackEntry AddEntry(string name, int weight, EUINode node, params UIShowState[] states)
    {
        var entry = new StackEntry(name, weight, node, calls);
        if (states.Length > 0)
            entry.State = new SpecialUIState(entry, states);
        stack.AddIn(entry);
        return entry;
    }

    private sealed class FirstScreen : UIOrderBase
    {
        /// <summary>
        /// An opening window closes windows of equal or greater weight on its layer. With a weight
        /// of 0, this screen stays on the stack below any window that weighs more.
        /// </summary>
        public FirstScreen() => Weight = 0;
    }

    private sealed class SecondScreen : UIOrderBase;
}
