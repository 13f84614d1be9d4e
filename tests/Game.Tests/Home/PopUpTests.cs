/*
 * Checks in which order the pop-up queue shows its entries and what makes it wait, skip or drop
 * one. AddPopUp registers an entry whose callbacks write "comes" and "goes" into a shared list,
 * and the tests compare that list after driving the queue. StartCheck sets the queue going,
 * CheckPageHide reports a closed pop-up, and Clear stops the queue until the next StartCheck.
 * Closing a window alone is not reported, so the tests call CheckPageHide themselves.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PopUpTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the game exists when TestUi.Start
    /// needs it.
    /// </summary>
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly List<string> recordedEvents = [];
    private readonly UIModule windows;

    public PopUpTests()
    {
        windows = TestUi.Start(game);
        // NoTemplateUI is left out, because one test needs a window that can't be shown.
        foreach (var window in (string[])[nameof(LowUI), nameof(MiddleUI), nameof(HighUI)])
            SampleUI.WriteTemplate(window);
    }

    private static PopUpManager PopUpManager => PopUpManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void PopUpsAppearOneByOneInOrderOfPriority()
    {
        AddPopUp<LowUI>(PopUpEnum.LoginReward);
        AddPopUp<HighUI>(PopUpEnum.VersionTip);
        AddPopUp<MiddleUI>(PopUpEnum.GiftPack);
        // GiftPack is waiting already, so this second entry must be ignored. If it were kept, its
        // callback would throw and the list below would change.
        PopUpManager.RegistPopUpPages(PopUpEnum.GiftPack, static () => throw new InvalidOperationException("It waits already."), null, first: false);
        Assert.Empty(recordedEvents);

        PopUpManager.StartCheck();
        Assert.Equal(["VersionTip comes"], recordedEvents);
        // GiftPack isn't open yet, so this report must change nothing. The next two close the
        // pop-ups that are really open, and each brings the next one.
        PopUpManager.CheckPageHide(PopUpEnum.GiftPack);
        PopUpManager.CheckPageHide(PopUpEnum.VersionTip);
        PopUpManager.CheckPageHide(PopUpEnum.GiftPack);
        Assert.Equal(["VersionTip comes", "VersionTip goes", "GiftPack comes", "GiftPack goes", "LoginReward comes"], recordedEvents);

        // A reward can't wait, so it interrupts the pop-up that is open, which doesn't come back.
        recordedEvents.Clear();
        // The window of LoginReward must be gone before the reward comes. Otherwise the queue
        // would wait for it behind the reward, as another test here shows.
        windows.CloseAllNow();
        AddPopUp<HighUI>(PopUpEnum.Guide);
        AddPopUp<MiddleUI>(PopUpEnum.BoxReward, first: true);
        // LoginReward was interrupted, so this report is ignored and no "goes" is written for it.
        // Only the end of BoxReward brings Guide.
        PopUpManager.CheckPageHide(PopUpEnum.LoginReward);
        PopUpManager.CheckPageHide(PopUpEnum.BoxReward);
        Assert.Equal(["BoxReward comes", "BoxReward goes", "Guide comes"], recordedEvents);
    }

    [Fact]
    public void TheQueueWaitsUntilAllPopUpsOfAKindAreClosed()
    {
        PopUpManager.StartCheck();
        AddPopUp<LowUI>(PopUpEnum.Universal, first: true);
        AddPopUp<MiddleUI>(PopUpEnum.Universal, first: true);
        AddPopUp<HighUI>(PopUpEnum.GiftPack);
        // Fetched before the window closes, because the module doesn't return it afterwards.
        var low = windows.GetUI<LowUI>();
        windows.Close<LowUI>();
        PopUpManager.CheckPageHide(PopUpEnum.Universal, low);
        // One of two Universal windows is still open, so there is neither a "goes" nor the next
        // pop-up.
        Assert.Equal(["Universal comes", "Universal comes"], recordedEvents);
        PopUpManager.CheckPageHide(PopUpEnum.Universal, windows.GetUI<MiddleUI>());
        Assert.Equal("GiftPack comes", recordedEvents[^1]);
    }

    [Fact]
    public void TheNextPopUpWaitsForTheWindowBehindTheRewards()
    {
        PopUpManager.StartCheck();
        AddPopUp<LowUI>(PopUpEnum.LoginReward);
        AddPopUp<HighUI>(PopUpEnum.Mistery);
        AddPopUp<MiddleUI>(PopUpEnum.Universal, first: true);
        windows.Close<MiddleUI>();
        PopUpManager.CheckPageHide(PopUpEnum.Universal);
        // Mistery still waits, though the rewards are closed, because the window of LoginReward is
        // open behind them.
        Assert.Equal(["LoginReward comes", "Universal comes", "Universal goes"], recordedEvents);
        windows.Close<LowUI>();
        PopUpManager.CheckPageHide(PopUpEnum.LoginReward);
        Assert.Equal(["LoginReward goes", "Mistery comes"], recordedEvents[^2..]);
    }

    [Fact]
    public void APopUpWithNothingToShowDoesNotBlockTheQueue()
    {
        PopUpManager.StartCheck();
        // Three entries that bring no window: one throws, one does nothing, and one asks for a
        // window that can't open. The queue must get past them all to LoginReward.
        PopUpManager.RegistPopUpPages(PopUpEnum.VersionTip, static () => throw new InvalidOperationException("It fails."), null, first: false);
        PopUpManager.RegistPopUpPages(PopUpEnum.GiftPack, static () => { }, null, first: false);
        // This window has no template, so it can't be shown.
        PopUpManager.RegistPopUpPages(PopUpEnum.SevenDay, () => windows.Show<NoTemplateUI>(), null, first: false);
        AddPopUp<LowUI>(PopUpEnum.LoginReward);
        game.RunFrames(10);
        Assert.Equal(["LoginReward comes"], recordedEvents);
        Assert.Contains(game.Errors, static line => line.Contains("could not open and is skipped"));
    }

    [Fact]
    public void NoPopUpAppearsAwayFromHome()
    {
        PopUpManager.StartCheck();
        // Clear comes after StartCheck, so the queue is stopped when LoginReward is added. The
        // entry is kept and comes with the next StartCheck.
        PopUpManager.Clear();
        AddPopUp<LowUI>(PopUpEnum.LoginReward);
        PopUpManager.CheckPageShow();
        Assert.Empty(recordedEvents);
        PopUpManager.StartCheck();
        Assert.Equal(["LoginReward comes"], recordedEvents);
    }

    [Fact]
    public void OneOfferComesEachTimeThePlayerComesHome()
    {
        UIOrderManager.Instance.AddIn(new StackEntry("3DSceneUICamera (SelectMissionView)", 1, EUINode.UIWindow, []));
        AddPopUp<LowUI>(PopUpEnum.LoginReward, isOffer: true);
        AddPopUp<MiddleUI>(PopUpEnum.GiftPack, isOffer: true);
        AddPopUp<HighUI>(PopUpEnum.Guide);
        PopUpManager.StartCheck();
        PopUpManager.CheckPageHide(PopUpEnum.GiftPack);
        // GiftPack was the offer of this visit, so LoginReward is dropped: its "goes" is written
        // without a "comes". Guide is no offer and still gets its turn.
        Assert.Equal(["GiftPack comes", "GiftPack goes", "LoginReward goes", "Guide comes"], recordedEvents);
        // Clear and StartCheck begin a new visit, in which an offer may come again.
        PopUpManager.Clear();
        AddPopUp<LowUI>(PopUpEnum.LoginReward, isOffer: true);
        PopUpManager.StartCheck();
        Assert.Equal("LoginReward comes", recordedEvents[^1]);
    }

    /// <summary>
    /// The rank decides the turn, and T is only the window to show: HighUI serves for VersionTip in
    /// one test and for Mistery in another. With `first` the entry doesn't wait behind an open
    /// pop-up.
    /// </summary>
    private void AddPopUp<T>(PopUpEnum rank, bool first = false, bool isOffer = false) where T : BaseUI, new()
        => PopUpManager.RegistPopUpPages(rank, () =>
        {
            recordedEvents.Add($"{rank} comes");
            windows.Show<T>();
        }, () => recordedEvents.Add($"{rank} goes"), first, isOffer);

    private sealed class LowUI : BaseUI;

    private sealed class MiddleUI : BaseUI;

    private sealed class HighUI : BaseUI;

    private sealed class NoTemplateUI : BaseUI;
}
