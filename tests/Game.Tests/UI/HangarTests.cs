using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class HangarTests : IDisposable
{
    private const int Alloy = 2001, LamplighterPlans = 5001, BobbinPieces = 5101;
    private const int Lamplighter = 50001, Kestrel = 50002, Thistle = 50003, Anvil = 50004;
    private const int Bobbin = 1;
    private const int TheCall = 2;

    private readonly GameRun run = GameRun.WithContent();

    public HangarTests()
    {
        // As on a desktop, the player gets the rewards for videos without watching any.
        (run.Platform.Answers["isShowVideoStatic"], run.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        run.ComeHome();
        run.FrameUntil(static () => WindowHands.Find<HomeMenuUI>() is not null);
    }

    public void Dispose() => run.Dispose();

    private static UserItemControl Bag => UserItemControl.I;

    private static PlayerShipControl Ships => PlayerShipControl.I;

    [Fact]
    public void AShipLevelsUpForGoldAndThenForAVideo()
    {
        var first = Ships.GetShipData(Kestrel)!.GetUpLevelInfo()!.consume;
        Set((Gold, first[1]), (Alloy, 100));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnUpLevel");
        Assert.Equal((2, 0, 100 - first[3]), (Ships.GetShipData(Kestrel)!.Level, Bag.GetItemNum(Gold), Bag.GetItemNum(Alloy)));
        Assert.StartsWith("Level 2/", WindowHands.Find<ShipCustomUI>()!.Get<Text>("LevelText").Content);

        run.Press<ShipCustomUI>("btnADUpLevel");
        Assert.Equal((3, 0), (Ships.GetShipData(Kestrel)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        // Only the lines for health and attack are shown now; those of the last level have gone.
        Assert.Equal(2, WindowHands.Find<ShipCustomUI>()!.Get<RisingNumbers>("Gains").Lines.Count(static line => line.SceneObject.ActiveSelf));
        run.Press<ShipCustomUI>("btnUpLevel");
        run.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal(3, Ships.GetShipData(Kestrel)!.Level);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ShipsAreUnlockedWithPlansOrDiamondsAndPaidOnce()
    {
        Set((LamplighterPlans, 50), (Diamonds, 2500));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnNextShip");
        run.FrameUntil(static () => Shown?.IsOwned == false);
        while (Shown!.Id != Lamplighter)
            run.Press<ShipCustomUI>("btnNextShip");
        run.Press<ShipCustomUI>("btnUnLock");
        run.Press<GetShipUI>("btnBGClose");
        Assert.Equal((true, 0), (Ships.CheckOwnShip(Lamplighter), Bag.GetItemNum(LamplighterPlans)));

        while (Shown!.Id != Anvil)
            run.Press<ShipCustomUI>("btnNextShip");
        run.Press<ShipCustomUI>("Btn_Buy");
        run.Press<GetShipUI>("btnBGClose");
        Assert.Equal((true, 100), (Ships.CheckOwnShip(Anvil), Bag.GetItemNum(Diamonds)));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AWingmanCanBeUnlockedDeployedAndLevelledUp()
    {
        Win(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        var row = WingmanDictionary.GetParam(Bobbin)!;
        var level = WingmanPropertiesDictionary.GetParam(10001)!.Consume;
        Set((BobbinPieces, row.unlockItem[1]), (Gold, level[1]));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnSwitchFriend");
        run.Press<WingmanCustomUI>("btnUnLock");
        run.Press<GetShipUI>("btnBGClose");
        run.Press<WingmanCustomUI>("btnUnUse");
        Assert.Equal(0, WingmanControl.I.GetCurrentUseWingman(0));
        run.Press<WingmanCustomUI>("btnUsed");
        Assert.Equal(Bobbin, WingmanControl.I.GetCurrentUseWingman(0));
        run.Press<WingmanCustomUI>("btnUpLevel");
        run.Press<WingmanCustomUI>("btnADUpLevel");
        Assert.Equal((3, 0, 0), (WingmanControl.I.GetWingmanLevel(Bobbin), Bag.GetItemNum(BobbinPieces), Bag.GetItemNum(Gold)));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ARedDotMarksAnAffordableShipUpgradeUntilPaid()
    {
        var first = Ships.GetShipData(Kestrel)!.GetUpLevelInfo()!.consume;
        Set((Gold, first[1]), (Alloy, first[3]));
        run.FrameUntil(static () => IsNoted);
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        run.Press<ShipCustomUI>("btnUpLevel");
        run.FrameUntil(static () => !IsNoted);
        Assert.Equal(2, Ships.GetShipData(Kestrel)!.Level);
    }

    [Fact]
    public void TheStarButtonOffersRankUpgradesAfterTheLastStar()
    {
        Win(HomeControl.GetUIUnlock(UIEnum.ShipUpStarUI));
        Set((Gold, 0), (Alloy, 0));
        run.FrameUntil(static () => !IsNoted);
        Pay(Ships.GetShipData(Kestrel)!.GetPlayerShip()!.UpStarConsume);
        run.FrameUntil(static () => IsNoted);
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnUpStar");
        run.Press<ShipUpStarUI>("btnUpStar");
        run.Press<AdvancedSuccessUI>("btnBGClose");
        run.Press<ShipUpStarUI>("btnBack");
        run.FrameUntil(static () => Shown is not null && !IsNoted);
        Assert.Equal(2, Ships.GetShipStar(Kestrel));

        Ships.GetShipData(Kestrel)!.Star = UserShipData.MaxStars;
        var price = ShipRankControl.I.GetCurPlayerRankUp(Kestrel)!.ChargeConsume;
        Pay(price);
        run.Press<ShipCustomUI>("btnUpStar");
        run.Press<ShipMegaEvolveUI>("Btn_Charge");
        run.Press<ShipMegaEvolveUI>("Btn_Back");
        Assert.Equal(1, ShipRankControl.I.GetShipSlotLevel(STRItemType.PlayerShip, Kestrel));
        Assert.All(price.Chunk(2), static pair => Assert.Equal(0, Bag.GetItemNum(pair[0])));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void ARedDotMarksAnAffordableWingmanUpgradeUntilPaid()
    {
        Win(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        WingmanControl.I.AddWingman(Bobbin, ItemWayInfo.Default);
        Set((Alloy, 0), (Gold, WingmanPropertiesDictionary.GetParam(10001)!.Consume[1]));
        run.FrameUntil(static () => IsNoted);
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        Assert.True(WindowHands.Find<ShipCustomUI>()!.Get("btnSwitchFriend").Transform.Find("Badge")!.SceneObject.ActiveSelf);
        run.Press<ShipCustomUI>("btnSwitchFriend");
        run.Press<WingmanCustomUI>("btnUpLevel");
        run.FrameUntil(static () => !IsNoted);
        Assert.Equal(2, WingmanControl.I.GetWingmanLevel(Bobbin));
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AVideoLevelsUpTheShipForWhichItWasStarted(bool leaves)
    {
        Ships.UnlockShip(Lamplighter, star: 1, level: 1);
        Set((Gold, 0));
        (run.Platform.Answers["getRemoveAdsState"], run.Platform.Answers["isVideoReadyStatic"]) = (0, true);
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        var (window, began) = (WindowHands.Find<ShipCustomUI>()!, Shown!.Id);
        var before = Ships.GetShipData(began)!.Level;
        run.Press<ShipCustomUI>("btnADUpLevel");
        if (leaves)
            window.CloseSelf();
        else
            run.Press<ShipCustomUI>("btnNextShip");
        run.Frame(60);
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        run.Frame(10);
        Assert.Equal((before + 1, 1), (Ships.GetShipData(began)!.Level, Ships.GetAllShip().Values.First(ship => ship.ShipID != began).Level));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void AnEventShipIsNotSoldButLinksToItsEvent()
    {
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        Assert.False(WindowHands.Find<ShipCustomUI>()!.Get("btn_packUI").ActiveInHierarchy);
        while (Shown!.Id != Thistle)
            run.Press<ShipCustomUI>("btnNextShip");
        Assert.False(WindowHands.Find<ShipCustomUI>()!.Get("Btn_Buy").ActiveSelf);
        run.Press<ShipCustomUI>("btn_packUI");
        run.FrameUntil(static () => WindowHands.IsSaid("It comes back with its event."));

        ActivitySystem.I.AddActiveInfo(TheCall);
        run.Press<ShipCustomUI>("btn_packUI");
        run.FrameUntil(static () => WindowHands.Find<CallOfShipUI>() is not null);
        Assert.Equal(LangText.GetText(Shown.Name), WindowHands.Find<CallOfShipUI>()!.Get<Text>("img_mainui_Title").Content);
    }

    [Fact]
    public void AGoalForAShipLeadsToThatShip()
    {
        var goal = UpstarActMissionDictionary.GetParamList().Find(static goal => goal.Type == ShipMission.Level && goal.Count[0] == Anvil)!;
        CallOfShipActControl.I.MissionJump(goal, 0);
        run.FrameUntil(static () => Shown is not null);
        Assert.Equal(Anvil, Shown!.Id);

        // The goal must also lead to the ship from a window that covers the hangar.
        run.Press<ShipCustomUI>("btnNextShip");
        FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(new List<int> { 1 }, 0, null);
        run.FrameUntil(static () => WindowHands.Find<ShipUpstarActUI>() is not null);
        CallOfShipActControl.I.MissionJump(goal, 0);
        run.Frame(10);
        Assert.Equal((Anvil, null), (Shown!.Id, WindowHands.Find<ShipUpstarActUI>()));
    }

    [Theory]
    [InlineData(new[] { Anvil }, 0, "btn_ship2")]
    [InlineData(new[] { Anvil, Thistle }, 0, "btn_ship1")]
    [InlineData(new int[0], 1, "btn_ship2")]
    public void ShipGoalsOpenOnAShipWithAClaimableReward(int[] owned, int asked, string shown)
    {
        Array.ForEach(owned, static ship => Ships.UnlockShip(ship, star: 1, level: 1));
        FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(new List<int> { 1, 2 }, asked, null);
        run.FrameUntil(static () => WindowHands.Find<ShipUpstarActUI>() is not null);
        Assert.True(WindowHands.Find<ShipUpstarActUI>()!.Get<Toggle>(shown).IsOn);
    }

    [Fact]
    public void TheHangarShowsTheTriedShipAfterATrialBattle()
    {
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.Press<ShipCustomUI>("btnNextShip");
        run.FrameUntil(static () => Shown?.IsOwned == false);
        var tried = Shown!.Id;
        run.Press<ShipCustomUI>("Btn_try");
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(tried, StageDataManager.GetShipShowData()!.id);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        run.ComeHome();
        run.FrameUntil(static () => Shown is not null);
        Assert.Equal((tried, false), (Shown!.Id, Ships.CheckOwnShip(tried)));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void TheUpgradeButtonAfterADefeatOpensTheOwnShip()
    {
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        while (Shown!.Id != Anvil)
            run.Press<ShipCustomUI>("btnNextShip");
        run.Press<ShipCustomUI>("Btn_try");
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
        run.Press<DefeatUI>("btnShipUpgrade");
        run.ComeHome();
        run.FrameUntil(static () => Shown is not null);
        Assert.Equal(Kestrel, Shown!.Id);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void OnlyTheShownShipIsMarkedInTheStrip()
    {
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        var strip = WindowHands.Find<ShipCustomUI>()!.Cells<ShipCustomItem>("Strip");
        foreach (var place in (int[])[2, 0, 0])
        {
            run.Tap(strip[place].gameObject);
            run.Frame(2);
            Assert.Same(strip[place], Assert.Single(strip, static cell => cell.toggle.IsOn));
        }
    }

    [Fact]
    public void AShipWithoutTableRowsIsNotShown()
    {
        const int Nothing = 99999;
        ShipShowDataDictionary.GetParam(Lamplighter)!.id = Nothing;
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        foreach (var expected in (int[])[Thistle, Anvil, Kestrel])
        {
            run.Press<ShipCustomUI>("btnNextShip");
            Assert.Equal(expected, Shown!.Id);
        }

        Assert.Single(run.Logged, static line => line.Contains($"{Nothing + 100}"));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void TheNextLevelEffectsFitTheirTextFieldInEveryLanguage()
    {
        Win(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        run.Press<HomeMenuUI>("HomeMenuShip");
        run.FrameUntil(static () => Shown is not null);
        var mistakes = ReadNextEffects(WindowHands.Find<ShipCustomUI>()!, [Lamplighter, Kestrel, Thistle, Anvil],
            static (ship, level) => Ships.GetAllShip()[ship] = new UserShipData(ship, UserShipData.MaxStars, level));
        run.Press<ShipCustomUI>("btnSwitchFriend");
        run.FrameUntil(static () => WindowHands.Find<WingmanCustomUI>()?.Unit is not null);
        var wingmen = WingmanDictionary.GetParamList().Select(static row => row.id);
        mistakes.AddRange(ReadNextEffects(WindowHands.Find<WingmanCustomUI>()!, wingmen, static (wingman, level) =>
        {
            WingmanControl.I.SetWingmanStar(wingman, 10);
            WingmanControl.I.SetWingmanLevel(wingman, level);
        }));
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes.Distinct()));
    }

    private static bool IsNoted => WindowHands.Find<HomeMenuUI>()!.Get("HomeMenuShip").Transform.Find("Badge")!.SceneObject.ActiveSelf;

    private static HangarUnit? Shown => WindowHands.Find<ShipCustomUI>() is { } window ? window.Unit : null;

    private List<string> ReadNextEffects(HangarUI window, IEnumerable<int> units, Action<int, int> setLevel)
    {
        var mistakes = new List<string>();
        foreach (var unit in units)
        {
            window.SelectById(unit);
            foreach (var level in window.Unit!.EffectUnlockLevels)
            {
                setLevel(unit, level - 1);
                foreach (var language in Languages.Shipped)
                {
                    Languages.Choose(language);
                    window.OnWakeup();
                    run.Frame(2);
                    mistakes.AddRange(WindowValidator.FindOverflowingTexts(window.Get("NextEffect")));
                }
            }
        }

        return mistakes;
    }

    private static void Win(int mission) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);

    private static void Pay(int[] price) => Set([.. price.Chunk(2).Select(static pair => (pair[0], pair[1]))]);

    private static void Set(params (int Item, int Count)[] items)
    {
        foreach (var (item, count) in items)
            Bag.AddItem(item, count - Bag.GetItemNum(item), ItemWayInfo.Default, autoConsume: false);
    }
}
