/*
 * Tests the window where a battle is prepared: the choice of support items, the price in energy,
 * the order of the ships and the ways to get a missing item. The static properties look up the
 * window and its first item anew at each access, so they have a value only once the window has
 * been shown. Most tests unlock and hand out items first, call Open, act through taps and presses,
 * and run frames until the effect is there. The results are then read from the singletons that the
 * game itself uses.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PrepareTests : IDisposable
{
    private const int Mission = 1001;
    private const int Guns = 4001;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Sets the price of a battle to one energy, which the sums in the battle tests count on. The
    /// player field is initialized before this body runs, so the game is already up when its
    /// configuration is changed.
    /// </summary>
    public PrepareTests() => ConfigMgr.Instance.constSettingConfig.NormalEnergy = 1;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static FightPrepareUI? Window => Windows.GetUI<FightPrepareUI>();

    /// <summary>
    /// The window must be up before this is read, as a missing window ends in a null reference.
    /// </summary>
    private static UserItemView Item => Window!.Get<ItemScrollViewUI>("UseScrollView").allItems[0];

    public void Dispose() => player.Dispose();

    /// <summary>
    /// One tap selects one item, and the start of the battle takes it: of two held, one is left.
    /// Waiting for StartBattle matters because the press alone doesn't show that the costs were
    /// paid.
    /// </summary>
    [Fact]
    public void ABattleCostsEnergyAndTheChosenItems()
    {
        Unlock(Guns);
        Guns.Hold(2);
        var energy = EnergyControl.GetEnergy();
        Open();
        player.Game.Tap(Item.SceneObject);
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal((1, energy - 1, Mission), (UserItemControl.I.GetItemNum(Guns), EnergyControl.GetEnergy(), StageConstData.C_Stage!.id));
        Assert.Equal([Guns], StageConstData.UsedItems);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The first press on fightBtn opens only the window about the lacking item, and the battle
    /// status stays Home. Once there is energy, a second press starts the battle with the item
    /// chosen before, without another tap on it.
    /// </summary>
    [Fact]
    public void ChosenItemsStaySelectedWhileEnergyIsMissing()
    {
        Unlock(Guns);
        Guns.Hold(2);
        // Takes away the whole energy, whatever the player starts with; showLack is false because
        // the missing rest is expected here.
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [EnergyControl.EnergyID, int.MaxValue], showLack: false);
        Open();
        player.Game.Tap(Item.SceneObject);
        Assert.Equal(ButtonLook.Unaffordable, Window!.Get<KitButton>("fightBtn").Look);
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.Press<LackingItemUI>("Btn_Close");
        player.Game.Frame(60);
        Assert.True(GlobalConstData.CompairBattleStatus(BattleEnum.Home));

        EnergyControl.EnergyID.Hold(3);
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // Three energy less one for the battle leaves 2, and two items less the chosen one leave
        // 1.
        Assert.Equal((2, 1), (EnergyControl.GetEnergy(), UserItemControl.I.GetItemNum(Guns)));
        Assert.Equal([Guns], StageConstData.UsedItems);
    }

    /// <summary>
    /// Unlocking a ship puts it in SetShip1. The press on the left place then swaps the two: the
    /// earlier ship is back in SetShip1 and the new one is in SetShip2.
    /// </summary>
    [Fact]
    public void ATapBringsAShipToTheFront()
    {
        // Takes the first ship in the table that the player doesn't own, so the unlock really adds
        // one.
        var other = ShipShowDataDictionary.GetParamList().First(static ship => !PlayerShipControl.I.CheckOwnShip(ship.id)).id;
        var first = SetDataManager.Instance.GetData(GlobalConst.SetShip1);
        PlayerShipControl.I.UnlockShip(other, star: 1, level: 1);
        Assert.Equal(other, SetDataManager.Instance.GetData(GlobalConst.SetShip1));
        Open();
        player.Game.Press<FightPrepareUI>("LeftShipBtn");
        Assert.Equal((first, other), (SetDataManager.Instance.GetData(GlobalConst.SetShip1), SetDataManager.Instance.GetData(GlobalConst.SetShip2)));
        // A press on an empty place lets the player choose a ship.
        player.Game.Press<FightPrepareUI>("RightShipBtn");
        Assert.NotNull(Windows.GetUI<SwitchShipUI>());
    }

    /// <summary>
    /// The player holds none of the item, so the tap opens the purchase window instead of selecting
    /// it. After the purchase the item is held and selected without a second tap.
    /// </summary>
    [Fact]
    public void AMissingSupportItemCanBeBoughtAndIsThenSelected()
    {
        Unlock(Guns);
        Gold.Hold(1000);
        var gold = UserItemControl.I.GetItemNum(Gold);
        Open();
        player.Game.Tap(Item.SceneObject);
        // The button also shows how much gold the player has, because home's bar can't be seen here.
        player.Game.FrameUntil(static () => WindowHands.Find<BuyTipUI>() is not null);
        Assert.Equal(
            OwnedCountText.Write(gold, STRItemDictionary.GetParam(Guns)!.NeedGold),
            WindowHands.Find<BuyTipUI>()!.Get<KitButton>("btnConfirm").Price!.Tags[0].Number!.Content);
        player.Game.Press<BuyTipUI>("btnConfirm");
        player.Game.FrameUntil(static () => Windows.GetUI<BuyTipUI>() is null);
        // The count is 1 although the item is selected, since a selected item is spent when the
        // battle begins and not before.
        Assert.Equal(
            (1, gold - STRItemDictionary.GetParam(Guns)!.NeedGold, true),
            (UserItemControl.I.GetItemNum(Guns), UserItemControl.I.GetItemNum(Gold), Item.isUse));
    }

    [Fact]
    public void AnItemGainedMeanwhileIsSelectedAndNotSoldAgain()
    {
        // The check uses the second item in the list, so unlocking just the first would not be
        // enough.
        foreach (var item in SupportItemDictionary.GetParamList())
            Unlock(item.id);
        Open();
        Check<FightPrepareUI>();
        Windows.Show<PvpMainUI>();
        Check<PvpMainUI>();
        Windows.Show<SurPvpMainUI>();
        Check<SurPvpMainUI>();

        // Runs the same check in three windows that share the item list. The item is added while
        // the window is open, so the tap has to go by the number held now and not by the one shown
        // when the list was built.
        void Check<TWindow>() where TWindow : BaseUI
        {
            player.Game.FrameUntil(static () => WindowHands.Find<TWindow>() is not null);
            player.Game.Frame(30);
            var item = WindowHands.Find<TWindow>()!.Get<ItemScrollViewUI>("UseScrollView").allItems[1];
            // Read before the item is added, to prove that the list began at x0.
            var held = item.cell.Count;
            UserItemControl.I.AddItem(new UserItemData(item.itemID, 1), ItemWayInfo.Default);
            player.Game.Tap(item.SceneObject);
            // The window type stands on both sides and can't fail; it tells which window was being
            // checked if another value differs.
            Assert.Equal((typeof(TWindow), "x0", "x1", true), (typeof(TWindow), held, item.cell.Count, item.isUse));
            // Using up the item must bring the count back to x0 and drop the selection. It also
            // leaves none over, so the next window starts from x0 again.
            UserItemControl.I.TryUseItem(ItemWayInfo.Default, item.itemID, 1, showLack: false);
            Assert.Equal(("x0", false), (item.cell.Count, item.isUse));
        }
    }

    /// <summary>
    /// With these platform answers btnAD gives the item without a video being played. The item is
    /// then selected as after a purchase, and the counter under the item's own daily key rises to
    /// 1.
    /// </summary>
    [Fact]
    public void AVideoGivesASupportItemAndCountsForTheDay()
    {
        Unlock(Guns);
        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        Open();
        player.Game.Tap(Item.SceneObject);
        player.Game.Press<BuyTipUI>("btnAD");
        player.Game.FrameUntil(static () => Windows.GetUI<BuyTipUI>() is null);
        Assert.True(Item.isUse);
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.D_BattleItem_AD_ + Guns));
    }

    /// <summary>
    /// Pressing both pictures leaves the two settings false. Btn_Start must then close the dialog
    /// and open the preparation for the same mission, so the wait asks for both.
    /// </summary>
    [Fact]
    public void TheAutopilotDialogLeadsToTheBattlePreparation()
    {
        Windows.Show<AutoBattleTipUI>(MissionDictionary.GetParam(Mission));
        player.Game.Press<AutoBattleTipUI>("Img_SelectBG");
        player.Game.Press<AutoBattleTipUI>("Img_SelectBG1");
        Assert.Equal((false, false), (NewInfinityControl.I.AutoMissionBattle, NewInfinityControl.I.NeedShow));
        player.Game.Press<AutoBattleTipUI>("Btn_Start");
        player.Game.FrameUntil(static () => Window is { isInstance: true } && Windows.GetUI<AutoBattleTipUI>() is null);
        Assert.Equal(Mission, HomeDataCenter.CurMission!.id);
    }

    [Fact]
    public void SupportItemVideosResetAtTheFirstVisitAndAtMidnight()
    {
        const int VideoIsTaken = 1, VideoIsOpen = 2;
        // Marks the video as taken before the window is first opened; the opening has to clear
        // this mark.
        DailyDataControl.I.SetData(StrConst.D_BattleItem_AD_ + Guns, 1);
        Open();
        Assert.Equal((Guns, VideoIsOpen), (Item.itemID, Item.BuyMode));
        // Marks it again and wakes the open window, which must now keep the mark: only the first
        // visit resets it.
        DailyDataControl.I.SetData(StrConst.D_BattleItem_AD_ + Guns, 1);
        Window!.OnWakeup();
        Assert.Equal(VideoIsTaken, Item.BuyMode);
        // Moves the clock to the next midnight in UTC. The countdown is told to read the time
        // again, and the frames let it reach the window, which stays open throughout.
        Runtime.Current.Device.UtcNow = Time.UtcNow.Date.AddDays(1);
        CountdownControl.I.RefreshTimeScale();
        player.Game.Frame(130);
        Assert.Equal(VideoIsOpen, Item.BuyMode);
    }

    /// <summary>
    /// Stores the mission named by the item's LevelLimit as passed, which is what unlocks the item.
    /// The id must be in the support item table. Call it before Open, so that the list is built
    /// with the item unlocked.
    /// </summary>
    private static void Unlock(int item)
        => PlayDataManager.Instance.SetData(StrConst.P_M2 + SupportItemDictionary.GetParam(item)!.LevelLimit, (int)MissionFinishState.Pass);

    /// <summary>
    /// Opens the window through the message that switches the home menu, not by showing it
    /// directly. It waits until the window has its instance and then runs 30 more frames before a
    /// test taps anything.
    /// </summary>
    private void Open()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, MissionDictionary.GetParam(Mission));
        player.Game.FrameUntil(static () => Window is { isInstance: true });
        player.Game.Frame(30);
    }
}
