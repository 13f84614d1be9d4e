using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>What battles offer beside their rewards, from the press to the bag.</summary>
public sealed class OfferTests : IDisposable
{
    private const int Gold = 1001;
    private const int Diamond = 1002;
    private const int Alloy = 2001;

    private PlayerRun player = null!;

    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer!;

    private static int Loot => TempDataManager.Instance.GetMyTempPackages().Where(static package => package.mItemID == Gold).Sum(static package => package.mItemNum);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnADesktopAPressIsEnough()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        var diamonds = Count(Diamond);

        Win();
        var (gold, loot) = (Count(Gold), Loot);
        player.Game.Press<WinUI>("btnDouble");
        var factor = WindowHands.Find<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        Assert.InRange(factor, 2, 5);
        // A second tap in a row takes nothing home yet.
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
        // Nobody has to choose the double.
        Claim<DefeatUI>();
        Assert.Equal(loot * 2, Count(Gold) - gold);
        Assert.Equal(diamonds, Count(Diamond));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheWheelRestsWhereItWasWhenTheFingerCameDown()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Win();
        var window = WindowHands.Find<WinUI>()!;
        var beam = window.Get<VictoryWheel>("VictoryWheel").Pointer.Transform;
        var stop = window.Get("btnDouble");
        player.Game.FrameUntil(() => stop.ActiveSelf && Finger.FindPlace(stop) is not null);
        var place = Finger.FindPlace(stop)!.Value;
        place.Y = FrameData.Height - place.Y;

        foreach (var end in new[] { Vector2.Zero, place })
        {
            var seen = beam.LocalRotation;
            player.Game.Frame(30, new InputEvent(InputKind.Down, place, 1));
            Assert.Equal(seen, beam.LocalRotation);
            player.Game.Frame(1, new InputEvent(InputKind.Move, end, 1));
            player.Game.Frame(30, new InputEvent(InputKind.Up, end, 1));
            // Who lets go elsewhere may try again.
            Assert.Equal(end == place, seen == beam.LocalRotation);
        }
    }

    [Fact]
    public void AVideoPaysOnceHoweverThePlatformAnswers()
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
        // Without an answer for two minutes, the seconds to decide go on.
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
    public void ALifeThatIsPaidForInTheLastSecondIsFlown(int stage)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Await(MyGlobalEventType.OnModel_Start, () => BattleEntry.Enter(MissionDictionary.GetParam(stage)!));
        StageConstData.DeadTime = 0.5f;
        Ship.OnKillSelf();
        player.Game.Press<DeadUI>("btnRevive");
        player.Game.FrameUntil(static () => !Ship.IsDie());
        Assert.Equal(0.5f + ConfigMgr.Instance.constSettingConfig.ReviveAddTime, StageConstData.DeadTime, 0.1f);

        // Once time has decided, nobody is offered another.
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
    public void WhoeverPaysForMoreTimeGoesOnAlsoIfHisShipWasShotMeanwhile()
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
    public void WhoeverComesBackFromAnOfferHasASecondToSteer()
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
    public void ABattleWaitsForWhoeverIsAskedWhetherToLeaveAndTheSameKeyLeadsBackToIt()
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        Press("Escape");
        Assert.False(GlobalConstData.IsPause);
        Fly();
        Assert.Equal((true, true), (GlobalConstData.IsPause, ConfirmTips.IsAsking));
        Press("Escape");
        Assert.Equal((true, false), (GlobalConstData.IsPause, ConfirmTips.IsAsking));
        Press("Escape");
        Assert.Equal((false, false), (GlobalConstData.IsPause, ConfirmTips.IsAsking));
    }

    [Fact]
    public void EscapeEndsTheQuestionWhetherToLeaveAndThenThePause()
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
    public void WhatALostBattleBringsIsThereForTheNextLevel(int alloy, int gold, string words)
    {
        player = new PlayerRun(prepare: static () => NativeBridge.Current = new DesktopBridge());
        StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(1001), StageDataManager.GetCurrentUseShip(), [], []);
        // Level 2 takes 290 gold and an alloy, and what was saved comes twice.
        Assert.True(UserItemControl.I.TryUseItem(ItemWayInfo.Default, Gold, Count(Gold), showLack: false));
        var saved = TempDataManager.Instance.AddTempPackages([new UserItemData(Gold, gold), new UserItemData(Alloy, alloy)], keepPending: false);
        FerroxEntry.GetModule<UIModule>().Show<DefeatUI>(saved);
        player.Game.FrameUntil(static () => WindowHands.Find<DefeatUI>() is not null);
        Assert.StartsWith(LangText.GetText(words).Split('{')[0], WindowHands.Find<DefeatUI>()!.Get<Text>("ShipNote").Content, StringComparison.Ordinal);
        Assert.Empty(player.Game.Errors);
    }

    private static int Count(int item) => UserItemControl.I.GetItemNum(item);

    private static void Answer(string result) => VexaSDKManager.Instance.SceneObject.SendNotice("afterVideo", $$"""{"videoFlag":"0","result":"{{result}}"}""");

    private void Fly() => Await(MyGlobalEventType.OnModel_Start, static () => HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode));

    private void Win()
    {
        Fly();
        Await(MyGlobalEventType.OnModel_Pass, always: KillAll);
        player.Game.FrameUntil(static () => WindowHands.Find<WinUI>() is not null);
    }

    /// <summary>Half of the mission is won, then the ship is lost.</summary>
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
        player.Game.FrameUntil(() => Finger.FindPlace(take) is not null);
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

    /// <param name="first">Brings it about.</param>
    /// <param name="always">Is done until then.</param>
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
