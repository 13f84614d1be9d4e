using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PopUpTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();
    private readonly List<string> told = [];
    private readonly UIModule windows;

    public PopUpTests()
    {
        windows = TestInterface.Start(run);
        foreach (var window in (string[])[nameof(LowUI), nameof(MiddleUI), nameof(HighUI)])
            SampleUI.WriteTemplate(window);
    }

    private static PopUpManager Queue => PopUpManager.Instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void PopUpsAppearOneByOneInOrderOfPriority()
    {
        Add<LowUI>(PopUpEnum.LoginReward);
        Add<HighUI>(PopUpEnum.VersionTip);
        Add<MiddleUI>(PopUpEnum.GiftPack);
        Queue.RegistPopUpPages(PopUpEnum.GiftPack, static () => throw new InvalidOperationException("It waits already."), null, first: false);
        Assert.Empty(told);

        Queue.StartCheck();
        Assert.Equal(["VersionTip comes"], told);
        Queue.CheckPageHide(PopUpEnum.GiftPack);
        Queue.CheckPageHide(PopUpEnum.VersionTip);
        Queue.CheckPageHide(PopUpEnum.GiftPack);
        Assert.Equal(["VersionTip comes", "VersionTip goes", "GiftPack comes", "GiftPack goes", "LoginReward comes"], told);

        // A reward can't wait, so it interrupts the pop-up that is open, which doesn't come back.
        told.Clear();
        windows.CloseAllNow();
        Add<HighUI>(PopUpEnum.Guide);
        Add<MiddleUI>(PopUpEnum.BoxReward, first: true);
        Queue.CheckPageHide(PopUpEnum.LoginReward);
        Queue.CheckPageHide(PopUpEnum.BoxReward);
        Assert.Equal(["BoxReward comes", "BoxReward goes", "Guide comes"], told);
    }

    [Fact]
    public void TheQueueWaitsUntilAllPopUpsOfAKindAreClosed()
    {
        Queue.StartCheck();
        Add<LowUI>(PopUpEnum.Universal, first: true);
        Add<MiddleUI>(PopUpEnum.Universal, first: true);
        Add<HighUI>(PopUpEnum.GiftPack);
        var low = windows.GetUI<LowUI>();
        windows.Close<LowUI>();
        Queue.CheckPageHide(PopUpEnum.Universal, low);
        Assert.Equal(["Universal comes", "Universal comes"], told);
        Queue.CheckPageHide(PopUpEnum.Universal, windows.GetUI<MiddleUI>());
        Assert.Equal("GiftPack comes", told[^1]);
    }

    [Fact]
    public void TheNextPopUpWaitsForTheWindowBehindTheRewards()
    {
        Queue.StartCheck();
        Add<LowUI>(PopUpEnum.LoginReward);
        Add<HighUI>(PopUpEnum.Mistery);
        Add<MiddleUI>(PopUpEnum.Universal, first: true);
        windows.Close<MiddleUI>();
        Queue.CheckPageHide(PopUpEnum.Universal);
        Assert.Equal(["LoginReward comes", "Universal comes", "Universal goes"], told);
        windows.Close<LowUI>();
        Queue.CheckPageHide(PopUpEnum.LoginReward);
        Assert.Equal(["LoginReward goes", "Mistery comes"], told[^2..]);
    }

    [Fact]
    public void APopUpWithNothingToShowDoesNotBlockTheQueue()
    {
        Queue.StartCheck();
        Queue.RegistPopUpPages(PopUpEnum.VersionTip, static () => throw new InvalidOperationException("It fails."), null, first: false);
        Queue.RegistPopUpPages(PopUpEnum.GiftPack, static () => { }, null, first: false);
        // This window has no template, so it can't be shown.
        Queue.RegistPopUpPages(PopUpEnum.SevenDay, () => windows.Show<LostUI>(), null, first: false);
        Add<LowUI>(PopUpEnum.LoginReward);
        run.Frame(10);
        Assert.Equal(["LoginReward comes"], told);
        Assert.Contains(run.Errors, static line => line.Contains("could not open and is skipped"));
    }

    [Fact]
    public void NoPopUpAppearsAwayFromHome()
    {
        Queue.StartCheck();
        Queue.Clear();
        Add<LowUI>(PopUpEnum.LoginReward);
        Queue.CheckPageShow();
        Assert.Empty(told);
        Queue.StartCheck();
        Assert.Equal(["LoginReward comes"], told);
    }

    [Fact]
    public void OneOfferComesEachTimeThePlayerComesHome()
    {
        UIOrderManager.Instance.AddIn(new StackEntry("3DSceneUICamera (SelectMissionView)", 1, EUINode.UIWindow, []));
        Add<LowUI>(PopUpEnum.LoginReward, isOffer: true);
        Add<MiddleUI>(PopUpEnum.GiftPack, isOffer: true);
        Add<HighUI>(PopUpEnum.Guide);
        Queue.StartCheck();
        Queue.CheckPageHide(PopUpEnum.GiftPack);
        Assert.Equal(["GiftPack comes", "GiftPack goes", "LoginReward goes", "Guide comes"], told);
        Queue.Clear();
        Add<LowUI>(PopUpEnum.LoginReward, isOffer: true);
        Queue.StartCheck();
        Assert.Equal("LoginReward comes", told[^1]);
    }

    private void Add<T>(PopUpEnum rank, bool first = false, bool isOffer = false) where T : BaseUI, new()
        => Queue.RegistPopUpPages(rank, () =>
        {
            told.Add($"{rank} comes");
            windows.Show<T>();
        }, () => told.Add($"{rank} goes"), first, isOffer);

    private sealed class LowUI : BaseUI;

    private sealed class MiddleUI : BaseUI;

    private sealed class HighUI : BaseUI;

    private sealed class LostUI : BaseUI;
}
