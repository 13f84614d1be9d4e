using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the battles outside the campaign. The player enters them from home by clicks, and wins, loses or leaves them.</summary>
public sealed class ChallengeVisitTests : IDisposable
{
    private const int ChapterEnd = 1010;

    private readonly GameRun run = GameRun.WithContent();

    public ChallengeVisitTests()
    {
        // As on a desktop, the player gets the rewards for videos without watching any.
        (run.Platform.Answers["isShowVideoStatic"], run.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        run.ComeHome();
        for (var mission = ChapterEnd - 9; mission <= ChapterEnd; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        run.Press<HomeMenuUI>("HomeMenuChallenge");
    }

    private static int Tries => ChallengeControl.I.GetRemainChallengeCount(1);

    public void Dispose() => run.Dispose();

    [Fact]
    public void ABossHuntCanBeWonLostOrLeftAndAVideoAddsATry()
    {
        run.Press<ChallengeUI>("btn_boss");
        var (tries, diamonds, boss) = (Tries, UserItemControl.I.GetItemNum(Diamonds), ChallengeControl.I.GetCurBossID());
        var promised = FindPromise();
        Fly<BossMainUI>("btn_challenge");
        Win<WinUI>();
        Assert.Equal(promised, FindPay());
        Assert.Equal("Battle won", WindowHands.Find<WinUI>()!.Get<Text>("Title").Content);
        run.Press<WinUI>("btnlingqu");
        run.FrameUntil(static () => WindowHands.Find<BossMainUI>() is not null);
        Assert.Equal((tries - 1, 1), (Tries, ChallengeControl.I.GetMaxOpenDegree(boss)));
        // The window now shows the next boss, which was never beaten.
        Assert.Equal((false, true), (ChallengeControl.I.CurBossInfo!.id == boss, ChallengeControl.I.CheckBossFirstKill()));
        // The first win over a boss brings this reward, which is doubled without a video.
        Assert.Equal(diamonds + 50, UserItemControl.I.GetItemNum(Diamonds));

        Fly<BossMainUI>("btn_challenge");
        Lose();
        run.Press<ChallengeDefeatUI>("btn_exit");
        Fly<BossMainUI>("btn_challenge");
        Leave();
        run.FrameUntil(static () => WindowHands.Find<BossMainUI>() is not null);
        Assert.Equal(tries - 1, Tries);

        DailyDataControl.I.SetData("Daily_ChallengeCount_1", 0);
        WindowHands.Find<BossMainUI>()!.RefreshBossMainUI();
        promised = FindPromise();
        Fly<BossMainUI>("btn_adChallenge");
        Win<WinUI>();
        // Some of the promised items come only by chance.
        Assert.Subset(promised.ToHashSet(), FindPay().ToHashSet());
        run.Press<WinUI>("btnlingqu");
        run.FrameUntil(static () => WindowHands.Find<BossMainUI>() is not null);
        Assert.Equal(0, Tries);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void RandomBossRewardsAreShownAsARange()
    {
        PlayDataControl.I.SetData(StrConst.BossFirstKillReward + ChallengeControl.I.GetCurBossID(), 1);
        run.Press<ChallengeUI>("btn_boss");
        run.FrameUntil(static () => WindowHands.Find<BossMainUI>() is not null);
        Assert.Equal(["x176", "0~2", "x2"], ReadCounts());
        run.Platform.Answers["getRemoveAdsState"] = 0;
        WindowHands.Find<BossMainUI>()!.RefreshBossMainUI();
        Assert.Equal(["x88", "0~1", "x1"], ReadCounts());
    }

    [Fact]
    public void AResourceRunUsesATryAndReturnsToItsWindow()
    {
        run.Press<ChallengeUI>("btn_rs");
        run.FrameUntil(static () => WindowHands.Find<ResourceChallengeUI>() is not null);
        // The rewards are shown as they are paid, without a multiplier.
        Assert.DoesNotContain(WindowHands.Find<ResourceChallengeUI>()!.gameObject.GetComponentsInChildren<Text>(), static text => text.Content.Contains('×'));
        run.Tap(WindowHands.Find<ResourceChallengeUI>()!.gameObject.GetComponentsInChildren<RSItem>()[0].btn_challenge.SceneObject);
        var (tries, gold) = (ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold), UserItemControl.I.GetItemNum(Gold));
        Fly<SwitchShipUI>("challengeBtn");
        // This battle ends when the time is up, not with the last enemy.
        StageConstData.DeadTime = 3;
        Win<RSChallengeWinUI>();
        run.Press<RSChallengeWinUI>("btnMultipy");
        run.Press<RSChallengeWinUI>("btnlingqu");
        run.FrameUntil(static () => WindowHands.Find<ResourceChallengeUI>() is not null);
        Assert.Equal(tries - 1, ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold));
        Assert.True(UserItemControl.I.GetItemNum(Gold) > gold);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void TwoResourceRunsPressedTogetherStartOnlyOneBattle()
    {
        run.Press<ChallengeUI>("btn_rs");
        run.FrameUntil(static () => WindowHands.Find<ResourceChallengeUI>() is not null);
        run.Frame(30);
        // The first run asks the player to choose a ship. The second run brings its own ship and begins at once.
        foreach (var item in WindowHands.Find<ResourceChallengeUI>()!.gameObject.GetComponentsInChildren<RSItem>()[..2])
            run.Tap(item.btn_challenge.SceneObject);
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(BattleMode.RS_Maze, StageConstData.Rules.Mode);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<SwitchShipUI>());
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(200001, "Time is up")]
    [InlineData(230001, null)]
    public void ADefeatByTimeoutSaysThatTimeRanOut(int battle, string? offer)
    {
        BattleEntry.Enter(MissionDictionary.GetParam(battle)!);
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        StageConstData.DeadTime = 0.1f;
        string? offered = null;
        run.FrameUntil(() =>
        {
            offered ??= WindowHands.Find<DeadUI>()?.Get<Text>("Title").Content;
            return WindowHands.Find<ChallengeDefeatUI>() is not null;
        });

        Assert.Equal((offer, "Time ran out"), (offered, WindowHands.Find<ChallengeDefeatUI>()!.Get<Text>("Title").Content));
    }

    private static string[] FindPay() => [.. TempDataManager.Instance.GetMyTempPackages().Select(static package => $"x{package.mItemNum}")];

    private string[] FindPromise()
    {
        run.FrameUntil(static () => WindowHands.Find<BossMainUI>() is not null);
        return ReadCounts();
    }

    private static string[] ReadCounts()
        => [.. WindowHands.Find<BossMainUI>()!.Cells<BoxRewardItem>("trans_rewards").Select(static cell => cell.Get<Text>("Txt_ItemNum").Content)];

    private void Fly<TWindow>(string button) where TWindow : BaseUI
    {
        run.Press<TWindow>(button);
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    private void Win<TResult>() where TResult : BaseUI => run.FrameUntil(static () =>
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
        return WindowHands.Find<TResult>() is not null;
    });

    private void Lose()
    {
        StageDataManager.RuntimePlayer!.OnKillSelf();
        run.FrameUntil(static () => WindowHands.Find<ChallengeDefeatUI>() is not null);
    }

    private void Leave()
    {
        run.Frame(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        run.Frame(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
        run.Press<PauseUI>("btnExit");
        run.Press<UniversalTipUI>("btn_left");
    }
}
