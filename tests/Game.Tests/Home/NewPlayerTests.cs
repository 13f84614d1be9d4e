using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that a new player can find by taps what the home screen offers.</summary>
public sealed class NewPlayerTests
{
    private const int Settled = 120;
    private const int Ticket = 1005;
    private const int Guns = 4001;
    private const int Kestrel = 50002;

    // For each window, the button that players see as its way out.
    private static readonly (Type Window, string WayOut)[] Windows =
    [
        (typeof(FightPrepareUI), "BGCloseBtn"), (typeof(SwitchShipUI), "closeBtn"), (typeof(AutoBattleTipUI), "btnClose"), (typeof(PassRewardUI), "Btn_Back"),
        (typeof(SweepRequestUI), "CloseBtn"), (typeof(SetUI), "btn_close"), (typeof(UniversalRewardUI), "Btn_Obtain"), (typeof(GetShipUI), "btnBGClose"),
        (typeof(AdvancedSuccessUI), "btnBGClose"), (typeof(BuyTipUI), "btnClose"),
        (typeof(BuyDailyGoodsTipUI), "btnClose"), (typeof(OutputRewardUI), "btn_close"),
        (typeof(ItemDetalUI), "CloseButton"), (typeof(LackingItemUI), "Btn_Close"),
        (typeof(RuleUI), "Btn_Close"), (typeof(BetaModeUI), "btn_Back"), (typeof(InfinityModelUI), "Btn_Back"),
    ];

    private static SelectMissionView View => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!;

    private static SelectMissionUI Panel => View.SelectMissionUI;

    private static PlayDataManager Progress => PlayDataManager.Instance;

    private static UserItemControl Bag => UserItemControl.I;

    [Fact]
    public async Task ANewPlayersFirstDayRunsWithoutErrors()
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service, isNew: true);
        var game = player.Game;

        Win(game);
        game.Press<SevenDayLoginUI>("btn_exit");
        game.Frame(Settled);
        Assert.Equal(
            ["HomeMenuUI", "LRMaskUI", "MessageUI", "UserStateUI"],
            FerroxEntry.GetModule<UIModule>().UIList.Values.Select(static window => window.GetType().Name).Order());
        Assert.Equal((1002, ButtonLook.Go), (HomeDataCenter.CurMission!.id, Panel.ConfirmButton.GetComponent<KitButton>()!.Look));

        // Two taps are enough to start the next battle.
        game.Tap(Panel.ConfirmButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1002);
        Win(game);

        var diamonds = Bag.GetItemNum(Diamonds);
        TakeStars(game);
        Assert.True(Bag.GetItemNum(Diamonds) > diamonds);

        // Skips the missions in between, which are like the first ones.
        foreach (var mission in Enumerable.Range(1003, 7))
            Progress.SetMissionPass(MissionDictionary.GetParam(mission)!);
        while (HomeDataCenter.CurMission!.id < 1010)
            Touch(game, Panel.RightButton.SceneObject);
        Touch(game, Panel.ConfirmButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1010);
        Win(game);
        // The rewards for the second mission's stars come first.
        TakeStars(game);
        TakeStars(game, bringsShip: true);
        var newShip = PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)!.id;
        Assert.NotEqual(Kestrel, newShip);

        Touch(game, Panel.tog_hard.SceneObject);
        Assert.Equal(1101, HomeDataCenter.CurMission!.id);
        Touch(game, Panel.ConfirmButton.SceneObject);
        Touch(game, Find<FightPrepareUI>(game).Get<ItemScrollViewUI>("UseScrollView").allItems[0].SceneObject);
        game.Press<BuyTipUI>("btnConfirm");
        game.Press<FightPrepareUI>("SwitchBtn");
        game.Frame(Settled);
        // Takes both ships out of their places, and puts the old one first again.
        game.Press<SwitchShipUI>("ShipBtn2");
        game.Press<SwitchShipUI>("ShipBtn1");
        var places = ShipShowDataDictionary.GetParamList().ConvertAll(static row => row.id);
        foreach (var ship in (int[])[Kestrel, newShip])
            Touch(game, Find<SwitchShipUI>(game).Cells<SwitchShipItem>("ShipItemContent")[places.IndexOf(ship)].Get("ShipIconBtn"));
        game.Press<SwitchShipUI>("confirmBtn");
        game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle(game, 1101);
        Assert.Equal([Guns], StageConstData.UsedItems);
        Win(game);

        // With all stars and a ticket, the player can sweep the mission.
        Progress.SetMissionStarInfo(MissionDictionary.GetParam(1002)!, EvaluateInfo.BuildMissionEva(1002).Select(static star => (star.type, 1)));
        Bag.OnlyAddItem(Ticket, 1);
        Touch(game, Panel.tog_simple.SceneObject);
        Touch(game, View.SelectPlanetUI.Back.SceneObject);
        while (HomeDataCenter.CurMission!.id > 1002)
            Touch(game, Panel.LeftButton.SceneObject);
        var gold = Bag.GetItemNum(Gold);
        Touch(game, Panel.SweepButton.SceneObject);
        game.Press<WinUI>("btnlingqu");
        game.Frame(Settled);
        Assert.Equal((true, 4), (Bag.GetItemNum(Gold) > gold, MissionSweep.CountSweepsLeft(1002)));

        Bag.ForceUse(ItemWayInfo.Default, [EnergyControl.EnergyID, int.MaxValue], showLack: false);
        Touch(game, Panel.PlayButton.SceneObject);
        game.Press<FightPrepareUI>("fightBtn");
        game.Press<LackingItemUI>("Btn_Close");
        game.Press<FightPrepareUI>("BGCloseBtn");
        game.Frame(Settled);
        Assert.Equal(BattleEnum.Home, GlobalConstData.BattleStatus);

        game.Press<UserStateUI>("btn_set");
        game.Press<SetUI>("AvatarBG");
        game.Press<SetUI>("Input_NickName");
        game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Left Ctrl"), new InputEvent(InputKind.KeyDown, Text: "A"));
        game.Frame(1, new InputEvent(InputKind.KeyUp, Text: "Left Ctrl"), new InputEvent(InputKind.KeyUp, Text: "A"));
        game.Frame(1, new InputEvent(InputKind.Text, Text: "Pemberton"));
        game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        game.Press<SetUI>("Btn_Back");
        game.Press<SetUI>("btn_close");
        game.Frame(Settled);

        player.Return(TimeSpan.FromHours(10));
        game.Frame(Settled);
        Assert.Equal(
            ("Pemberton", Kestrel, 1002),
            (UserDataManager.Instance.UserNickName, PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)!.id, HomeDataCenter.CurMission!.id));
        Assert.True(EnergyControl.GetEnergy() > 0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void HomeWindowsCloseWithTheirCloseButtons()
    {
        using var player = new PlayerRun();
        foreach (var (window, wayOut) in Windows)
        {
            var example = WindowExamples.Of(window)[0];
            example.Prepare();
            var open = example.Open()!;
            player.Game.Press(() => open.isInstance ? open.Get(wayOut) : null);
            player.Game.FrameUntil(() => FerroxEntry.GetModule<UIModule>().GetUI(window.Name) is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    private static void AwaitBattle(GameRun game, int mission)
    {
        game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(mission, StageConstData.C_Stage!.id);
    }

    // Wins the battle and takes the offers between its waves.
    private static void Win(GameRun game)
    {
        var offers = new OfferDismisser();
        game.FrameUntil(() =>
        {
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.AutoDestroy();
            game.Frame(1, offers.Play());
            return WindowHands.Find<WinUI>() is not null;
        });
        game.Press<WinUI>("btnlingqu");
        game.ComeHome();
        game.Frame(Settled);
        // Enough stars give more power, and a message tells the player.
        if (Find<MessageUI>(game).Get("StarPower").ActiveSelf)
            game.Press<MessageUI>("StarPower");
    }

    private static void TakeStars(GameRun game, bool bringsShip = false)
    {
        game.PressInGroup("CommenEnterItem", "btn_Passreward");
        Touch(game, Find<PassRewardUI>(game).Cells<MissionFinishRewardItem>("RewardList").First(static row => row.CanTake).Node_Available.SceneObject);
        if (bringsShip)
        {
            game.Press<GetShipUI>("btnBGClose");
            game.TakeRewards();
        }

        game.Press<PassRewardUI>("Btn_Back");
        game.Frame(Settled);
    }

    private static T Find<T>(GameRun game) where T : BaseUI
    {
        game.FrameUntil(static () => WindowHands.Find<T>() is not null);
        return WindowHands.Find<T>()!;
    }

    private static void Touch(GameRun game, SceneObject target)
    {
        game.FrameUntil(() => target.ActiveInHierarchy && Finger.FindTapPosition(target) is not null);
        game.Tap(target);
        game.Frame(Settled);
    }
}
