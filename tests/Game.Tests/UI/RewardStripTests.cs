/*
 * Checks the strip against what lies below it: an entry button on the home screen, a page, and the
 * button that starts a flight. ShowRewardStrip brings the strip up with one gold, and TapHitTest
 * tells whether a tap would still reach a button. The strip closes by itself after a while, so the
 * tests wait for that wherever they need a new one.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that the player can go on using the game while the strip with small rewards is shown.</summary>
public sealed class RewardStripTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static SceneObject FlyButton => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!.SelectMissionUI.ConfirmButton.SceneObject;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheRewardStripDoesNotBlockTapsBelow()
    {
        var side = WindowActions.FindWindow<UserStateUI>()!.Get<CommenEnterItem>("CommenEnterItem").btn_activeEnter.SceneObject;
        // Waits until the button can be tapped without a strip, so that a failure afterwards is
        // due to the strip.
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(side) is not null);
        ShowRewardStrip();
        Assert.NotNull(TapHitTest.FindTapPosition(side));
        var page = UIModule.Show<ChallengeUI>()!;
        player.Game.RunUntil(() => page.isInstance && WindowActions.FindWindow<UniversalRewardUI>() is null);
        ShowRewardStrip();
        // The strip appears over an open page and must not hide it.
        Assert.True(page.gameObject.ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The strip comes up right after the tap, before the preparation window is open, and the
    /// window must still appear.
    /// </summary>
    [Fact]
    public void TheRewardStripDoesNotCancelAPressOnFly()
    {
        player.Game.RunUntil(static () => TapHitTest.FindTapPosition(FlyButton) is not null);
        player.Game.Tap(FlyButton);
        ShowRewardStrip();
        player.Game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
    }

    /// <summary>
    /// Over another window the strip has a different height than over home. When that window
    /// closes, the same strip, still open, must move to its home height.
    /// </summary>
    [Fact]
    public void TheRewardStripMovesAwayFromFlyAfterReturningHome()
    {
        var home = GetPositionY(ShowRewardStrip());
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        var gift = UIModule.Show<SevenDayLoginUI>()!;
        player.Game.RunUntil(() => gift.isInstance);
        var strip = ShowRewardStrip();
        Assert.NotEqual(home, GetPositionY(strip));
        gift.CloseSelf();
        player.Game.RunFrames(45);
        Assert.Equal((false, home), (strip.m_isDispose, GetPositionY(strip)));
    }

    private static float GetPositionY(UniversalRewardUI strip) => strip.Get("Panel").RectTransform.AnchoredPosition.Y;

    /// <summary>
    /// Runs 15 frames after the strip is found, so that its position is read once it has come in.
    /// </summary>
    private UniversalRewardUI ShowRewardStrip()
    {
        TempDataManager.Instance.ShowAndGive([new UserItemData(Gold, 1)], ItemWayInfo.Default);
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        player.Game.RunFrames(15);
        return WindowActions.FindWindow<UniversalRewardUI>()!;
    }
}
