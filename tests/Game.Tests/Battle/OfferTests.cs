/*
 * Runs battles to the moments when the game offers something extra, such as the wheel after a
 * victory, a revival or a buff, and checks what the player has afterwards. Each test creates its
 * own PlayerRun, because some install a desktop bridge or set a preference first, through prepare.
 * Helpers bring the battle to the wanted point and claim the loot, and AwaitEvent lets them run
 * the game until one event is heard. Where a payout is tested, gold and loot are read before the
 * claim, so that the gain can be compared with the loot.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests what battles offer besides their rewards, such as doubled loot or another life, from the press on a button to the items in the bag.</summary>
public sealed class OfferTests : IDisposable
{
    private const int AlloyItemId = 2001;

    private PlayerRun player = null!;

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    /// <summary>
    /// Gold won in battle that isn't in the bag yet. The tests measure what a claim pays against
    /// it.
    /// </summary>
    private static int LootedGold
        => TempDataManager.Instance.GetMyTempPackages().Where(static package => package.mItemID == Gold).Sum(static package => package.mItemNum);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnADesktopOffersNeedAPressInsteadOfAVideo()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        var diamonds = GetItemCount(Diamonds);

        WinBattle();
        var (gold, loot) = (GetItemCount(Gold), LootedGold);
        player.Game.Press<WinUI>("btnDouble");
        // The factor is read before the claim leaves this window. With 200 gold looted and a
        // factor of 3, the bag must gain 600.
        var factor = WindowActions.FindWindow<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        Assert.InRange(factor, 2, 5);
        // The button that takes the rewards stays hidden at first, so that a double tap doesn't press it.
        Assert.False(WindowActions.FindWindow<WinUI>()!.Get("btnlingqu").ActiveSelf);
        ClaimAndGoHome<WinUI>();
        Assert.Equal(loot * factor, GetItemCount(Gold) - gold);

        StartBattle();
        PressKey("Escape");
        Assert.True(GlobalConstData.IsPause);
        player.Game.Press<PauseUI>("btnBack");
        TakeOfferedBuff();
        LoseHalfway();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.RunUntil(static () => !Ship.IsDie());
        // The revival is used up, so this second death leads to the defeat window without another
        // press.
        Ship.OnKillSelf();
        player.Game.RunUntil(static () => FerroxEntry.GetModule<UIModule>().GetUI<DefeatUI>() is not null);
        (gold, loot) = (GetItemCount(Gold), LootedGold);
        // On a desktop the gold of a lost battle is doubled without a press.
        ClaimAndGoHome<DefeatUI>();
        Assert.Equal(loot * 2, GetItemCount(Gold) - gold);
        Assert.Equal(diamonds, GetItemCount(Diamonds));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheVictoryWheelStopsWhereItWasWhenTheButtonWasPressed()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        WinBattle();
        var window = WindowActions.FindWindow<WinUI>()!;
        var beam = window.Get<VictoryWheel>("VictoryWheel").Pointer.Transform;
        var stop = window.Get("btnDouble");
        player.Game.RunUntil(() => stop.ActiveSelf && TapHitTest.FindTapPosition(stop) is not null);
        var place = TapHitTest.FindTapPosition(stop)!.Value;
        // The hit test and the input events count Y from opposite edges of the screen, so the
        // value is mirrored.
        place.Y = FrameData.Height - place.Y;

        // Both rounds press on the button. The first releases the finger in a corner away from it
        // and the second on it, and only the second may stop the beam for good.
        foreach (var end in new[] { Vector2.Zero, place })
        {
            var seen = beam.LocalRotation;
            player.Game.RunFrames(30, new InputEvent(InputKind.PointerDown, place, 1));
            Assert.Equal(seen, beam.LocalRotation);
            player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, end, 1));
            player.Game.RunFrames(30, new InputEvent(InputKind.PointerUp, end, 1));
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
        // The platform's answers were set after the game had started, so the check is made again
        // with refresh.
        SDKExtension.IsOpen(SDKOpenFunction.AdsVideo, refresh: true);

        WinBattle();
        var (gold, loot) = (GetItemCount(Gold), LootedGold);
        player.Game.Press<WinUI>("btnDouble");
        var factor = WindowActions.FindWindow<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        // At 60 frames a second this is 100 seconds, less than the two minutes after which the
        // game stops waiting. The loot mustn't change before the video is answered.
        player.Game.RunFrames(60 * 100);
        Assert.Equal(loot, LootedGold);
        // The result 0 earns the reward. The second answer mustn't multiply it again: 200 gold
        // with a factor of 3 become 600, not 1800.
        FinishVideo("0");
        FinishVideo("0");
        ClaimAndGoHome<WinUI>();
        Assert.Equal(loot * factor, GetItemCount(Gold) - gold);

        StartBattle();
        LoseHalfway();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.RunFrames(60 * 100);
        Assert.NotNull(WindowActions.FindWindow<DeadUI>());
        // While the game waits for the video's answer, the countdown of this window stands still. After two minutes without an answer, it goes on.
        player.Game.RunUntil(static () => WindowActions.FindWindow<DefeatUI>() is not null);
        // This answer comes too late, when the revival window has already given way to the defeat
        // window, which must stay usable.
        FinishVideo("0");
        (gold, loot) = (GetItemCount(Gold), LootedGold);
        player.Game.Press<DefeatUI>("btnDouble");
        player.Game.RunFrames(60);
        // The result 1 earns nothing, and the 0 sent after the way home comes when the loot is
        // already claimed. The gain therefore stays at the plain loot.
        FinishVideo("1");
        ClaimAndGoHome<DefeatUI>();
        FinishVideo("0");
        Assert.Equal(loot, GetItemCount(Gold) - gold);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(200001)]
    [InlineData(190001)]
    public void RevivingInTheLastSecondExtendsTheTimeOfAChallenge(int stage)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        AwaitEvent(MyGlobalEventType.OnModel_Start, () => BattleStarter.Enter(MissionDictionary.GetParam(stage)!));
        StageConstData.DeadTime = 0.5f;
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.RunUntil(static () => !Ship.IsDie());
        // The death left 0.5 seconds on the clock, and the revival adds ReviveAddTime to them. The
        // tolerance of 0.1 covers six frames in which the clock may have run.
        Assert.Equal(0.5f + ConfigMgr.Instance.constSettingConfig.ReviveAddTime, StageConstData.DeadTime, 0.1f);

        // When the time is up, the player isn't offered another life.
        (StageConstData.WatchAD, StageConstData.DeadTime) = (0, 0.1f);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ChallengeDefeatUI>() is not null);
        // Makes a revival available again and takes the shield away, so that neither can be the
        // reason why no window opens. Only the lack of time can.
        StageConstData.WatchAD = 1;
        Ship.SwitchDivineShield(false);
        Ship.OnKillSelf();
        player.Game.RunFrames(120);
        Assert.Null(WindowActions.FindWindow<DeadUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AcceptingMoreTimeAlsoRevivesAShipDestroyedMeanwhile()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        AwaitEvent(MyGlobalEventType.OnModel_Start, static () => BattleStarter.Enter(MissionDictionary.GetParam(200001)!));
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Ship.SwitchDivineShield(false);
        (StageConstData.WatchAD, StageConstData.DeadTime) = (1, 0.01f);
        // 0.01 seconds are less than one frame of 1/60, so the time runs out almost at once. The
        // ship is then destroyed in the gap before the window opens.
        player.Game.RunUntil(static () => StageConstData.IsTimeUp);
        Assert.Null(WindowActions.FindWindow<DeadUI>());
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.RunUntil(static () => !Ship.IsDie());
        player.Game.RunFrames(120);
        // One accepted offer must serve both needs, more time and a new ship, with no life left
        // over and the battle running.
        Assert.Equal((0, true), (StageConstData.Life, GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle)));
    }

    [Fact]
    public void TheShipIsInvincibleForASecondAfterABuffOffer()
    {
        player = new PlayerRun();
        StartBattle();
        Assert.True(AttackHurtsShip());
        player.Game.RunFrames(70);
        OpenCardOffer();
        BattleBuffControl.I.HideBattleBuffUI();
        // After 50 frames, about 0.83 seconds, the protection must still hold. 20 more make 70,
        // just over a second, and attacks must hurt again.
        player.Game.RunFrames(50);
        Assert.False(AttackHurtsShip());
        player.Game.RunFrames(20);
        Assert.True(AttackHurtsShip());

        // Makes a real attack and compares the health before and after, so an unprotected ship
        // loses health with each call.
        static bool AttackHurtsShip()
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
        // Outside a battle, Escape opens the exit question but pauses nothing. The battle that
        // starts behind the question must then be paused from the beginning.
        PressKey("Escape");
        Assert.False(GlobalConstData.IsPause);
        StartBattle();
        Assert.Equal((true, true), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
        // Escape closes one layer per press: first the question, while the pause stays, and then
        // the pause.
        PressKey("Escape");
        Assert.Equal((true, false), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
        PressKey("Escape");
        Assert.Equal((false, false), (GlobalConstData.IsPause, ConfirmTips.IsOpen));
    }

    [Fact]
    public void EscapeClosesTheQuestionToLeaveAndThenThePause()
    {
        player = new PlayerRun();
        StartBattle();
        PressKey("Escape");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalTipUI>() is not null);
        PressKey("Escape");
        Assert.Equal((true, null), (GlobalConstData.IsPause, WindowActions.FindWindow<UniversalTipUI>()));
        PressKey("Escape");
        Assert.Equal((false, null), (GlobalConstData.IsPause, WindowActions.FindWindow<PauseUI>()));
    }

    /// <summary>
    /// Doubling turns the gold of the rows into 290, 288 and 290, and the alloy into 2, 2 and 0.
    /// Only the first row covers both costs.
    /// </summary>
    [Theory]
    [InlineData(1, 145, "Defeat_ShipRises")]
    [InlineData(1, 144, "Defeat_ShipLacks")]
    [InlineData(0, 145, "Defeat_ShipLacks")]
    public void TheDefeatWindowTellsWhetherTheLootIsEnoughForAShipLevel(int alloy, int gold, string words)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(1001), StageDataManager.GetCurrentUseShip(), [], []);
        // Level 2 costs 290 gold and one alloy. The defeat window doubles what was saved, so 145 gold are enough.
        Assert.True(UserItemControl.I.TryUseItem(ItemWayInfo.Default, Gold, GetItemCount(Gold), showLack: false));
        // The bag's own gold has been spent before, so only the saved loot can pay for the level.
        var saved = TempDataManager.Instance.AddTempPackages([new UserItemData(Gold, gold), new UserItemData(AlloyItemId, alloy)], keepPending: false);
        FerroxEntry.GetModule<UIModule>().Show<DefeatUI>(saved);
        player.Game.RunUntil(static () => WindowActions.FindWindow<DefeatUI>() is not null);
        // The window fills in the placeholder of this text, so only the words before its opening
        // brace are compared.
        Assert.StartsWith(LangText.GetText(words).Split('{')[0], WindowActions.FindWindow<DefeatUI>()!.Get<Text>("ShipNote").Content, StringComparison.Ordinal);
        Assert.Empty(player.Game.Errors);
    }

    private static int GetItemCount(int item) => UserItemControl.I.GetItemNum(item);

    /// <summary>
    /// Delivers the answer to a video as the platform would, by method name and as JSON. In these
    /// tests the result 0 earns the reward and 1 doesn't.
    /// </summary>
    private static void FinishVideo(string result)
        => VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", $$"""{"videoFlag":"0","result":"{{result}}"}""");

    private void StartBattle() => AwaitEvent(MyGlobalEventType.OnModel_Start, static () => HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode));

    private void WinBattle()
    {
        StartBattle();
        AwaitEvent(MyGlobalEventType.OnModel_Pass, always: KillAllEnemies);
        player.Game.RunUntil(static () => WindowActions.FindWindow<WinUI>() is not null);
    }

    /// <summary>Wins half of the mission and then loses the ship.</summary>
    private void LoseHalfway()
    {
        player.Game.RunUntil(static () =>
        {
            KillAllEnemies();
            return Model1Control.I.GetProgress() > 0.5;
        });
        Ship.OnKillSelf();
    }

    private static void KillAllEnemies()
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
    }

    private void ClaimAndGoHome<TWindow>() where TWindow : BaseUI => AwaitEvent(MyGlobalEventType.EnterHome, () => player.Game.Press<TWindow>("btnlingqu"));

    private void TakeOfferedBuff()
    {
        DailyDataControl.I.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, 0);
        OpenCardOffer();
        var take = WindowActions.FindWindow<BattleBuffUI>()!.Cells<BFItem>("Content")[0].Get("Btn_Video");
        // The button may not be within reach as soon as its window exists, so the game runs until
        // a tap would hit it.
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(take) is not null);
        player.Game.Tap(take);
        Assert.Single(StageDataManager.BattleBuffSelected);
        Assert.False(GlobalConstData.IsPause);
    }

    private void OpenCardOffer()
    {
        BattleBuffControl.I.SetBFData(new BaseAction { name = ActionKey.BA_AddBattleBuff, values = ["0", "1", "3"] });
        BattleBuffControl.I.ShowBattleBuffUI();
        player.Game.RunUntil(static () => WindowActions.FindWindow<BattleBuffUI>() is not null);
    }

    private void PressKey(string key)
    {
        // Down and up get a frame each, so that the game sees the key held before it is released.
        player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: key));
        player.Game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: key));
    }

    /// <param name="first">Causes the event.</param>
    /// <param name="always">Called before each frame until the event has come.</param>
    private void AwaitEvent(string name, Action? first = null, Action? always = null)
    {
        // The flag belongs to this one wait, so an event from before the call doesn't count. A
        // second battle in the same test therefore waits for its own start.
        var isHeard = false;
        void OnEvent(object?[]? args) => isHeard = true;
        // Listens before the first action runs, since the event may be raised within that very
        // call. The listener is a named local function, so that the same one can be removed at the
        // end.
        MsgDispatcher.AddEventListener(name, OnEvent);
        first?.Invoke();
        player.Game.RunUntil(() =>
        {
            always?.Invoke();
            return isHeard;
        });
        MsgDispatcher.RemoveEventListener(name, OnEvent);
    }
}
