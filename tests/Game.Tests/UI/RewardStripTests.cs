using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that the player can go on using the game while the strip with small rewards is shown.</summary>
public sealed class RewardStripTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static SceneObject Fly => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!.SelectMissionUI.ConfirmButton.SceneObject;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheRewardStripDoesNotBlockTapsBelow()
    {
        var side = WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("CommenEnterItem").btn_activeEnter.SceneObject;
        player.Game.FrameUntil(() => Finger.FindTapPosition(side) is not null);
        Show();
        Assert.NotNull(Finger.FindTapPosition(side));
        var page = Windows.Show<ChallengeUI>()!;
        player.Game.FrameUntil(() => page.isInstance && WindowHands.Find<UniversalRewardUI>() is null);
        Show();
        Assert.True(page.gameObject.ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheRewardStripDoesNotCancelAPressOnFly()
    {
        player.Game.FrameUntil(static () => Finger.FindTapPosition(Fly) is not null);
        player.Game.Tap(Fly);
        Show();
        player.Game.FrameUntil(static () => WindowHands.Find<FightPrepareUI>() is not null);
    }

    [Fact]
    public void TheRewardStripMovesAwayFromFlyAfterReturningHome()
    {
        var home = HeightOf(Show());
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is null);
        var gift = Windows.Show<SevenDayLoginUI>()!;
        player.Game.FrameUntil(() => gift.isInstance);
        var strip = Show();
        Assert.NotEqual(home, HeightOf(strip));
        gift.CloseSelf();
        player.Game.Frame(45);
        Assert.Equal((false, home), (strip.m_isDispose, HeightOf(strip)));
    }

    private static float HeightOf(UniversalRewardUI strip) => strip.Get("Panel").RectTransform.AnchoredPosition.Y;

    private UniversalRewardUI Show()
    {
        TempDataManager.Instance.Give([new UserItemData(Gold, 1)], ItemWayInfo.Default);
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        player.Game.Frame(15);
        return WindowHands.Find<UniversalRewardUI>()!;
    }
}
