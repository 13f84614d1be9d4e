using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests what battles offer besides their rewards, such as doubled loot or another life, from the press on a button to the items in the bag.</summary>
public sealed class OfferTests : IDisposable
{
    private const int Alloy = 2001;

    private PlayerRun player = null!;

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    private static int Loot
        => TempDataManager.Instance.GetMyTempPackages().Where(static package => package.mItemID == Gold).Sum(static package => package.mItemNum);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnADesktopOffersNeedAPressInsteadOfAVideo()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        var diamonds = Count(Diamonds);

        Win();
        var (gold, loot) = (Count(Gold), Loot);
        player.Game.Press<WinUI>("btnDouble");
        var factor = WindowHands.Find<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        Assert.InRange(factor, 2, 5);
        // The button that takes the rewards stays hidden at first, so that a double tap doesn't press it.
        Assert.False(WindowHands.Find<WinUI>()!.Get("btnlingqu").ActiveSelf);
        Claim<WinUI>();
        Assert.Equal(loot * factor, Count(Gold) - gold);

        Fly();
        Press("Escape");
        Assert.True(GlobalConstData.IsPause);
        player.Game.Press<PauseUI>("btnBack");
        TakeOfferedBuff();
        Fall();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Ship.OnKillSelf();
        player.Game.FrameUntil(static () => FerroxEntry.GetModule<UIModule>().GetUI<DefeatUI>() is not null);
        (gold, loot) = (Count(Gold), Loot);
        // On a desktop the gold of a lost battle is doubled without a press.
        Claim<DefeatUI>();
        Assert.Equal(loot * 2, Count(Gold) - gold);
        Assert.Equal(diamonds, Count(Diamonds));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheVictoryWheelStopsWhereItWasWhenTheButtonWasPressed()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Win();
        var window = WindowHands.Find<WinUI>()!;
        var beam = window.Get<VictoryWheel>("VictoryWheel").Pointer.Transform;
        var stop = window.Get("btnDouble");
        player.Game.FrameUntil(() => stop.ActiveSelf && Finger.FindTapPosition(stop) is not null);
        var place = Finger.FindTapPosition(stop)!.Value;
        place.Y = FrameData.Height - place.Y;

        foreach (var end in new[] { Vector2.Zero, place })
        {
            var seen = beam.LocalRotation;
            player.Game.Frame(30, new InputEvent(InputKind.Down, place, 1));
            Assert.Equal(seen, beam.LocalRotation);
            player.Game.Frame(1, new InputEvent(InputKind.Move, end, 1));
            player.Game.Frame(30, new InputEvent(InputKind.Up, end, 1));
            // If the finger is released elsewhere, the press doesn't count and the beam goes on.
            Assert.Equal(end == place, seen == beam.LocalRotation);
        }
    }

    [Fact]
    public void AVideoPaysOnceEvenIfThePlatformAnswersTwice()
    {
        player = new PlayerRun(prepare: static () => Preferences.Set("firstWatchAd", 1));
        foreach (var question in (string[])["isShowVideoStatic", "isVideoReadyStatic"])
            player.Game.Platform.Answers[question] = true;
        SDKExtension.IsOpen(SDKOpenFunction.AdsVideo, refresh: true);

        Win();
        var (gold, loot) = (Count(Gold), Loot);
        player.Game.Press<WinUI>("btnDouble");
        var factor = WindowHands.Find<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        player.Game.Frame(60 * 100);
        Assert.Equal(loot, Loot);
        Answer("0");
        Answer("0");
        Claim<WinUI>();
        Assert.Equal(loot * factor, Count(Gold) - gold);

        Fly();
        Fall();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.Frame(60 * 100);
        Assert.NotNull(WindowHands.Find<DeadUI>());
        // While the game waits for the video's answer, the countdown of this window stands still. After two minutes without an answer, it goes on.
        player.Game.FrameUntil(static () => WindowHands.Find<DefeatUI>() is not null);
        Answer("0");
        (gold, loot) = (Count(Gold), Loot);
        player.Game.Press<DefeatUI>("btnDouble");
        player.Game.Frame(60);
        Answer("1");
        Claim<DefeatUI>();
        Answer("0");
        Assert.Equal(loot, Count(Gold) - gold);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(200001)]
    [InlineData(190001)]
    public void RevivingInTheLastSecondExtendsTheTimeOfAChallenge(int stage)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Await(MyGlobalEventType.OnModel_Start, () => BattleEntry.Enter(MissionDictionary.GetParam(stage)!));
        StageConstData.DeadTime = 0.5f;
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.Equal(0.5f + ConfigMgr.Instance.constSettingConfig.ReviveAddTime, StageConstData.DeadTime, 0.1f);

        // When the time is up, the player isn't offered another life.
        (StageConstData.WatchAD, StageConstData.DeadTime) = (0, 0.1f);
        player.Game.FrameUntil(static () => WindowHands.Find<ChallengeDefeatUI>() is not null);
        StageConstData.WatchAD = 1;
        Ship.SwitchDivineShield(false);
        Ship.OnKillSelf();
        player.Game.Frame(120);
        Assert.Null(WindowHands.Find<DeadUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AcceptingMoreTimeAlsoRevivesAShipDestroyedMeanwhile()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Await(MyGlobalEventType.OnModel_Start, static () => BattleEntry.Enter(MissionDictionary.GetParam(200001)!));
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Ship.SwitchDivineShield(false);
        (StageConstData.WatchAD, StageConstData.DeadTime) = (1, 0.01f);
        player.Game.FrameUntil(static () => StageConstData.IsTimeUp);
        Assert.Null(WindowHands.Find<DeadUI>());
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.FrameUntil(static () => !Ship.IsDie());
        player.Game.Frame(120);
        Assert.Equal((0, true), (StageConstData.Life, GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle)));
    }

    [Fact]
    public void TheShipIsInvincibleForASecondAfterABuffOffer()
    {
        player = new PlayerRun();
        Fly();
        Assert.True(IsHurt());
        player.Game.Frame(70);
        OpenOffer();
        BattleBuffControl.I.HideBattleBuffUI();
        player.Game.Frame(50);
        Assert.False(IsHurt());
        player.Game.Frame(20);
        Assert.True(IsHurt());

        static bool IsHurt()
        {
            var health = Ship.GetHP();
            Ship.BeAttack(new BulletAttackInfo(Ship, 1000));
            return Ship.GetHP() < health;
        }
    }

    [Fact]
    public void ABattleStartsPausedWhileTheExitQuestionIsOpen()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Press("Escape");
        Assert.False(GlobalConstData.IsPause);
        Fly();
        Assert.Equal((true, true), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
        Press("Escape");
        Assert.Equal((true, false), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
        Press("Escape");
        Assert.Equal((false, false), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
    }

    [Fact]
    public void EscapeClosesTheQuestionToLeaveAndThenThePause()
    {
        player = new PlayerRun();
        Fly();
        Press("Escape");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalTipUI>() is not null);
        Press("Escape");
        Assert.Equal((true, null), (GlobalConstData.IsPause, WindowHands.Find<UniversalTipUI>()));
        Press("Escape");
        Assert.Equal((false, null), (GlobalConstData.IsPause, WindowHands.Find<PauseUI>()));
    }

    [Theory]
    [InlineData(1, 145, "Defeat_ShipRises")]
    [InlineData(1, 144, "Defeat_ShipLacks")]
    [InlineData(0, 145, "Defeat_ShipLacks")]
    public void TheDefeatWindowTellsWhetherTheLootIsEnoughForAShipLevel(int alloy, int gold, string words)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(1001), StageDataManager.GetCurrentUseShip(), [], []);
        // Level 2 costs 290 gold and one alloy. The defeat window doubles what was saved, so 145 gold are enough.
        Assert.True(UserItemControl.I.TryUseItem(ItemWayInfo.Default, Gold, Count(Gold), showLack: false));
        var saved = TempDataManager.Instance.AddTempPackages([new UserItemData(Gold, gold), new UserItemData(Alloy, alloy)], keepPending: false);
        FerroxEntry.GetModule<UIModule>().Show<DefeatUI>(saved);
        player.Game.FrameUntil(static () => WindowHands.Find<DefeatUI>() is not null);
        Assert.StartsWith(LangText.GetText(words).Split('{')[0], WindowHands.Find<DefeatUI>()!.Get<Text>("ShipNote").Content, StringComparison.Ordinal);
        Assert.Empty(player.Game.Errors);
    }

    private static int Count(int item) => UserItemControl.I.GetItemNum(item);

    private static void Answer(string result)
        => VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", $$"""{"videoFlag":"0","result":"{{result}}"}""");

    private void Fly() => Await(MyGlobalEventType.OnModel_Start, static () => HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode));

    private void Win()
    {
        Fly();
        Await(MyGlobalEventType.OnModel_Pass, always: KillAll);
        player.Game.FrameUntil(static () => WindowHands.Find<WinUI>() is not null);
    }

    /// <summary>Wins half of the mission and then loses the ship.</summary>
    private void Fall()
    {
        player.Game.FrameUntil(static () =>
        {
            KillAll();
            return Model1Control.I.GetProgress() > 0.5;
        });
        Ship.OnKillSelf();
    }

    private static void KillAll()
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
    }

    private void Claim<TWindow>() where TWindow : BaseUI => Await(MyGlobalEventType.EnterHome, () => player.Game.Press<TWindow>("btnlingqu"));

    private void TakeOfferedBuff()
    {
        DailyDataControl.I.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, 0);
        OpenOffer();
        var take = WindowHands.Find<BattleBuffUI>()!.Cells<BFItem>("Content")[0].Get("Btn_Video");
        player.Game.FrameUntil(() => Finger.FindTapPosition(take) is not null);
        player.Game.Tap(take);
        Assert.Single(StageDataManager.BattleBuffSelected);
        Assert.False(GlobalConstData.IsPause);
    }

    private void OpenOffer()
    {
        BattleBuffControl.I.SetBFData(new BaseAction { name = ActionKey.BA_AddBattleBuff, values = ["0", "1", "3"] });
        BattleBuffControl.I.ShowBattleBuffUI();
        player.Game.FrameUntil(static () => WindowHands.Find<BattleBuffUI>() is not null);
    }

    private void Press(string key)
    {
        player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: key));
        player.Game.Frame(1, new InputEvent(InputKind.KeyUp, Text: key));
    }

    /// <param name="first">Causes the event.</param>
    /// <param name="always">Called before each frame until the event has come.</param>
    private void Await(string name, Action? first = null, Action? always = null)
    {
        var isHeard = false;
        void Hear(object?[]? args) => isHeard = true;
        MsgDispatcher.AddEventListener(name, Hear);
        first?.Invoke();
        player.Game.FrameUntil(() =>
        {
            always?.Invoke();
            return isHeard;
        });
        MsgDispatcher.RemoveEventListener(name, Hear);
    }
}
