/*
 * Drives the ship hangar and the wingman page in a complete game run and checks levels, payments,
 * badges and windows. The constructor starts a game and waits for the home menu, and Dispose ends
 * it, so the tests share no run. A test first puts the player into a state through the control
 * singletons, often with SetItemCounts or WinMission, then presses buttons by name and reads the
 * outcome from those singletons or from the open window. Windows and badges follow as frames run,
 * so tests wait with RunUntil where a check depends on them.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class HangarTests : IDisposable
{
    /// <summary>
    /// Several tests look up table rows by these ids and take the rows to exist, so they must match
    /// the loaded game content.
    /// </summary>
    private const int AlloyItemId = 2001, LamplighterPlansItemId = 5001, BobbinPiecesItemId = 5101;
    private const int LamplighterShipId = 50001, KestrelShipId = 50002, ThistleShipId = 50003, AnvilShipId = 50004;
    private const int BobbinWingmanId = 1;
    private const int ShipCallId = 2;

    private readonly GameRun game = GameRun.CreateWithContent();

    public HangarTests()
    {
        // As on a desktop, the player gets the rewards for videos without watching any.
        (game.Platform.Answers["isShowVideoStatic"], game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        // The platform's answers are set before this call, so that code running during the start
        // already finds them.
        GameStart.Begin();
        game.RunUntilHome();
        // Tests press the menu's buttons at once, so its window has to exist before the
        // constructor returns.
        game.RunUntil(static () => WindowActions.FindWindow<HomeMenuUI>() is not null);
    }

    public void Dispose() => game.Dispose();

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    /// <summary>
    /// Gold is set to exactly the first price, so the second level can only come from the video and
    /// the third press finds no gold.
    /// </summary>
    [Fact]
    public void AShipLevelsUpForGoldAndThenForAVideo()
    {
        // The price is a flat list of item and count pairs: [1] is the gold and [3] the alloy. It
        // is read before the upgrade, because GetUpLevelInfo depends on the ship's present level.
        var first = PlayerShipControl.GetShipData(KestrelShipId)!.GetUpLevelInfo()!.consume;
        SetItemCounts((Gold, first[1]), (AlloyItemId, 100));
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.Press<ShipCustomUI>("btnUpLevel");
        Assert.Equal(
            (2, 0, 100 - first[3]),
            (PlayerShipControl.GetShipData(KestrelShipId)!.Level, UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(AlloyItemId)));
        Assert.StartsWith("Level 2/", WindowActions.FindWindow<ShipCustomUI>()!.Get<Text>("LevelText").Content);

        game.Press<ShipCustomUI>("btnADUpLevel");
        Assert.Equal((3, 0), (PlayerShipControl.GetShipData(KestrelShipId)!.Level, DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount)));
        // Only the lines for health and attack are shown now; those of the last level have gone.
        Assert.Equal(2, WindowActions.FindWindow<ShipCustomUI>()!.Get<RisingNumbers>("Gains").Lines.Count(static line => line.SceneObject.ActiveSelf));
        game.Press<ShipCustomUI>("btnUpLevel");
        // With gold at 0 the button must open the window for missing items and leave the ship at
        // level 3.
        game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Assert.Equal(3, PlayerShipControl.GetShipData(KestrelShipId)!.Level);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The Lamplighter is unlocked with plans and the Anvil is bought with diamonds. Both counts
    /// are compared exactly, so that a second charge would show.
    /// </summary>
    [Fact]
    public void ShipsAreUnlockedWithPlansOrDiamondsAndPaidOnce()
    {
        SetItemCounts((LamplighterPlansItemId, 50), (Diamonds, 2500));
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.Press<ShipCustomUI>("btnNextShip");
        // Moving on from the owned ship takes some frames, and ShownUnit may be null until then.
        // The loop below needs a selected unit.
        game.RunUntil(static () => ShownUnit?.IsOwned == false);
        while (ShownUnit!.Id != LamplighterShipId)
            game.Press<ShipCustomUI>("btnNextShip");
        game.Press<ShipCustomUI>("btnUnLock");
        game.Press<GetShipUI>("btnBGClose");
        Assert.Equal((true, 0), (PlayerShipControl.CheckOwnShip(LamplighterShipId), UserItemControl.GetItemNum(LamplighterPlansItemId)));

        while (ShownUnit!.Id != AnvilShipId)
            game.Press<ShipCustomUI>("btnNextShip");
        game.Press<ShipCustomUI>("Btn_Buy");
        game.Press<GetShipUI>("btnBGClose");
        // 2500 diamonds less the 100 left means that the Anvil cost 2400.
        Assert.Equal((true, 100), (PlayerShipControl.CheckOwnShip(AnvilShipId), UserItemControl.GetItemNum(Diamonds)));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Bobbin goes from level 1 after the unlocking to 2 for gold and to 3 for the video. Pieces
    /// and gold are set to the exact prices, so both must end at 0.
    /// </summary>
    [Fact]
    public void AWingmanCanBeUnlockedDeployedAndLevelledUp()
    {
        // The wingman page opens only after a certain mission, so that mission is marked as won
        // first.
        WinMission(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        var row = WingmanDictionary.GetParam(BobbinWingmanId)!;
        var level = WingmanPropertiesDictionary.GetParam(10001)!.Consume;
        SetItemCounts((BobbinPiecesItemId, row.unlockItem[1]), (Gold, level[1]));
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.Press<ShipCustomUI>("btnSwitchFriend");
        game.Press<WingmanCustomUI>("btnUnLock");
        game.Press<GetShipUI>("btnBGClose");
        game.Press<WingmanCustomUI>("btnUnUse");
        // Slot 0 holds the id of the deployed wingman, and 0 means that it is empty.
        Assert.Equal(0, WingmanControl.I.GetCurrentUseWingman(0));
        game.Press<WingmanCustomUI>("btnUsed");
        Assert.Equal(BobbinWingmanId, WingmanControl.I.GetCurrentUseWingman(0));
        game.Press<WingmanCustomUI>("btnUpLevel");
        game.Press<WingmanCustomUI>("btnADUpLevel");
        Assert.Equal(
            (3, 0, 0),
            (WingmanControl.I.GetWingmanLevel(BobbinWingmanId), UserItemControl.GetItemNum(BobbinPiecesItemId), UserItemControl.GetItemNum(Gold)));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Gold and alloy cover one upgrade exactly. Paying for it leaves 0 of both, so the next level
    /// is out of reach and the dot has to go.
    /// </summary>
    [Fact]
    public void ARedDotMarksAnAffordableShipUpgradeUntilPaid()
    {
        var first = PlayerShipControl.GetShipData(KestrelShipId)!.GetUpLevelInfo()!.consume;
        SetItemCounts((Gold, first[1]), (AlloyItemId, first[3]));
        game.RunUntil(static () => IsHomeBadgeShown);
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        game.Press<ShipCustomUI>("btnUpLevel");
        // The home menu stays open behind the hangar, so its badge can be read from here.
        game.RunUntil(static () => !IsHomeBadgeShown);
        Assert.Equal(2, PlayerShipControl.GetShipData(KestrelShipId)!.Level);
    }

    /// <summary>
    /// The same button leads to ShipUpStarUI while stars are missing and to ShipMegaEvolveUI once
    /// the ship has MaxStars. The test goes through both with exact prices.
    /// </summary>
    [Fact]
    public void TheStarButtonOffersRankUpgradesAfterTheLastStar()
    {
        WinMission(HomeControl.GetUIUnlock(UIEnum.ShipUpStarUI));
        // Without gold and alloy no level upgrade can light the badge, so when it appears below,
        // the star upgrade is the reason.
        SetItemCounts((Gold, 0), (AlloyItemId, 0));
        game.RunUntil(static () => !IsHomeBadgeShown);
        SetItemsToPrice(PlayerShipControl.GetShipData(KestrelShipId)!.GetPlayerShip()!.UpStarConsume);
        game.RunUntil(static () => IsHomeBadgeShown);
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.Press<ShipCustomUI>("btnUpStar");
        game.Press<ShipUpStarUI>("btnUpStar");
        game.Press<AdvancedSuccessUI>("btnBGClose");
        game.Press<ShipUpStarUI>("btnBack");
        // The star's price is spent, so the badge must go out again once the hangar is back.
        game.RunUntil(static () => ShownUnit is not null && !IsHomeBadgeShown);
        Assert.Equal(2, PlayerShipControl.GetShipStar(KestrelShipId));

        // The stars are set directly, to skip paying for the ones in between. The hangar stays
        // open, so its button must notice the change when it is pressed.
        PlayerShipControl.GetShipData(KestrelShipId)!.Star = UserShipData.MaxStars;
        var price = ShipRankControl.I.GetCurPlayerRankUp(KestrelShipId)!.ChargeConsume;
        SetItemsToPrice(price);
        game.Press<ShipCustomUI>("btnUpStar");
        game.Press<ShipMegaEvolveUI>("Btn_Charge");
        game.Press<ShipMegaEvolveUI>("Btn_Back");
        Assert.Equal(1, ShipRankControl.I.GetShipSlotLevel(STRItemType.PlayerShip, KestrelShipId));
        // Chunk(2) splits the flat price into pairs, and pair[0] is the item. The stock matched
        // the price, so nothing may be left.
        Assert.All(price.Chunk(2), static pair => Assert.Equal(0, UserItemControl.GetItemNum(pair[0])));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Bobbin is added directly, with enough gold for one level. The dot must show on the home menu
    /// and also on the hangar's button to the wingmen.
    /// </summary>
    [Fact]
    public void ARedDotMarksAnAffordableWingmanUpgradeUntilPaid()
    {
        WinMission(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        WingmanControl.I.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        // A ship's level costs alloy as well as gold. With alloy at 0 the gold can only serve the
        // wingman, so the badge can't come from the ship.
        SetItemCounts((AlloyItemId, 0), (Gold, WingmanPropertiesDictionary.GetParam(10001)!.Consume[1]));
        game.RunUntil(static () => IsHomeBadgeShown);
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        Assert.True(WindowActions.FindWindow<ShipCustomUI>()!.Get("btnSwitchFriend").Transform.Find("Badge")!.SceneObject.ActiveSelf);
        game.Press<ShipCustomUI>("btnSwitchFriend");
        game.Press<WingmanCustomUI>("btnUpLevel");
        game.RunUntil(static () => !IsHomeBadgeShown);
        Assert.Equal(2, WingmanControl.I.GetWingmanLevel(BobbinWingmanId));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The player starts a video for one ship and then closes the hangar (true) or moves to the
    /// next ship (false). The level must go to the ship shown at the start.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AVideoLevelsUpTheShipForWhichItWasStarted(bool leaves)
    {
        // A second owned ship at level 1 is needed, so that a level given to the wrong ship would
        // be seen.
        PlayerShipControl.UnlockShip(LamplighterShipId, star: 1, level: 1);
        // No gold is left to pay for a level. The answers set next undo the constructor's
        // shortcut, so the reward waits for the video to end.
        SetItemCounts((Gold, 0));
        (game.Platform.Answers["getRemoveAdsState"], game.Platform.Answers["isVideoReadyStatic"]) = (0, true);
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        // The hangar chooses which owned ship it shows first, so the test remembers that ship
        // instead of assuming one.
        var (window, began) = (WindowActions.FindWindow<ShipCustomUI>()!, ShownUnit!.Id);
        var before = PlayerShipControl.GetShipData(began)!.Level;
        game.Press<ShipCustomUI>("btnADUpLevel");
        if (leaves)
            window.CloseSelf();
        else
            game.Press<ShipCustomUI>("btnNextShip");
        game.RunFrames(60);
        // Plays the platform's part by reporting the end of the video, 60 frames after the player
        // has left the ship.
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        game.RunFrames(10);
        Assert.Equal(
            (before + 1, 1),
            (PlayerShipControl.GetShipData(began)!.Level, PlayerShipControl.GetAllShip().Values.First(ship => ship.ShipID != began).Level));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The Thistle has no buy button, only a link. While its event is off, the link shows a
    /// message; once the event is active, the link opens the event's window with the ship's name as
    /// its title.
    /// </summary>
    [Fact]
    public void AnEventShipIsNotSoldButLinksToItsEvent()
    {
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        Assert.False(WindowActions.FindWindow<ShipCustomUI>()!.Get("btn_packUI").ActiveInHierarchy);
        while (ShownUnit!.Id != ThistleShipId)
            game.Press<ShipCustomUI>("btnNextShip");
        Assert.False(WindowActions.FindWindow<ShipCustomUI>()!.Get("Btn_Buy").ActiveSelf);
        game.Press<ShipCustomUI>("btn_packUI");
        game.RunUntil(static () => WindowActions.IsMessageShown("It comes back with its event."));

        // Activates the event while the hangar stays open, so the link must check the event when
        // it is pressed.
        ActivitySystem.I.AddActiveInfo(ShipCallId);
        game.Press<ShipCustomUI>("btn_packUI");
        game.RunUntil(static () => WindowActions.FindWindow<CallOfShipUI>() is not null);
        Assert.Equal(LangText.GetText(ShownUnit.NameKey), WindowActions.FindWindow<CallOfShipUI>()!.Get<Text>("img_mainui_Title").Content);
    }

    /// <summary>
    /// MissionJump has to open the hangar itself, as no button is pressed before it. The second
    /// part first moves to another ship, so that the jump must really change the selection.
    /// </summary>
    [Fact]
    public void AGoalForAShipLeadsToThatShip()
    {
        // For goals of this type Count[0] is the id of the ship.
        var goal = UpstarActMissionDictionary.GetParamList().Find(static goal => goal.Type == ShipMission.Level && goal.Count[0] == AnvilShipId)!;
        CallOfShipActControl.I.MissionJump(goal, 0);
        game.RunUntil(static () => ShownUnit is not null);
        Assert.Equal(AnvilShipId, ShownUnit!.Id);

        // The goal must also lead to the ship from a window that covers the hangar.
        game.Press<ShipCustomUI>("btnNextShip");
        FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(new List<int> { 1 }, 0, null);
        game.RunUntil(static () => WindowActions.FindWindow<ShipUpstarActUI>() is not null);
        CallOfShipActControl.I.MissionJump(goal, 0);
        game.RunFrames(10);
        // The covering window must be closed as well, or the player would not see the ship.
        Assert.Equal((AnvilShipId, null), (ShownUnit!.Id, WindowActions.FindWindow<ShipUpstarActUI>()));
    }

    /// <summary>
    /// Asked counts from 0 and the buttons from 1. With only the Anvil owned, asking for 0 opens
    /// btn_ship2, where a reward waits. With both owned, the asked btn_ship1 has one too and stays.
    /// With none owned there is no reward to prefer, so asking for 1 gives btn_ship2.
    /// </summary>
    [Theory]
    [InlineData(new[] { AnvilShipId }, 0, "btn_ship2")]
    [InlineData(new[] { AnvilShipId, ThistleShipId }, 0, "btn_ship1")]
    [InlineData(new int[0], 1, "btn_ship2")]
    public void ShipGoalsOpenOnAShipWithAClaimableReward(int[] owned, int asked, string shown)
    {
        Array.ForEach(owned, static ship => PlayerShipControl.UnlockShip(ship, star: 1, level: 1));
        FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(new List<int> { 1, 2 }, asked, null);
        game.RunUntil(static () => WindowActions.FindWindow<ShipUpstarActUI>() is not null);
        Assert.True(WindowActions.FindWindow<ShipUpstarActUI>()!.Get<Toggle>(shown).IsOn);
    }

    /// <summary>
    /// After the battle the hangar must open by itself on the tried ship, and trying must not make
    /// the player own it.
    /// </summary>
    [Fact]
    public void TheHangarShowsTheTriedShipAfterATrialBattle()
    {
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.Press<ShipCustomUI>("btnNextShip");
        game.RunUntil(static () => ShownUnit?.IsOwned == false);
        var tried = ShownUnit!.Id;
        game.Press<ShipCustomUI>("Btn_try");
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(tried, StageDataManager.GetShipShowData()!.id);
        // Ends the battle by message, so the test needn't play it to the end.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        game.RunUntilHome();
        game.RunUntil(static () => ShownUnit is not null);
        Assert.Equal((tried, false), (ShownUnit!.Id, PlayerShipControl.CheckOwnShip(tried)));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The player loses with the borrowed Anvil. Only an owned ship can be upgraded, so the button
    /// must lead to the Kestrel and not to the ship just flown.
    /// </summary>
    [Fact]
    public void TheUpgradeButtonAfterADefeatOpensTheOwnShip()
    {
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        while (ShownUnit!.Id != AnvilShipId)
            game.Press<ShipCustomUI>("btnNextShip");
        game.Press<ShipCustomUI>("Btn_try");
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
        game.Press<DefeatUI>("btnShipUpgrade");
        game.RunUntilHome();
        game.RunUntil(static () => ShownUnit is not null);
        Assert.Equal(KestrelShipId, ShownUnit!.Id);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void OnlyTheShownShipIsMarkedInTheStrip()
    {
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        var strip = WindowActions.FindWindow<ShipCustomUI>()!.Cells<ShipCustomItem>("Strip");
        // The second tap on place 0 hits the cell that is already marked, which must not switch
        // its mark off.
        foreach (var place in (int[])[2, 0, 0])
        {
            game.Tap(strip[place].gameObject);
            game.RunFrames(2);
            Assert.Same(strip[place], Assert.Single(strip, static cell => cell.toggle.IsOn));
        }
    }

    /// <summary>
    /// The Lamplighter's row gets an id without further rows, so the hangar must leave the ship
    /// out. Three presses from the Kestrel then pass the Thistle and the Anvil and come back to the
    /// Kestrel.
    /// </summary>
    [Fact]
    public void AShipWithoutTableRowsIsNotShown()
    {
        const int Nothing = 99999;
        ShipShowDataDictionary.GetParam(LamplighterShipId)!.id = Nothing;
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        foreach (var expected in (int[])[ThistleShipId, AnvilShipId, KestrelShipId])
        {
            game.Press<ShipCustomUI>("btnNextShip");
            Assert.Equal(expected, ShownUnit!.Id);
        }

        // The missing key is 99999 + 100 = 100099. It must be logged once, not again with each
        // press.
        Assert.Single(game.LogLines, static line => line.Contains($"{Nothing + 100}"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheNextLevelEffectsFitTheirTextFieldInEveryLanguage()
    {
        WinMission(HomeControl.GetUIUnlock(UIEnum.WingmanCustomUI));
        game.Press<HomeMenuUI>("HomeMenuShip");
        game.RunUntil(static () => ShownUnit is not null);
        // Replacing the entry gives the ship all stars and the wanted level, and also adds ships
        // that the player doesn't own.
        var mistakes = FindOverflowingNextEffectTexts(WindowActions.FindWindow<ShipCustomUI>()!, [LamplighterShipId, KestrelShipId, ThistleShipId, AnvilShipId],
            static (ship, level) => PlayerShipControl.GetAllShip()[ship] = new UserShipData(ship, UserShipData.MaxStars, level));
        game.Press<ShipCustomUI>("btnSwitchFriend");
        game.RunUntil(static () => WindowActions.FindWindow<WingmanCustomUI>()?.SelectedUnit is not null);
        var wingmen = WingmanDictionary.GetParamList().Select(static row => row.id);
        mistakes.AddRange(FindOverflowingNextEffectTexts(WindowActions.FindWindow<WingmanCustomUI>()!, wingmen, static (wingman, level) =>
        {
            WingmanControl.I.SetWingmanStar(wingman, 10);
            WingmanControl.I.SetWingmanLevel(wingman, level);
        }));
        // The texts are gathered first and reported together, so one run shows all that are too
        // long. Distinct drops those that several levels have in common.
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes.Distinct()));
    }

    /// <summary>
    /// Evaluated anew in each RunUntil check. It needs the home menu to be open and fails with a
    /// null reference otherwise.
    /// </summary>
    private static bool IsHomeBadgeShown => WindowActions.FindWindow<HomeMenuUI>()!.Get("HomeMenuShip").Transform.Find("Badge")!.SceneObject.ActiveSelf;

    /// <summary>
    /// Null both while the hangar is closed and while it has no selection, so waiting for a value
    /// covers both.
    /// </summary>
    private static HangarUnit? ShownUnit => WindowActions.FindWindow<ShipCustomUI>() is { } window ? window.SelectedUnit : null;

    /// <summary>
    /// Shows each unit just below each level that unlocks an effect, in each shipped language, and
    /// collects the texts that don't fit. It leaves the last language and level in place.
    /// </summary>
    private List<string> FindOverflowingNextEffectTexts(HangarUI window, IEnumerable<int> units, Action<int, int> setLevel)
    {
        var mistakes = new List<string>();
        foreach (var unit in units)
        {
            window.SelectById(unit);
            foreach (var level in window.SelectedUnit!.EffectUnlockLevels)
            {
                // One level below the unlocking, the effect is still the next one: for an unlock
                // level of 10 the unit is set to 9.
                setLevel(unit, level - 1);
                foreach (var language in Languages.Shipped)
                {
                    Languages.Choose(language);
                    // The level and language were changed behind the window's back, so it is woken
                    // to write its texts again. The two frames let the layout settle before it is
                    // measured.
                    window.OnWakeup();
                    game.RunFrames(2);
                    mistakes.AddRange(WindowValidator.FindOverflowingTexts(window.Get("NextEffect")));
                }
            }
        }

        return mistakes;
    }

    /// <summary>
    /// Marks this one mission as passed without playing it; earlier missions are not touched.
    /// </summary>
    private static void WinMission(int mission) => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);

    /// <summary>
    /// Turns a flat price into pairs: [a, 5, b, 3] becomes (a, 5) and (b, 3). The length must be
    /// even.
    /// </summary>
    private static void SetItemsToPrice(int[] price) => SetItemCounts([.. price.Chunk(2).Select(static pair => (pair[0], pair[1]))]);

    /// <summary>
    /// Sets absolute counts by adding the difference: with 30 in stock and 0 wanted, it adds -30.
    /// </summary>
    private static void SetItemCounts(params (int Item, int Count)[] items)
    {
        foreach (var (item, count) in items)
            UserItemControl.AddItem(item, count - UserItemControl.GetItemNum(item), ItemWayInfo.Default, autoConsume: false);
    }
}
