/*
 * Plays the home screen through taps, keys and frames of a simulated game, and checks the game's
 * own data afterwards. The first test is one long run in which each stage builds on the progress,
 * items and ships left by the stage before, so its steps can't be reordered. The second opens
 * windows one at a time from prepared examples and leaves each by the button named in the table.
 * The private helpers wait for a state before they act, and most then let the screen settle.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that a new player can find by taps what the home screen offers.</summary>
public sealed class NewPlayerTests
{
    /// <summary>
    /// Gives a changed screen time to come to rest, because many checks that follow look only once.
    /// </summary>
    private const int SettleFrameCount = 120;
    private const int TicketItemId = 1005;
    private const int PrimedGunsItemId = 4001;
    private const int KestrelShipId = 50002;

    // For each window, the button that players see as its way out.
    private static readonly (Type Window, string WayOut)[] WindowExitButtons =
    [
        (typeof(FightPrepareUI), "BGCloseBtn"), (typeof(SwitchShipUI), "closeBtn"), (typeof(AutoBattleTipUI), "btnClose"), (typeof(PassRewardUI), "Btn_Back"),
        (typeof(SweepRequestUI), "CloseBtn"), (typeof(SetUI), "btn_close"), (typeof(UniversalRewardUI), "Btn_Obtain"), (typeof(GetShipUI), "btnBGClose"),
        (typeof(AdvancedSuccessUI), "btnBGClose"), (typeof(BuyTipUI), "btnClose"),
        (typeof(BuyDailyGoodsTipUI), "btnClose"), (typeof(OutputRewardUI), "btn_close"),
        (typeof(ItemDetalUI), "CloseButton"), (typeof(LackingItemUI), "Btn_Close"),
        (typeof(RuleUI), "Btn_Close"), (typeof(BetaModeUI), "btn_Back"), (typeof(InfinityModelUI), "Btn_Back"),
    ];

    /// <summary>
    /// Looked up again at each access, so no view from before a battle or a restart is kept.
    /// </summary>
    private static SelectMissionView MissionView => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!;

    private static SelectMissionUI MissionPanel => MissionView.SelectMissionUI;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private static UserItemControl UserItemControl => UserItemControl.I;

    [Fact]
    public async Task ANewPlayersFirstDayRunsWithoutErrors()
    {
        // The service is declared first and so disposed last: the player closes while its server
        // still runs.
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service, isNew: true);
        var game = player.Game;

        // No tap starts this battle. The helper runs frames until the win window comes.
        WinBattleAndReturnHome(game);
        game.Press<SevenDayLoginUI>("btn_exit");
        game.RunFrames(SettleFrameCount);
        // The list must match exactly, so a window left open by mistake fails here and not later
        // as a covered button. The names are sorted because their order in the module doesn't
        // matter.
        Assert.Equal(
            ["HomeMenuUI", "LRMaskUI", "MessageUI", "UserStateUI"],
            FerroxEntry.GetModule<UIModule>().UIList.Values.Select(static window => window.GetType().Name).Order());
        Assert.Equal((1002, ButtonLook.Go), (HomeDataCenter.CurMission!.id, MissionPanel.ConfirmButton.GetComponent<KitButton>()!.Look));

        // Two taps are enough to start the next battle.
        game.Tap(MissionPanel.ConfirmButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1002);
        WinBattleAndReturnHome(game);

        var diamonds = UserItemControl.GetItemNum(Diamonds);
        TakeStarRewards(game);
        Assert.True(UserItemControl.GetItemNum(Diamonds) > diamonds);

        // Skips the missions in between, which are like the first ones.
        foreach (var mission in Enumerable.Range(1003, 7))
            PlayDataManager.SetMissionPass(MissionDictionary.GetParam(mission)!);
        // Passing missions in the data doesn't move the selection, so the test taps its way there
        // and reads the current mission again after each tap.
        while (HomeDataCenter.CurMission!.id < 1010)
            TapWhenVisible(game, MissionPanel.RightButton.SceneObject);
        TapWhenVisible(game, MissionPanel.ConfirmButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1010);
        WinBattleAndReturnHome(game);
        // The rewards for the second mission's stars come first.
        TakeStarRewards(game);
        TakeStarRewards(game, bringsShip: true);
        // The new ship is known only by the place it took, so its id is kept here for the switch
        // of ships below.
        var newShip = PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)!.id;
        Assert.NotEqual(KestrelShipId, newShip);

        TapWhenVisible(game, MissionPanel.tog_hard.SceneObject);
        Assert.Equal(1101, HomeDataCenter.CurMission!.id);
        TapWhenVisible(game, MissionPanel.ConfirmButton.SceneObject);
        // The tap on the first item leads to a purchase window. Whether the item was really taken
        // along is checked once the battle runs, through UsedItems.
        TapWhenVisible(game, WaitForWindow<FightPrepareUI>(game).Get<ItemScrollViewUI>("UseScrollView").allItems[0].SceneObject);
        game.Press<BuyTipUI>("btnConfirm");
        game.Press<FightPrepareUI>("SwitchBtn");
        game.RunFrames(SettleFrameCount);
        // Takes both ships out of their places, and puts the old one first again.
        game.Press<SwitchShipUI>("ShipBtn2");
        game.Press<SwitchShipUI>("ShipBtn1");
        // A ship's cell is found by the place of its id in this table: with ids [a, b, c], ship b
        // is tapped in cell 1. This works only while the window lists the ships in table order.
        var places = ShipShowDataDictionary.GetParamList().ConvertAll(static row => row.id);
        foreach (var ship in (int[])[KestrelShipId, newShip])
            TapWhenVisible(game, WaitForWindow<SwitchShipUI>(game).Cells<SwitchShipItem>("ShipItemContent")[places.IndexOf(ship)].Get("ShipIconBtn"));
        game.Press<SwitchShipUI>("confirmBtn");
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1101);
        Assert.Equal([PrimedGunsItemId], StageConstData.UsedItems);
        WinBattleAndReturnHome(game);

        // With all stars and a ticket, the player can sweep the mission.
        PlayDataManager.SetMissionStarInfo(MissionDictionary.GetParam(1002)!, EvaluateInfo.BuildMissionEva(1002).Select(static star => (star.type, 1)));
        UserItemControl.OnlyAddItem(TicketItemId, 1);
        // The hard mission is still selected, so the mode and the planet have to be changed before
        // LeftButton can lead down to 1002.
        TapWhenVisible(game, MissionPanel.tog_simple.SceneObject);
        TapWhenVisible(game, MissionView.SelectPlanetUI.PreviousButton.SceneObject);
        while (HomeDataCenter.CurMission!.id > 1002)
            TapWhenVisible(game, MissionPanel.LeftButton.SceneObject);
        var gold = UserItemControl.GetItemNum(Gold);
        TapWhenVisible(game, MissionPanel.SweepButton.SceneObject);
        game.Press<WinUI>("btnlingqu");
        game.RunFrames(SettleFrameCount);
        Assert.Equal((true, 4), (UserItemControl.GetItemNum(Gold) > gold, MissionSweep.CountSweepsLeft(1002)));

        // Asks for more energy than anyone has, to use up all of it. The fight button must then
        // open the window for lacking items, and the player stays at home.
        UserItemControl.ForceUse(ItemWayInfo.Default, [EnergyControl.EnergyID, int.MaxValue], showLack: false);
        TapWhenVisible(game, MissionPanel.PlayButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        game.Press<LackingItemUI>("Btn_Close");
        game.Press<FightPrepareUI>("BGCloseBtn");
        game.RunFrames(SettleFrameCount);
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);

        game.Press<UserStateUI>("btn_set");
        game.Press<SetUI>("AvatarBG");
        game.Press<SetUI>("Input_NickName");
        // Ctrl+A selects the old name, so the typed text replaces it. The keys are released in a
        // frame of their own before the text comes.
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Left Ctrl"), new InputEvent(InputKind.KeyDown, Text: "A"));
        game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "Left Ctrl"), new InputEvent(InputKind.KeyUp, Text: "A"));
        game.RunFrames(1, new InputEvent(InputKind.Text, Text: "Pemberton"));
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        game.Press<SetUI>("Btn_Back");
        game.Press<SetUI>("btn_close");
        game.RunFrames(SettleFrameCount);

        // The name, the order of the ships and the selected mission must survive the restart. The
        // ten hours also refill some of the energy that was used up above.
        player.CloseAndRestart(TimeSpan.FromHours(10));
        game.RunFrames(SettleFrameCount);
        Assert.Equal(
            ("Pemberton", KestrelShipId, 1002),
            (UserDataManager.Instance.UserNickName, PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)!.id, HomeDataCenter.CurMission!.id));
        Assert.True(EnergyControl.GetEnergy() > 0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void HomeWindowsCloseWithTheirCloseButtons()
    {
        using var player = new PlayerRun();
        foreach (var (window, wayOut) in WindowExitButtons)
        {
            var example = WindowExamples.GetExamplesFor(window)[0];
            example.Prepare();
            var open = example.Open()!;
            // The button is passed as a function because the window may not be built yet when Open
            // returns. Until then the function gives null.
            player.Game.Press(() => open.isInstance ? open.Get(wayOut) : null);
            // Waits until the module has let go of the window, so that the next one doesn't open
            // over it.
            player.Game.RunUntil(() => FerroxEntry.GetModule<UIModule>().GetUI(window.Name) is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    private static void AwaitBattle(GameRun game, int mission)
    {
        // Checks the mission only when the battle has started, so a tap that led to the wrong
        // mission fails here.
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(mission, StageConstData.C_Stage!.id);
    }

    // Wins the battle and takes the offers between its waves.
    private static void WinBattleAndReturnHome(GameRun game)
    {
        var offers = new OfferDismisser();
        // The condition itself moves the game on: each pass destroys the living enemies, runs one
        // frame with an input against offers, and then looks for the win window. Later waves bring
        // new enemies, so one round of destroying would not be enough.
        game.RunUntil(() =>
        {
            // Walks over a copy, because destroying an enemy can change the collection.
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.AutoDestroy();
            game.RunFrames(1, offers.GetNextInput());
            return WindowActions.FindWindow<WinUI>() is not null;
        });
        game.Press<WinUI>("btnlingqu");
        game.RunUntilHome();
        // The star message is looked for only once below, so it must have had time to appear.
        game.RunFrames(SettleFrameCount);
        // Enough stars give more power, and a message tells the player.
        if (WaitForWindow<MessageUI>(game).Get("StarPower").ActiveSelf)
            game.Press<MessageUI>("StarPower");
    }

    /// <summary>
    /// Claims one reward, the first that can be claimed, and returns to the home screen. A reward
    /// with a ship opens the ship's window first, and the other rewards can be taken only after
    /// that is closed.
    /// </summary>
    private static void TakeStarRewards(GameRun game, bool bringsShip = false)
    {
        game.PressEntryInGroup("CommenEnterItem", "btn_Passreward");
        var rewards = WaitForWindow<PassRewardUI>(game).Cells<MissionFinishRewardItem>("RewardList");
        // First throws if no row can be claimed, so a call needs a reward that is still open.
        TapWhenVisible(game, rewards.First(static row => row.CanClaim).Node_Available.SceneObject);
        if (bringsShip)
        {
            game.Press<GetShipUI>("btnBGClose");
            game.TakeRewards();
        }

        game.Press<PassRewardUI>("Btn_Back");
        game.RunFrames(SettleFrameCount);
    }

    private static T WaitForWindow<T>(GameRun game) where T : BaseUI
    {
        game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        return WindowActions.FindWindow<T>()!;
    }

    /// <summary>
    /// The target must exist before the call; only its visibility is waited for. Being active is
    /// not enough, since another window can cover it, so a position where a tap would reach it must
    /// be found too.
    /// </summary>
    private static void TapWhenVisible(GameRun game, SceneObject target)
    {
        game.RunUntil(() => target.ActiveInHierarchy && TapHitTest.FindTapPosition(target) is not null);
        game.Tap(target);
        game.RunFrames(SettleFrameCount);
    }
}
