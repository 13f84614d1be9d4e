/*
 * Plays a real battle through its windows and checks what the player sees and can do there. The
 * constructor enters the battle and waits for its start, so each test begins in a running battle
 * with a fresh player. Tests then send taps, drags, keys or messages, let frames pass, and read
 * windows and the static battle state. Game events are collected in a list, which lets a test wait
 * for the end of a battle or prove that it has not come yet. The helpers at the end turn buttons
 * into touches and bring the screen into the states that several tests share.
 */
using CommonMobaBattleSystem;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the texts and buttons that the player sees in a battle.</summary>
public sealed class BattleScreenTests : IDisposable
{
    private readonly PlayerRun player = new();
    private readonly List<string> recordedEvents = [];

    /// <summary>
    /// The listeners are added before the battle is entered, because the wait below ends only when
    /// the start event has been recorded. An event sent before its listener was added would be
    /// missed.
    /// </summary>
    public BattleScreenTests()
    {
        foreach (var name in new[] { MyGlobalEventType.OnModel_Start, MyGlobalEventType.OnModel_Fail, MyGlobalEventType.EnterHome })
            MsgDispatcher.AddEventListener(name, _ => recordedEvents.Add(name));
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        player.Game.RunUntil(() => recordedEvents.Contains(MyGlobalEventType.OnModel_Start));
    }

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    /// <summary>
    /// Node_Guide has no alpha of its own that is read here: the CanvasGroup on its parent fades
    /// the hints as a group.
    /// </summary>
    private static float HintsAlpha => WindowActions.FindWindow<BattlePlayerStateUI>()!.Get("Node_Guide").Transform.Parent!.GetComponent<CanvasGroup>()!.Alpha;

    public void Dispose() => player.Dispose();

    [Fact]
    public void APausedBattleStandsStillUntilThePlayerGoesOnOrLeaves()
    {
        Pause();
        // The time is read after the pause has taken hold, so the 120 frames that follow must
        // leave it exactly equal. After going on, 30 frames are enough to show that it moves
        // again.
        var time = StageConstData.StartTime;
        player.Game.RunFrames(120);
        Assert.Equal(time, StageConstData.StartTime);
        player.Game.Press<PauseUI>("btnBack");
        player.Game.RunFrames(30);
        Assert.True(StageConstData.StartTime > time);
        Assert.Null(WindowActions.FindWindow<PauseUI>());

        // Leaving takes a second press in a confirmation window. The time scale must be back at 1
        // at home, or the pause would go on outside the battle.
        Pause();
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.RunUntil(() => recordedEvents.Contains(MyGlobalEventType.EnterHome));
        Assert.Equal(1, Time.Scale);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void RevivingCostsDiamondsAndWithoutEnoughTheBattleIsLost()
    {
        // Adding the difference sets the diamonds to exactly 150, whatever the player began with;
        // the number added may be negative. The revival then costs 100, which leaves 50.
        UserItemControl.I.AddItem(Diamonds, 150 - UserItemControl.I.GetItemNum(Diamonds), ItemWayInfo.Default, autoConsume: false);
        StageConstData.WatchAD = 2;
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnZuanshi");
        player.Game.RunUntil(static () => !Ship.IsDie());
        Assert.Equal(50, UserItemControl.I.GetItemNum(Diamonds));
        player.Game.RunFrames(30);
        Assert.Equal(1, HintsAlpha);

        // The diamonds that are left are not enough for a second life, so after a while the battle is lost.
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnZuanshi");
        // The refused press must not end the battle at once: after 300 frames it is still not
        // lost, though the hints are hidden. Only the later wait reaches the failure.
        player.Game.RunFrames(300);
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, recordedEvents);
        Assert.Equal(0, HintsAlpha);
        player.Game.RunUntil(() => recordedEvents.Contains(MyGlobalEventType.OnModel_Fail));
        Assert.True(Ship.IsDie());
        player.Game.RunFrames(30);
        Assert.Null(WindowActions.FindWindow<BattlePlayerStateUI>());
        // Still 50, so the press that could not be paid for took nothing.
        Assert.Equal(50, UserItemControl.I.GetItemNum(Diamonds));
    }

    [Fact]
    public void TheReviveCountdownPausesWhileTheWindowHasNoFocus()
    {
        StageConstData.WatchAD = 1;
        Ship.OnKillSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<DeadUI>() is not null);
        // The same 600 frames are run twice. Without focus they leave the battle open, and with
        // focus they are enough to lose it, so the difference can only come from the countdown
        // standing still.
        player.Game.RunFrames(600, new InputEvent(InputKind.Focus, IsOn: false));
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, recordedEvents);
        player.Game.RunFrames(600, new InputEvent(InputKind.Focus, IsOn: true));
        Assert.Contains(MyGlobalEventType.OnModel_Fail, recordedEvents);
    }

    [Fact]
    public void VeryLongFramesDoNotUseUpTheReviveCountdown()
    {
        // At half a frame a second, each frame lasts two seconds. The options are changed before
        // the restart, and the restart ends the constructor's battle, so a new one must be
        // entered.
        player.Game.Options = player.Game.Options with { FixedFrameRate = 0.5 };
        player.CloseAndRestart();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        // The recorded events can't be used for this wait: they already contain the start of the
        // constructor's battle, so it would end at once.
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        StageConstData.WatchAD = 1;
        Ship.OnKillSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<DeadUI>() is not null);
        // Thirty frames stand for 60 seconds, far more than the ten seconds that use up the
        // countdown at the normal frame rate. The window must still be there, so a long frame
        // can't count in full.
        player.Game.RunFrames(30);
        Assert.NotNull(WindowActions.FindWindow<DeadUI>());
    }

    [Fact]
    public void ABuffOfferPausesTheBattleUntilTheOfferIsTakenOrClosed()
    {
        OfferCards();
        var window = WindowActions.FindWindow<BattleBuffUI>()!;
        Assert.False(window.Get("Btn_Close").ActiveSelf);
        var take = window.Cells<BFItem>("Content")[0].Get("Btn_Obtain");
        // The window exists before its button can be reached by a touch, so the tap waits until a
        // free spot on the button is found.
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(take) is not null);
        player.Game.Tap(take);
        // Directly after the tap the button can't be reached any more, so a quick second tap can't
        // take another card while the window is closing.
        Assert.Null(TapHitTest.FindTapPosition(take));
        player.Game.RunUntil(static () => WindowActions.FindWindow<BattleBuffUI>() is null);
        Assert.Equal((false, false), (GlobalConstData.IsPause, StageConstData.BFStage));
        var buff = BattleBuffDictionary.GetParam(Assert.Single(StageDataManager.BattleBuffSelected))!.BuffID;
        // Not every buff stays on the ship: one with base actions may do its work without
        // remaining there, so either sign is accepted.
        Assert.True(Ship.HasBuff(buff) || HighActionDictionary.GetParam(buff)!.BaseActions.Length > 0);

        // When the free buffs are used up, the player can take none, but can close the window, and the battle goes on.
        DailyDataControl.I.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, 0);
        OfferCards();
        player.Game.Press<BattleBuffUI>("Btn_Close");
        Assert.False(GlobalConstData.IsPause);
        // The one buff is from the first offer; closing the second must not add another.
        Assert.Single(StageDataManager.BattleBuffSelected);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The buff is stepped by hand with the frame length of each rate, for six seconds in all: 180
    /// steps of 1/30 or 864 steps of 1/144. Five losses of 3 percent must leave 85 in each case, so
    /// neither rounding nor the extra second may add or drop one.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void ASlowLeakTakesHealthFiveTimesAtEveryFrameRate(int framesPerSecond)
    {
        const int SlowLeak = 708;
        BattleActionInterpreter.InterpreterHighAction(Ship, HighActionDictionary.GetParam(SlowLeak));
        for (var frame = 0; frame < 6 * framesPerSecond; frame++)
            Ship.UpdateFixTimeBuff(1f / framesPerSecond);
        Assert.Equal(100 - (5 * 3), Ship.GetHPPer());
    }

    [Fact]
    public void OnlyADamagedShipIsOfferedARepair()
    {
        // With every card offered, a missing repair means that it was ruled out, not that it was
        // unlucky in a draw.
        Assert.DoesNotContain("buff_repair", OfferAllCardsAndGetIcons());
        Ship.LoseHP(Ship.GetHP() / 2);
        Assert.Contains("buff_repair", OfferAllCardsAndGetIcons());
    }

    [Fact]
    public void TheEdgeOfTheScreenIsRedAsLongAsLittleHealthIsLeft()
    {
        var edge = WindowActions.FindWindow<BattleWarningUI>()!.Get("DangerEdge");
        // The changes add up: health goes from 100 to 100, 20, 80 and 20 percent. The edge must
        // therefore go off again after healing and come back after the next loss.
        foreach (var (change, isRed) in new[] { (0, false), (-80, true), (60, false), (-60, true) })
        {
            Ship.AddHPPre(change);
            player.Game.RunFrames(2);
            Assert.Equal(isRed, edge.ActiveSelf);
        }

        player.Game.RunFrames(500);
        // Health is low before and after this, but a destroyed ship must not keep the warning on.
        Ship.OnKillSelf();
        player.Game.RunFrames(2);
        Assert.False(edge.ActiveSelf);
    }

    [Fact]
    public void SkillsAreUsedByASecondFingerOrAKeyWhileTheFirstFingerSteers()
    {
        (StageConstData.BigSkill, StageConstData.ShieldSkill) = (1, 1);
        // Finger 0 goes down and is not lifted, so it keeps steering while the skills are used.
        // The ship's place is noted after two frames, and it must be unchanged at the end, or the
        // second finger would have steered too.
        player.Game.RunFrames(2, new InputEvent(InputKind.PointerDown, new Vector2(540, 1400), 0));
        var place = StageDataManager.GetPlayerPos();
        TapButton("BigSkill", finger: 1);
        Assert.Equal((0, 1), (StageConstData.BigSkill, StageConstData.ShieldSkill));
        // The key uses up the shield skill, as the tap used up the other one; each must leave the
        // other's count alone.
        player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "2"));
        Assert.Equal(0, StageConstData.ShieldSkill);
        Assert.Equal(place, StageDataManager.GetPlayerPos());

        // A destroyed ship can't use the skill.
        StageConstData.BigSkill = 1;
        player.Game.RunFrames(500);
        Ship.OnKillSelf();
        TapButton("BigSkill", finger: 1);
        Assert.Equal(1, StageConstData.BigSkill);
    }

    [Fact]
    public void ALowerKillStreakIsNotShownOverAHigherOne()
    {
        var window = WindowActions.FindWindow<BattleWarningUI>()!;
        ShowKillStreak(1);
        player.Game.RunFrames(90);
        ShowKillStreak(2);
        // By now, the time of the first message is over, but the second one is still shown.
        player.Game.RunFrames(60);
        // This is 150 frames after the first message but only 60 after the second. The lower
        // streak must be dropped, not shown beside the higher one or in its place.
        ShowKillStreak(1);
        Assert.Equal((false, true), (window.Get("MultiKillEff_1").ActiveSelf, window.Get("MultiKillEff_2").ActiveSelf));
        player.Game.RunFrames(90);
        // Now 150 frames have passed since the higher streak, its time is over, and the same
        // message is shown.
        ShowKillStreak(1);
        Assert.True(window.Get("MultiKillEff_1").ActiveSelf);
    }

    [Fact]
    public void PressingTheLockedAutopilotShowsHowToUnlockIt()
    {
        // The button is made available, but the mission that unlocks the autopilot has not been
        // won. Pressing it must open the hint and leave the autopilot off.
        StageConstData.OpenAutoBattle = true;
        player.Game.RunFrames(2);
        var hint = WindowActions.FindWindow<BattlePlayerStateUI>()!.Get("AutoBattleHint");
        Assert.False(hint.ActiveInHierarchy);
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        Assert.True(hint.ActiveInHierarchy);
        Assert.False(StageConstData.AutoBattle);
        // A harder mission would open the autopilot sooner, but the hint names it only once the player can choose harder missions.
        Assert.Equal("Autopilot\nWin mission 2-10 first", WindowActions.FindWindow<BattlePlayerStateUI>()!.Get<Text>("Txt_APUnlock").Content);
    }

    [Fact]
    public void DraggingDuringAutopilotShowsAHintToSwitchItOff()
    {
        StartAutopilot();
        Assert.Equal("", ReadHint());

        // A drag of 100 pixels is still taken for an accident, while 140 pixels count as an
        // attempt to steer.
        Drag(100);
        Assert.Equal("", ReadHint());
        Drag(140);
        Assert.Equal(LangText.GetText("flyYourself"), ReadHint());
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        player.Game.RunFrames(2);
        Assert.Equal((false, ""), (StageConstData.AutoBattle, ReadHint()));
        // The same long drag is tried again after a long wait with the autopilot off, so the hint
        // must depend on the autopilot and not just on the distance.
        player.Game.RunFrames(700);
        Drag(140);
        Assert.Equal("", ReadHint());
    }

    [Fact]
    public void TheScreenIsDarkOnlyWhileTheGameWaitsForATouch()
    {
        StartAutopilot();
        StageCommonControler.OpenCheck = true;
        // The press switches the autopilot off, and then nothing is touched for 1000 frames, which
        // is what makes the screen dark.
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        player.Game.RunFrames(1000);
        Assert.Equal((false, true), (StageConstData.AutoBattle, IsScreenDark()));

        // The return key presses the same button again, without a finger on the screen.
        player.Game.RunFrames(30, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal((true, false), (StageConstData.AutoBattle, IsScreenDark()));

        // The key is let go before it goes down again, so that the second KeyDown is a new press
        // and switches the autopilot off once more.
        player.Game.RunFrames(1000, new InputEvent(InputKind.KeyUp, Text: "Return"));
        player.Game.RunFrames(100, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal((false, true), (StageConstData.AutoBattle, IsScreenDark()));
        // The end of the battle must clear the dark screen although no touch has come.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        player.Game.RunFrames(30);
        Assert.False(IsScreenDark());

        static bool IsScreenDark() => WindowActions.FindWindow<BattleWarningUI>()!.Get<Image>("Mask").Color.A > 0;
    }

    [Fact]
    public void TheAutopilotKeepsItsDoubleSpeedAfterAPause()
    {
        (StageConstData.AutoBattle, StageConstData.DoubleSpeed) = (true, true);
        // The battle had already started when the two flags were set, so the start message is sent
        // again to let the speed take effect.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Start);
        Assert.Equal(2, Time.Scale);
        Pause();
        player.Game.Press<PauseUI>("btnBack");
        // Going on must bring back the speed from before the pause, not the normal scale of 1.
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void BossesThatShareTheirHealthShareABar()
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<BossHPUI>() is not null);
        var window = WindowActions.FindWindow<BossHPUI>()!;
        var shared = new EnemyConfig { CombineHP = 1, BossName = "Enemy_foreman" };
        var bosses = new[] { CreateBoss(100, 50), CreateBoss(300, 300) };
        foreach (var boss in bosses)
            window.AddEnemy(boss, shared);
        // This boss has a default configuration and does not share its health. The bar must show
        // (50 + 300) / (100 + 300) = 0.875; with this boss counted in, it would be about 0.964,
        // and the mean of the two shares would be 0.75.
        window.AddEnemy(CreateBoss(1000, 1000), new EnemyConfig());
        player.Game.RunFrames(2);
        Assert.Equal(0.875, window.Get<Image>("HPbar").FillAmount, 0.001);

        // As long as there are bosses, their name takes the place of the wave's number.
        var wave = WindowActions.FindWindow<BattlePlayerStateUI>()!.Get("MissionWaveText");
        Assert.False(wave.ActiveSelf);
        // Only the two named bosses are removed. The third is still in the window, yet the wave's
        // number must return.
        foreach (var boss in bosses)
            window.RemoveEnemy(boss);
        player.Game.RunFrames(120);
        Assert.True(wave.ActiveSelf);
    }

    [Fact]
    public void TheBossHealthBarMarksWhereEachPhaseBegins()
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<BossHPUI>() is not null);
        var window = WindowActions.FindWindow<BossHPUI>()!;
        window.AddEnemy(CreateBoss(100, 100), EnemyConfigDictionary.GetParamList().First(static row => row.BossName == "Enemy_foreman"));
        var marks = (RectTransform)window.Get("Phases").Transform;
        // Unused marks stay in the list as inactive children and are left out. The others are
        // turned into percent of the bar's width, so the result doesn't depend on its size: with a
        // width of 600, a mark at 396 gives 66. The order is that of the children, from the right
        // to the left.
        var places = Enumerable.Range(0, marks.ChildCount).Select(marks.GetChild).Where(static mark => mark.SceneObject.ActiveSelf)
            .Select(mark => MathF.Round(100 * ((RectTransform)mark).AnchoredPosition.X / marks.Rect.Width));
        Assert.Equal([66, 33], places);
    }

    [Fact]
    public void TheBossHealthBarStaysAboveAReopenedBattleScreen()
    {
        player.Game.RunUntil(static () => WindowActions.FindWindow<BossHPUI>() is not null);
        // The battle screen is opened after the boss bar here, the reverse of the usual order, so
        // being opened last must not put it on top.
        ReopenScreen();
        Assert.True(GetSortingOrder<BossHPUI>() > GetSortingOrder<BattlePlayerStateUI>());

        static int GetSortingOrder<T>() where T : BaseUI => WindowActions.FindWindow<T>()!.gameObject.GetComponent<Canvas>()!.SortingOrder;
    }

    [Fact]
    public void EveryBossHasAPictureBesideItsName()
        => Assert.All(
            EnemyConfigDictionary.GetParamList().Where(static row => row.BossName.Length > 0),
            static row => Assert.NotEmpty(LangImage.GetImageName(row.BossName)));

    /// <summary>
    /// Asks for 99 cards, so that all that are allowed come up instead of a few drawn ones. The
    /// offer is shown and hidden at once, and the chosen ids are read from the control, so no
    /// window has to be waited for.
    /// </summary>
    private static List<string> OfferAllCardsAndGetIcons()
    {
        var offer = BattleBuffControl.I;
        offer.SetBFData(new BaseAction(ActionKey.BA_AddBattleBuff, "0", "0", "99"));
        offer.ShowBattleBuffUI();
        offer.HideBattleBuffUI();
        return offer.SelectIds.ConvertAll(static id => BattleBuffDictionary.GetParam(id)!.Icon);
    }

    /// <summary>
    /// Returns only when the window is there and the battle is paused, which callers rely on when
    /// they look for its buttons.
    /// </summary>
    private void OfferCards()
    {
        BattleBuffControl.I.SetBFData(new BaseAction { name = ActionKey.BA_AddBattleBuff, values = ["0", "1", "3"] });
        BattleBuffControl.I.ShowBattleBuffUI();
        player.Game.RunUntil(static () => WindowActions.FindWindow<BattleBuffUI>() is not null);
        Assert.True(GlobalConstData.IsPause);
    }

    private static void ShowKillStreak(int level) => MsgDispatcher.SendMessage(MyGlobalEventType.ShowKillEffect, level);

    private static RunTimeShipData CreateBoss(int health, int left) => new TestBoss(health, left);

    private void Pause()
    {
        TapButton("PauseButton", finger: 0);
        Assert.True(GlobalConstData.IsPause);
    }

    /// <summary>
    /// Passing the mission and making the button available come before the screen is reopened, so
    /// the new window finds the autopilot unlocked. The ship must then be under control before the
    /// 300 frames can count towards the autopilot starting. The final check keeps a failed setup
    /// from looking like a fault in the caller's test.
    /// </summary>
    private void StartAutopilot()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock)!);
        StageConstData.OpenAutoBattle = true;
        Ship.SwitchDivineShield(true);
        ReopenScreen();
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipInitOver);
        player.Game.RunUntil(static () => StageConstData.CheckPlayerAbleControl());
        player.Game.RunFrames(300);
        Assert.True(StageConstData.AutoBattle);
    }

    /// <summary>
    /// Waits until the old window is gone before showing a new one; otherwise the second wait could
    /// find the old window and end too early.
    /// </summary>
    private void ReopenScreen()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Close<BattlePlayerStateUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<BattlePlayerStateUI>() is null);
        windows.Show<BattlePlayerStateUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<BattlePlayerStateUI>() is not null);
    }

    /// <summary>The hint beside the autopilot's button.</summary>
    private static string ReadHint()
    {
        var window = WindowActions.FindWindow<BattlePlayerStateUI>()!;
        var hint = window.Get("AutoBattleHint");
        // An inactive hint and one faded to alpha 0 both read as empty text, so callers compare
        // one string instead of checking visibility as well.
        return hint.ActiveInHierarchy && hint.GetComponent<CanvasGroup>()!.Alpha > 0 ? window.Get<Text>("Txt_APTip").Content : "";
    }

    /// <summary>
    /// Moves sideways from a fixed point in five frames. The movement gets frames of its own before
    /// the finger is lifted, so the game can see the full distance while the finger is still down.
    /// </summary>
    private void Drag(float pixels)
    {
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(540, 1400)));
        player.Game.RunFrames(2, new InputEvent(InputKind.PointerMove, new Vector2(540 + pixels, 1400)));
        player.Game.RunFrames(2, new InputEvent(InputKind.PointerUp, new Vector2(540 + pixels, 1400)));
    }

    private void TapButton(string button, int finger)
    {
        var shown = WindowActions.FindWindow<BattlePlayerStateUI>()!.Get(button).RectTransform;
        var camera = Runtime.Current.Scenes.FindActiveObject("UICamera")!.GetComponent<Camera>()!;
        var place = camera.WorldToScreen(shown.ToWorldPoint(new Vector3(shown.Rect.Center, 0)));
        // The camera counts height from the bottom of the screen and touches count from the top,
        // so Y is turned over: on a screen 1920 high, 200 becomes 1720.
        var touch = new Vector2(place.X, Screen.Height - place.Y);
        // Press and release fall in separate frames and carry the same finger, so that they make
        // one tap even while another finger is held down.
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, touch, finger));
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp, touch, finger));
    }

    /// <summary>
    /// A boss with nothing but health, given as the full amount and what is left of it, which is
    /// enough for the health bar.
    /// </summary>
    private sealed class TestBoss : RunTimeShipData
    {
        public TestBoss(int health, int left) => HP = new CharacterConsumAttribute(health, left);
    }
}
