using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PilotDrawTests : IDisposable
{
    private const int Letter = 3004;
    private const UniversalDrawType Pool = UniversalDrawType.Activity_Pilot;

    private readonly PlayerRun player = new();

    private static int Calls => UniversalDrawControl.I.GetDrawCount(Pool);

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static Dictionary<string, SceneObject?> Page => WindowHands.Find<ShopUI>()!.Get("Content_Pilot").GetComponent<IUIoutlet>()!.GetObjectsByName();

    private static (int Letters, int Diamonds) Held => (UserItemControl.I.GetItemNum(Letter), UserItemControl.I.GetItemNum(Diamonds));

    public void Dispose() => player.Dispose();

    [Fact]
    public void APilotDrawIsFreeOnceADayAndOtherwiseCostsDiamonds()
    {
        Diamonds.Hold(2000 - Held.Diamonds);
        Windows.Show<ShopUI>(SelectType.Pilot);
        Call("Btn_DrawOnce");
        Assert.Equal((1, (0, 2000), false), (Calls, Held, PilotControl.I.HasPilotFree()));
        Call("Btn_DrawOnce");
        Assert.Equal((2, (0, 1920)), (Calls, Held));
        Call("Btn_DrawTen");
        Assert.Equal((12, (0, 1200)), (Calls, Held));

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void DiamondsPayForTheMissingLettersOfAPilotDraw()
    {
        Diamonds.Hold(800 - Held.Diamonds);
        Letter.Hold(4);
        Windows.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawTen");
        player.Game.Press<BuyTipUI>("btnClose");
        player.Game.FrameUntil(static () => Windows.GetUI<BuyTipUI>() is null);
        Assert.Equal((0, (4, 800)), (Calls, Held));

        Press("Btn_DrawTen");
        player.Game.FrameUntil(static () => WindowHands.Find<BuyTipUI>()?.Get("btnConfirm") is { } buy && WindowHands.Hears(buy));
        player.Game.Tap(WindowHands.Find<BuyTipUI>()!.Get("btnConfirm"), times: 2);
        player.Game.TakeRewards();
        Assert.Equal((10, (0, 800 - (6 * 70))), (Calls, Held));

        // The player has two letters and would have to buy eight, which cost more than the diamonds that are left.
        Letter.Hold(2);
        WindowHands.Find<ShopUI>()!.RefreshShopUI();
        Press("Btn_DrawTen");
        player.Game.Press<BuyTipUI>("btnConfirm");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal((10, (2, 800 - (6 * 70))), (Calls, Held));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheLettersDisappearWhenTheDrawnRewardsAppear()
    {
        Diamonds.Hold(2000);
        Windows.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawTen");
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        Assert.False(Page["Letters"]!.ActiveSelf);
    }

    [Fact]
    public void DrawnRewardsArriveEvenIfTheShopIsClosed()
    {
        Windows.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawOnce");
        player.Game.Frame(10);
        UIOrderManager.Instance.CloseAll();
        player.Game.TakeRewards();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Contains(STRItemDictionary.GetParamList(), static item => item.id is > 5200 and < 5300 && UserItemControl.I.GetItemNum(item.id) == 2);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheThankYouRewardFollowsTheDrawnRewards()
    {
        PlayDataControl.I.SetData(UniversalDrawControl.DrawCountPrefix + (int)Pool, 24);
        Windows.Show<ShopUI>(SelectType.Pilot);
        Call("Btn_DrawOnce");
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        Assert.Equal(LangText.GetFormat("pilotDrawThanks", 25), WindowHands.Find<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content);
        player.Game.TakeRewards();
        Assert.Equal(1, Held.Letters);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(74, 2, 0, 0, 2)]
    [InlineData(75, 2, 1, 0, 3)]
    [InlineData(75, 0, 2, 1, 3)]
    public void EveryTwentyFifthPilotDrawGivesAThankYouReward(int calls, int given, int first, int second, int then)
    {
        PlayDataControl.I.SetData(UniversalDrawControl.DrawCountPrefix + (int)Pool, calls);
        PlayDataControl.I.SetData(StrConst.PilotDrawRewardClaimNum, given);
        Windows.Show<ShopUI>(SelectType.Pilot);
        player.Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is { isFinish: true });
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        WindowHands.Find<ShopUI>()!.OnWakeup();
        int[] rewards = ConfigMgr.Instance.constSettingConfig.PilotDrawReward;
        var waiting = TempDataManager.Instance.GetMyTempPackages();
        Assert.Equal(
            (first * rewards[1], second * rewards[3], then),
            (Sum(rewards[0]), Sum(rewards[2]), PlayDataControl.I.GetData(StrConst.PilotDrawRewardClaimNum)));

        int Sum(int item) => waiting.Where(package => package.mItemID == item).Sum(static package => package.mItemNum);
    }

    private void Press(string button)
    {
        player.Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is not null);
        player.Game.Press(() => Page[button]);
    }

    private void Call(string button)
    {
        Press(button);
        player.Game.TakeRewards();
    }
}
