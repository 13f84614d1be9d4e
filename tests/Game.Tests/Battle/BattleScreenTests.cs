using CommonMobaBattleSystem;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the texts and buttons that the player sees in a battle.</summary>
public sealed class BattleScreenTests : IDisposable
{
    private readonly PlayerRun player = new();
    private readonly List<string> heard = [];

    public BattleScreenTests()
    {
        foreach (var name in new[] { MyGlobalEventType.OnModel_Start, MyGlobalEventType.OnModel_Fail, MyGlobalEventType.EnterHome })
            MsgDispatcher.AddEventListener(name, _ => heard.Add(name));
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        player.Game.FrameUntil(() => heard.Contains(MyGlobalEventType.OnModel_Start));
    }

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    private static float AlphaOfHints => WindowHands.Find<BattlePlayerStateUI>()!.Get("Node_Guide").Transform.Parent!.GetComponent<CanvasGroup>()!.Alpha;

    public void Dispose() => player.Dispose();

    [Fact]
    public void APausedBattleStandsStillUntilThePlayerGoesOnOrLeaves()
    {
        Pause();
        var time = StageConstData.StartTime;
        player.Game.Frame(120);
        Assert.Equal(time, StageConstData.StartTime);
        player.Game.Press<PauseUI>("btnBack");
        player.Game.Frame(30);
        Assert.True(StageConstData.StartTime > time);
        Assert.Null(WindowHands.Find<PauseUI>());

        Pause();
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.FrameUntil(() => heard.Contains(MyGlobalEventType.EnterHome));
        Assert.Equal(1, Time.Scale);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void RevivingCostsDiamondsAndWithoutEnoughTheBattleIsLost()
    {
        UserItemControl.I.AddItem(Diamonds, 150 - UserItemControl.I.GetItemNum(Diamonds), ItemWayInfo.Default, autoConsume: false);
        StageConstData.WatchAD = 2;
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnZuanshi");
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.Equal(50, UserItemControl.I.GetItemNum(Diamonds));
        player.Game.Frame(30);
        Assert.Equal(1, AlphaOfHints);

        // The diamonds that are left are not enough for a second life, so after a while the battle is lost.
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnZuanshi");
        player.Game.Frame(300);
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, heard);
        Assert.Equal(0, AlphaOfHints);
        player.Game.FrameUntil(() => heard.Contains(MyGlobalEventType.OnModel_Fail));
        Assert.True(Ship.IsDie());
        player.Game.Frame(30);
        Assert.Null(WindowHands.Find<BattlePlayerStateUI>());
        Assert.Equal(50, UserItemControl.I.GetItemNum(Diamonds));
    }

    [Fact]
    public void TheReviveCountdownPausesWhileTheWindowHasNoFocus()
    {
        StageConstData.WatchAD = 1;
        Ship.OnKillSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<DeadUI>() is not null);
        player.Game.Frame(600, new InputEvent(InputKind.Focus, IsOn: false));
        Assert.DoesNotContain(MyGlobalEventType.OnModel_Fail, heard);
        player.Game.Frame(600, new InputEvent(InputKind.Focus, IsOn: true));
        Assert.Contains(MyGlobalEventType.OnModel_Fail, heard);
    }

    [Fact]
    public void VeryLongFramesDoNotUseUpTheReviveCountdown()
    {
        player.Game.Options = player.Game.Options with { FixedFrameRate = 0.5 };
        player.Return();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        StageConstData.WatchAD = 1;
        Ship.OnKillSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<DeadUI>() is not null);
        player.Game.Frame(30);
        Assert.NotNull(WindowHands.Find<DeadUI>());
    }

    [Fact]
    public void ABuffOfferPausesTheBattleUntilTheOfferIsTakenOrClosed()
    {
        Offer();
        var window = WindowHands.Find<BattleBuffUI>()!;
        Assert.False(window.Get("Btn_Close").ActiveSelf);
        var take = window.Cells<BFItem>("Content")[0].Get("Btn_Obtain");
        player.Game.FrameUntil(() => Finger.FindTapPosition(take) is not null);
        player.Game.Tap(take);
        Assert.Null(Finger.FindTapPosition(take));
        player.Game.FrameUntil(static () => WindowHands.Find<BattleBuffUI>() is null);
        Assert.Equal((false, false), (GlobalConstData.IsPause, StageConstData.BFStage));
        var buff = BattleBuffDictionary.GetParam(Assert.Single(StageDataManager.BattleBuffSelected))!.BuffID;
        Assert.True(Ship.HasBuff(buff) || HighActionDictionary.GetParam(buff)!.BaseActions.Length > 0);

        // When the free buffs are used up, the player can take none, but can close the window, and the battle goes on.
        DailyDataControl.I.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, 0);
        Offer();
        player.Game.Press<BattleBuffUI>("Btn_Close");
        Assert.False(GlobalConstData.IsPause);
        Assert.Single(StageDataManager.BattleBuffSelected);
        Assert.Empty(player.Game.Errors);
    }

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
        Assert.DoesNotContain("buff_repair", OfferEverything());
        Ship.LoseHP(Ship.GetHP() / 2);
        Assert.Contains("buff_repair", OfferEverything());
    }

    [Fact]
    public void TheEdgeOfTheScreenIsRedAsLongAsLittleHealthIsLeft()
    {
        var edge = WindowHands.Find<BattleWarningUI>()!.Get("DangerEdge");
        foreach (var (change, isRed) in new[] { (0, false), (-80, true), (60, false), (-60, true) })
        {
            Ship.AddHPPre(change);
            player.Game.Frame(2);
            Assert.Equal(isRed, edge.ActiveSelf);
        }

        player.Game.Frame(500);
        Ship.OnKillSelf();
        player.Game.Frame(2);
        Assert.False(edge.ActiveSelf);
    }

    [Fact]
    public void SkillsAreUsedByASecondFingerOrAKeyWhileTheFirstFingerSteers()
    {
        (StageConstData.BigSkill, StageConstData.ShieldSkill) = (1, 1);
        player.Game.Frame(2, new InputEvent(InputKind.Down, new Vector2(540, 1400), 0));
        var place = StageDataManager.GetPlayerPos();
        Touch("BigSkill", finger: 1);
        Assert.Equal((0, 1), (StageConstData.BigSkill, StageConstData.ShieldSkill));
        player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: "2"));
        Assert.Equal(0, StageConstData.ShieldSkill);
        Assert.Equal(place, StageDataManager.GetPlayerPos());

        // A destroyed ship can't use the skill.
        StageConstData.BigSkill = 1;
        player.Game.Frame(500);
        Ship.OnKillSelf();
        Touch("BigSkill", finger: 1);
        Assert.Equal(1, StageConstData.BigSkill);
    }

    [Fact]
    public void ALowerKillStreakIsNotShownOverAHigherOne()
    {
        var window = WindowHands.Find<BattleWarningUI>()!;
        ShowStreak(1);
        player.Game.Frame(90);
        ShowStreak(2);
        // By now, the time of the first message is over, but the second one is still shown.
        player.Game.Frame(60);
        ShowStreak(1);
        Assert.Equal((false, true), (window.Get("MultiKillEff_1").ActiveSelf, window.Get("MultiKillEff_2").ActiveSelf));
        player.Game.Frame(90);
        ShowStreak(1);
        Assert.True(window.Get("MultiKillEff_1").ActiveSelf);
    }

    [Fact]
    public void PressingTheLockedAutopilotShowsHowToUnlockIt()
    {
        StageConstData.OpenAutoBattle = true;
        player.Game.Frame(2);
        var hint = WindowHands.Find<BattlePlayerStateUI>()!.Get("AutoBattleHint");
        Assert.False(hint.ActiveInHierarchy);
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        Assert.True(hint.ActiveInHierarchy);
        Assert.False(StageConstData.AutoBattle);
        // A harder mission would open the autopilot sooner, but the hint names it only once the player can choose harder missions.
        Assert.Equal("Autopilot\nWin mission 2-10 first", WindowHands.Find<BattlePlayerStateUI>()!.Get<Text>("Txt_APUnlock").Content);
    }

    [Fact]
    public void DraggingDuringAutopilotShowsAHintToSwitchItOff()
    {
        FlyByItself();
        Assert.Equal("", ReadHint());

        Drag(100);
        Assert.Equal("", ReadHint());
        Drag(140);
        Assert.Equal(LangText.GetText("flyYourself"), ReadHint());
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        player.Game.Frame(2);
        Assert.Equal((false, ""), (StageConstData.AutoBattle, ReadHint()));
        player.Game.Frame(700);
        Drag(140);
        Assert.Equal("", ReadHint());
    }

    [Fact]
    public void TheScreenIsDarkOnlyWhileTheGameWaitsForATouch()
    {
        FlyByItself();
        StageCommonControler.OpenCheck = true;
        player.Game.Press<BattlePlayerStateUI>("Btn_AutoPlay");
        player.Game.Frame(1000);
        Assert.Equal((false, true), (StageConstData.AutoBattle, IsDark()));

        // The return key presses the same button again, without a finger on the screen.
        player.Game.Frame(30, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal((true, false), (StageConstData.AutoBattle, IsDark()));

        player.Game.Frame(1000, new InputEvent(InputKind.KeyUp, Text: "Return"));
        player.Game.Frame(100, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal((false, true), (StageConstData.AutoBattle, IsDark()));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        player.Game.Frame(30);
        Assert.False(IsDark());

        static bool IsDark() => WindowHands.Find<BattleWarningUI>()!.Get<Image>("Mask").Color.A > 0;
    }

    [Fact]
    public void TheAutopilotKeepsItsDoubleSpeedAfterAPause()
    {
        (StageConstData.AutoBattle, StageConstData.DoubleSpeed) = (true, true);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Start);
        Assert.Equal(2, Time.Scale);
        Pause();
        player.Game.Press<PauseUI>("btnBack");
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void BossesThatShareTheirHealthShareABar()
    {
        player.Game.FrameUntil(static () => WindowHands.Find<BossHPUI>() is not null);
        var window = WindowHands.Find<BossHPUI>()!;
        var shared = new EnemyConfig { CombineHP = 1, BossName = "Enemy_foreman" };
        var bosses = new[] { Boss(100, 50), Boss(300, 300) };
        foreach (var boss in bosses)
            window.AddEnemy(boss, shared);
        window.AddEnemy(Boss(1000, 1000), new EnemyConfig());
        player.Game.Frame(2);
        Assert.Equal(0.875, window.Get<Image>("HPbar").FillAmount, 0.001);

        // As long as there are bosses, their name takes the place of the wave's number.
        var wave = WindowHands.Find<BattlePlayerStateUI>()!.Get("MissionWaveText");
        Assert.False(wave.ActiveSelf);
        foreach (var boss in bosses)
            window.RemoveEnemy(boss);
        player.Game.Frame(120);
        Assert.True(wave.ActiveSelf);
    }

    [Fact]
    public void TheBossHealthBarMarksWhereEachPhaseBegins()
    {
        player.Game.FrameUntil(static () => WindowHands.Find<BossHPUI>() is not null);
        var window = WindowHands.Find<BossHPUI>()!;
        window.AddEnemy(Boss(100, 100), EnemyConfigDictionary.GetParamList().First(static row => row.BossName == "Enemy_foreman"));
        var marks = (RectTransform)window.Get("Phases").Transform;
        var places = Enumerable.Range(0, marks.ChildCount).Select(marks.GetChild).Where(static mark => mark.SceneObject.ActiveSelf)
            .Select(mark => MathF.Round(100 * ((RectTransform)mark).AnchoredPosition.X / marks.Rect.Width));
        Assert.Equal([66, 33], places);
    }

    [Fact]
    public void TheBossHealthBarStaysAboveAReopenedBattleScreen()
    {
        player.Game.FrameUntil(static () => WindowHands.Find<BossHPUI>() is not null);
        ReopenScreen();
        Assert.True(OrderOf<BossHPUI>() > OrderOf<BattlePlayerStateUI>());

        static int OrderOf<T>() where T : BaseUI => WindowHands.Find<T>()!.gameObject.GetComponent<Canvas>()!.SortingOrder;
    }

    [Fact]
    public void EveryBossHasAPictureBesideItsName()
        => Assert.All(
            EnemyConfigDictionary.GetParamList().Where(static row => row.BossName.Length > 0),
            static row => Assert.NotEmpty(LangImage.GetImageName(row.BossName)));

    private static List<string> OfferEverything()
    {
        var offer = BattleBuffControl.I;
        offer.SetBFData(new BaseAction(ActionKey.BA_AddBattleBuff, "0", "0", "99"));
        offer.ShowBattleBuffUI();
        offer.HideBattleBuffUI();
        return offer.SelectIds.ConvertAll(static id => BattleBuffDictionary.GetParam(id)!.Icon);
    }

    private void Offer()
    {
        BattleBuffControl.I.SetBFData(new BaseAction { name = ActionKey.BA_AddBattleBuff, values = ["0", "1", "3"] });
        BattleBuffControl.I.ShowBattleBuffUI();
        player.Game.FrameUntil(static () => WindowHands.Find<BattleBuffUI>() is not null);
        Assert.True(GlobalConstData.IsPause);
    }

    private static void ShowStreak(int level) => MsgDispatcher.SendMessage(MyGlobalEventType.ShowKillEffect, level);

    private static RunTimeShipData Boss(int health, int left) => new TestBoss(health, left);

    private void Pause()
    {
        Touch("PauseButton", finger: 0);
        Assert.True(GlobalConstData.IsPause);
    }

    private void FlyByItself()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock)!);
        StageConstData.OpenAutoBattle = true;
        Ship.SwitchDivineShield(true);
        ReopenScreen();
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipInitOver);
        player.Game.FrameUntil(static () => StageConstData.CheckPlayerAbleControl());
        player.Game.Frame(300);
        Assert.True(StageConstData.AutoBattle);
    }

    private void ReopenScreen()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        windows.Close<BattlePlayerStateUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<BattlePlayerStateUI>() is null);
        windows.Show<BattlePlayerStateUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<BattlePlayerStateUI>() is not null);
    }

    /// <summary>The hint beside the autopilot's button.</summary>
    private static string ReadHint()
    {
        var window = WindowHands.Find<BattlePlayerStateUI>()!;
        var hint = window.Get("AutoBattleHint");
        return hint.ActiveInHierarchy && hint.GetComponent<CanvasGroup>()!.Alpha > 0 ? window.Get<Text>("Txt_APTip").Content : "";
    }

    private void Drag(float pixels)
    {
        player.Game.Frame(1, new InputEvent(InputKind.Down, new Vector2(540, 1400)));
        player.Game.Frame(2, new InputEvent(InputKind.Move, new Vector2(540 + pixels, 1400)));
        player.Game.Frame(2, new InputEvent(InputKind.Up, new Vector2(540 + pixels, 1400)));
    }

    private void Touch(string button, int finger)
    {
        var shown = WindowHands.Find<BattlePlayerStateUI>()!.Get(button).RectTransform;
        var place = Runtime.Current.Scenes.Find("UICamera")!.GetComponent<Camera>()!.WorldToScreen(shown.ToWorldPoint(new Vector3(shown.Rect.Center, 0)));
        var touch = new Vector2(place.X, Screen.Height - place.Y);
        player.Game.Frame(1, new InputEvent(InputKind.Down, touch, finger));
        player.Game.Frame(1, new InputEvent(InputKind.Up, touch, finger));
    }

    private sealed class TestBoss : RunTimeShipData
    {
        public TestBoss(int health, int left) => HP = new CharacterConsumAttribute(health, left);
    }
}
