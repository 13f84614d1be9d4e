/*
 * Plays through the window before a battle: choosing support items and ships, buying what is
 * missing, and starting the fight. Each test prepares the player's data first, then opens the
 * window through OpenWindow and taps it as a player would, and finally compares items, energy and
 * settings. The data has to be set before the window opens, except where a test is about a change
 * while it is open. Waits are needed after most taps, since windows open and close over several
 * frames.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class BattlePreparationTests : IDisposable
{
    private const int MissionId = 1001;
    private const int GunsItemId = 4001;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Fixes the price of a battle at one energy, which the sums in the tests rely on.
    /// </summary>
    public BattlePreparationTests() => ConfigMgr.Instance.constSettingConfig.NormalEnergy = 1;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// Can be a window that is still loading, so OpenWindow also waits for isInstance.
    /// </summary>
    private static FightPrepareUI? Window => UIModule.GetUI<FightPrepareUI>();

    /// <summary>
    /// Looks the view up anew on each use, so it needs an open window. In these tests the first
    /// item is the one with GunsItemId.
    /// </summary>
    private static UserItemView FirstItemView => Window!.Get<ItemScrollViewUI>("UseScrollView").allItems[0];

    public void Dispose() => player.Dispose();

    [Fact]
    public void ABattleCostsEnergyAndTheChosenItems()
    {
        UnlockSupportItem(GunsItemId);
        GunsItemId.GiveToPlayer(2);
        var energy = EnergyControl.GetEnergy();
        OpenWindow();
        player.Game.Tap(FirstItemView.SceneObject);
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // One of the two items and one energy have been spent.
        Assert.Equal((1, energy - 1, MissionId), (UserItemControl.I.GetItemNum(GunsItemId), EnergyControl.GetEnergy(), StageConstData.C_Stage!.id));
        Assert.Equal([GunsItemId], StageConstData.UsedItems);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ChosenItemsStaySelectedWhileEnergyIsMissing()
    {
        UnlockSupportItem(GunsItemId);
        GunsItemId.GiveToPlayer(2);
        // Asks for far more than the player can have, which takes all the energy and leaves zero.
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [EnergyControl.EnergyID, int.MaxValue], showLack: false);
        OpenWindow();
        player.Game.Tap(FirstItemView.SceneObject);
        Assert.Equal(ButtonLook.Unaffordable, Window!.Get<KitButton>("fightBtn").Look);
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.Press<LackingItemUI>("Btn_Close");
        // Gives a battle that was started by mistake a second to show itself.
        player.Game.RunFrames(60);
        Assert.True(GlobalConstData.CompairBattleStatus(BattleEnum.Home));

        EnergyControl.EnergyID.GiveToPlayer(3);
        // The item is not tapped again, so its use in the battle proves that the choice outlived
        // the failed attempt. Energy is then 0 + 3 - 1 = 2.
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal((2, 1), (EnergyControl.GetEnergy(), UserItemControl.I.GetItemNum(GunsItemId)));
        Assert.Equal([GunsItemId], StageConstData.UsedItems);
    }

    [Fact]
    public void ATapBringsAShipToTheFront()
    {
        var other = ShipShowDataDictionary.GetParamList().First(static ship => !PlayerShipControl.I.CheckOwnShip(ship.id)).id;
        var first = SetDataManager.Instance.GetData(GlobalConst.SetShip1);
        PlayerShipControl.I.UnlockShip(other, star: 1, level: 1);
        // A newly unlocked ship takes the first place by itself, so the press below has something
        // to swap back.
        Assert.Equal(other, SetDataManager.Instance.GetData(GlobalConst.SetShip1));
        OpenWindow();
        player.Game.Press<FightPrepareUI>("LeftShipBtn");
        Assert.Equal((first, other), (SetDataManager.Instance.GetData(GlobalConst.SetShip1), SetDataManager.Instance.GetData(GlobalConst.SetShip2)));
        // A press on an empty place lets the player choose a ship.
        player.Game.Press<FightPrepareUI>("RightShipBtn");
        Assert.NotNull(UIModule.GetUI<SwitchShipUI>());
    }

    [Fact]
    public void AMissingSupportItemCanBeBoughtAndIsThenSelected()
    {
        UnlockSupportItem(GunsItemId);
        Gold.GiveToPlayer(1000);
        // Read after the gift, so it includes any gold the player already had.
        var gold = UserItemControl.I.GetItemNum(Gold);
        OpenWindow();
        // The player has none of this item, so the tap opens the offer to buy it instead of
        // selecting it.
        player.Game.Tap(FirstItemView.SceneObject);
        // The button also shows how much gold the player has, because home's bar can't be seen here.
        player.Game.RunUntil(static () => WindowActions.FindWindow<BuyTipUI>() is not null);
        Assert.Equal(
            OwnedCountFormatter.Format(gold, STRItemDictionary.GetParam(GunsItemId)!.NeedGold),
            WindowActions.FindWindow<BuyTipUI>()!.Get<KitButton>("btnConfirm").PriceView!.Tags[0].CountLabel!.Content);
        player.Game.Press<BuyTipUI>("btnConfirm");
        player.Game.RunUntil(static () => UIModule.GetUI<BuyTipUI>() is null);
        // The purchase gives one item for its price in gold and selects it without another tap.
        Assert.Equal(
            (1, gold - STRItemDictionary.GetParam(GunsItemId)!.NeedGold, true),
            (UserItemControl.I.GetItemNum(GunsItemId), UserItemControl.I.GetItemNum(Gold), FirstItemView.isUse));
    }

    [Fact]
    public void AnItemGainedMeanwhileIsSelectedAndNotSoldAgain()
    {
        // All items are unlocked because the check uses the second item of each window, whichever
        // that is.
        foreach (var item in SupportItemDictionary.GetParamList())
            UnlockSupportItem(item.id);
        OpenWindow();
        AssertGainedItemIsSelected<FightPrepareUI>();
        UIModule.Show<PvpMainUI>();
        AssertGainedItemIsSelected<PvpMainUI>();
        UIModule.Show<SurPvpMainUI>();
        AssertGainedItemIsSelected<SurPvpMainUI>();

        void AssertGainedItemIsSelected<TWindow>() where TWindow : BaseUI
        {
            player.Game.RunUntil(static () => WindowActions.FindWindow<TWindow>() is not null);
            player.Game.RunFrames(30);
            var item = WindowActions.FindWindow<TWindow>()!.Get<ItemScrollViewUI>("UseScrollView").allItems[1];
            // Has to be read before the item is added, as the count in the open window changes to
            // x1 afterwards.
            var held = item.cell.CountText;
            UserItemControl.I.AddItem(new UserItemData(item.itemID, 1), ItemWayInfo.Default);
            player.Game.Tap(item.SceneObject);
            // The window type is on both sides, so it can't fail itself, but it names the window
            // when another value differs.
            Assert.Equal((typeof(TWindow), "x0", "x1", true), (typeof(TWindow), held, item.cell.CountText, item.isUse));
            // Uses the item up again, which must also deselect it. The next window then starts
            // from x0 as well.
            UserItemControl.I.TryUseItem(ItemWayInfo.Default, item.itemID, 1, showLack: false);
            Assert.Equal(("x0", false), (item.cell.CountText, item.isUse));
        }
    }

    [Fact]
    public void AVideoGivesASupportItemAndCountsForTheDay()
    {
        UnlockSupportItem(GunsItemId);
        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        // The answers about videos are set before this, so the window and its offer already see
        // them.
        OpenWindow();
        player.Game.Tap(FirstItemView.SceneObject);
        player.Game.Press<BuyTipUI>("btnAD");
        player.Game.RunUntil(static () => UIModule.GetUI<BuyTipUI>() is null);
        Assert.True(FirstItemView.isUse);
        // The count is kept per item, under a key that ends with the item's id.
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.D_BattleItem_AD_ + GunsItemId));
    }

    [Fact]
    public void TheAutopilotDialogLeadsToTheBattlePreparation()
    {
        UIModule.Show<AutoBattleTipUI>(MissionDictionary.GetParam(MissionId));
        player.Game.Press<AutoBattleTipUI>("Img_SelectBG");
        player.Game.Press<AutoBattleTipUI>("Img_SelectBG1");
        Assert.Equal((false, false), (NewInfinityControl.I.AutoMissionBattle, NewInfinityControl.I.NeedShow));
        player.Game.Press<AutoBattleTipUI>("Btn_Start");
        // Waits for both, because the new window can be there before the dialog has gone.
        player.Game.RunUntil(static () => Window is { isInstance: true } && UIModule.GetUI<AutoBattleTipUI>() is null);
        Assert.Equal(MissionId, HomeDataCenter.CurMission!.id);
    }

    [Fact]
    public void SupportItemVideosResetAtTheFirstVisitAndAtMidnight()
    {
        const int VideoIsTaken = 1, VideoIsOpen = 2;
        // Marks the video as taken before the first visit, which must reset it.
        DailyDataControl.I.SetData(StrConst.D_BattleItem_AD_ + GunsItemId, 1);
        OpenWindow();
        Assert.Equal((GunsItemId, VideoIsOpen), (FirstItemView.itemID, FirstItemView.BuyMode));
        DailyDataControl.I.SetData(StrConst.D_BattleItem_AD_ + GunsItemId, 1);
        // Stands for a later visit on the same day: the mark set again just before must now stay.
        Window!.OnWakeup();
        Assert.Equal(VideoIsTaken, FirstItemView.BuyMode);
        // Moves the clock to the next midnight in UTC. The countdowns are then refreshed and get a
        // little over two seconds of frames to notice the new day.
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddDays(1);
        CountdownControl.I.RefreshTimeScale();
        player.Game.RunFrames(130);
        Assert.Equal(VideoIsOpen, FirstItemView.BuyMode);
    }

    /// <summary>
    /// An item is unlocked by the mission in its LevelLimit, so that mission is marked as passed.
    /// The item must be in the support item table.
    /// </summary>
    private static void UnlockSupportItem(int item)
        => PlayDataManager.Instance.SetData(StrConst.P_M2 + SupportItemDictionary.GetParam(item)!.LevelLimit, (int)MissionFinishState.Pass);

    private void OpenWindow()
    {
        // Goes through the message that switches the home menu, with the mission as its argument,
        // instead of showing the window directly.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(MissionId));
        player.Game.RunUntil(static () => Window is { isInstance: true });
        // Lets the window settle for half a second, so that its items can be tapped.
        player.Game.RunFrames(30);
    }
}
