/*
 * Tests pilot draws in the shop: what they cost, how rewards arrive, and the thank-you reward for
 * each 25 draws. Press and DrawAndTakeRewards work the buttons of the pilots' page, and DrawCount
 * and OwnedCounts then show whether a draw took place and what it cost. A draw is free once a day,
 * and otherwise is paid with letters or diamonds. Tests that need a certain number of draws write
 * the saved counter directly before they open the shop.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PilotDrawTests : IDisposable
{
    private const int LetterItemId = 3004;
    private const UniversalDrawType DrawType = UniversalDrawType.Activity_Pilot;

    private readonly PlayerRun player = new();

    private static int DrawCount => UniversalDrawControl.I.GetDrawCount(DrawType);

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// Needs an open shop window and fails without one, so Press waits for the window first.
    /// </summary>
    private static Dictionary<string, SceneObject?> PageOutlets
        => WindowActions.FindWindow<ShopUI>()!.Get("Content_Pilot").GetComponent<IUIoutlet>()!.GetObjectsByName();

    /// <summary>
    /// Both counts are read together, so one assertion shows that neither letters nor diamonds were
    /// used by mistake.
    /// </summary>
    private static (int Letters, int Diamonds) OwnedCounts => (UserItemControl.I.GetItemNum(LetterItemId), UserItemControl.I.GetItemNum(Diamonds));

    public void Dispose() => player.Dispose();

    [Fact]
    public void APilotDrawIsFreeOnceADayAndOtherwiseCostsDiamonds()
    {
        // Gives only the difference to what the player owns, so the test starts with exactly 2,000
        // diamonds.
        Diamonds.GiveToPlayer(2000 - OwnedCounts.Diamonds);
        UIModule.Show<ShopUI>(SelectType.Pilot);
        DrawAndTakeRewards("Btn_DrawOnce");
        Assert.Equal((1, (0, 2000), false), (DrawCount, OwnedCounts, PilotControl.I.HasPilotFree()));
        DrawAndTakeRewards("Btn_DrawOnce");
        // The second draw of the day costs 80 diamonds.
        Assert.Equal((2, (0, 1920)), (DrawCount, OwnedCounts));
        DrawAndTakeRewards("Btn_DrawTen");
        // Ten draws together cost 720 diamonds, not ten times 80.
        Assert.Equal((12, (0, 1200)), (DrawCount, OwnedCounts));

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void DiamondsPayForTheMissingLettersOfAPilotDraw()
    {
        Diamonds.GiveToPlayer(800 - OwnedCounts.Diamonds);
        LetterItemId.GiveToPlayer(4);
        UIModule.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawTen");
        player.Game.Press<BuyTipUI>("btnClose");
        player.Game.RunUntil(static () => UIModule.GetUI<BuyTipUI>() is null);
        // Closing the question whether to buy the missing letters must neither draw nor take
        // anything.
        Assert.Equal((0, (4, 800)), (DrawCount, OwnedCounts));

        Press("Btn_DrawTen");
        player.Game.RunUntil(static () => WindowActions.FindWindow<BuyTipUI>()?.Get("btnConfirm") is { } buy && WindowActions.CanTap(buy));
        // The second tap must not start or charge another draw.
        player.Game.Tap(WindowActions.FindWindow<BuyTipUI>()!.Get("btnConfirm"), times: 2);
        player.Game.TakeRewards();
        // Ten draws need ten letters. Four are there, so six are bought at 70 diamonds each: 420
        // of the 800 are paid and 380 remain.
        Assert.Equal((10, (0, 800 - (6 * 70))), (DrawCount, OwnedCounts));

        // The player has two letters and would have to buy eight, which cost more than the diamonds that are left.
        LetterItemId.GiveToPlayer(2);
        WindowActions.FindWindow<ShopUI>()!.RefreshShopUI();
        Press("Btn_DrawTen");
        player.Game.Press<BuyTipUI>("btnConfirm");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        // Eight letters would cost 560 diamonds, but only 380 are left. The draw must fail as a
        // whole and leave the two letters untouched.
        Assert.Equal((10, (2, 800 - (6 * 70))), (DrawCount, OwnedCounts));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheLettersDisappearWhenTheDrawnRewardsAppear()
    {
        Diamonds.GiveToPlayer(2000);
        UIModule.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawTen");
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.False(PageOutlets["Letters"]!.ActiveSelf);
    }

    [Fact]
    public void DrawnRewardsArriveEvenIfTheShopIsClosed()
    {
        UIModule.Show<ShopUI>(SelectType.Pilot);
        Press("Btn_DrawOnce");
        player.Game.RunFrames(10);
        // Closes all windows while the draw is still being shown, so the rewards have to arrive
        // without the shop.
        UIOrderManager.Instance.CloseAll();
        player.Game.TakeRewards();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        // The drawn pilot item has an id between 5200 and 5300, and the player must own exactly
        // two of it.
        Assert.Contains(STRItemDictionary.GetParamList(), static item => item.id is > 5200 and < 5300 && UserItemControl.I.GetItemNum(item.id) == 2);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheThankYouRewardFollowsTheDrawnRewards()
    {
        // With 24 draws on record, the next one is the 25th and earns the reward.
        PlayDataControl.I.SetData(UniversalDrawControl.DrawCountPrefix + (int)DrawType, 24);
        UIModule.Show<ShopUI>(SelectType.Pilot);
        DrawAndTakeRewards("Btn_DrawOnce");
        // The drawn rewards have been taken by now, so this is a second window, which the text
        // checked below identifies.
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.Equal(LangText.GetFormat("pilotDrawThanks", 25), WindowActions.FindWindow<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content);
        player.Game.TakeRewards();
        Assert.Equal(1, OwnedCounts.Letters);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The rewards earned are the draws divided by 25 and rounded down, and those already given are
    /// subtracted. 74 draws earn two, so nothing is due. 75 earn three: with two given, only the
    /// third is due. With none given, all three are due, and as the two kinds alternate, the first
    /// comes twice and the second once.
    /// </summary>
    [Theory]
    [InlineData(74, 2, 0, 0, 2)]
    [InlineData(75, 2, 1, 0, 3)]
    [InlineData(75, 0, 2, 1, 3)]
    public void EveryTwentyFifthPilotDrawGivesAThankYouReward(int calls, int given, int first, int second, int then)
    {
        PlayDataControl.I.SetData(UniversalDrawControl.DrawCountPrefix + (int)DrawType, calls);
        PlayDataControl.I.SetData(StrConst.PilotDrawRewardClaimNum, given);
        UIModule.Show<ShopUI>(SelectType.Pilot);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ShopUI>() is { isFinish: true });
        // Opening the shop alone gives nothing yet. The rewards due are handed out when the window
        // wakes up.
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        WindowActions.FindWindow<ShopUI>()!.OnWakeup();
        // Two pairs of item id and amount: the first kind is at 0 and 1, the second at 2 and 3.
        int[] rewards = ConfigMgr.Instance.constSettingConfig.PilotDrawReward;
        var waiting = TempDataManager.Instance.GetMyTempPackages();
        Assert.Equal(
            (first * rewards[1], second * rewards[3], then),
            (SumItems(rewards[0]), SumItems(rewards[2]), PlayDataControl.I.GetData(StrConst.PilotDrawRewardClaimNum)));

        int SumItems(int item) => waiting.Where(package => package.mItemID == item).Sum(static package => package.mItemNum);
    }

    private void Press(string button)
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<ShopUI>() is not null);
        player.Game.Press(() => PageOutlets[button]);
    }

    private void DrawAndTakeRewards(string button)
    {
        Press(button);
        player.Game.TakeRewards();
    }
}
