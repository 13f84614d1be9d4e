using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the battles outside the campaign. The player enters them from home by clicks, and wins, loses or leaves them.</summary>
public sealed class ChallengeVisitTests : IDisposable
{
    private const int LastMissionId = 1010;

    private readonly GameRun run = GameRun.CreateWithContent();

    public ChallengeVisitTests()
    {
        // As on a desktop, the player gets the rewards for videos without watching any.
        (run.Platform.Answers["isShowVideoStatic"], run.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        run.RunUntilHome();
        for (var mission = LastMissionId - 9; mission <= LastMissionId; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        run.Press<HomeMenuUI>("HomeMenuChallenge");
    }

    private static int RemainingTries => ChallengeControl.I.GetRemainChallengeCount(1);

    public void Dispose() => run.Dispose();

    [Fact]
    public void ABossHuntCanBeWonLostOrLeftAndAVideoAddsATry()
    {
        run.Press<ChallengeUI>("btn_boss");
        var (tries, diamonds, boss) = (RemainingTries, UserItemControl.I.GetItemNum(Diamonds), ChallengeControl.I.GetCurBossID());
        var promised = ReadPromisedRewardCounts();
        StartBattle<BossMainUI>("btn_challenge");
        WinBattle<WinUI>();
        Assert.Equal(promised, ReadReceivedRewardCounts());
        Assert.Equal("Battle won", WindowActions.FindWindow<WinUI>()!.Get<Text>("Title").Content);
        run.Press<WinUI>("btnlingqu");
        run.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        Assert.Equal((tries - 1, 1), (RemainingTries, ChallengeControl.I.GetMaxUnlockedDegree(boss)));
        // The window now shows the next boss, which was never beaten.
        Assert.Equal((false, true), (ChallengeControl.I.CurBossInfo!.id == boss, ChallengeControl.I.CheckBossFirstKill()));
        // The first win over a boss brings this reward, which is doubled without a video.
        Assert.Equal(diamonds + 50, UserItemControl.I.GetItemNum(Diamonds));

        StartBattle<BossMainUI>("btn_challenge");
        LoseBattle();
        run.Press<ChallengeDefeatUI>("btn_exit");
        StartBattle<BossMainUI>("btn_challenge");
        LeaveBattle();
        run.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        Assert.Equal(tries - 1, RemainingTries);

        DailyDataControl.I.SetData("Daily_ChallengeCount_1", 0);
        WindowActions.FindWindow<BossMainUI>()!.RefreshBossMainUI();
        promised = ReadPromisedRewardCounts();
        StartBattle<BossMainUI>("btn_adChallenge");
        WinBattle<WinUI>();
        // Some of the promised items come only by chance.
        Assert.Subset(promised.ToHashSet(), ReadReceivedRewardCounts().ToHashSet());
        run.Press<WinUI>("btnlingqu");
        run.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        Assert.Equal(0, RemainingTries);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void RandomBossRewardsAreShownAsARange()
    {
        PlayDataControl.I.SetData(StrConst.BossFirstKillReward + ChallengeControl.I.GetCurBossID(), 1);
        run.Press<ChallengeUI>("btn_boss");
        run.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        Assert.Equal(["x176", "0~2", "x2"], ReadShownRewardCounts());
        run.Platform.Answers["getRemoveAdsState"] = 0;
        WindowActions.FindWindow<BossMainUI>()!.RefreshBossMainUI();
        Assert.Equal(["x88", "0~1", "x1"], ReadShownRewardCounts());
    }

    [Fact]
    public void AResourceRunUsesATryAndReturnsToItsWindow()
    {
        run.Press<ChallengeUI>("btn_rs");
        run.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        var window = WindowActions.FindWindow<ResourceChallengeUI>()!.gameObject;
        // The rewards are shown as they are paid, without a multiplier.
        Assert.DoesNotContain(window.GetComponentsInChildren<Text>(), static text => text.Content.Contains('×'));
        run.Tap(window.GetComponentsInChildren<RSItem>()[0].btn_challenge.SceneObject);
        var (tries, gold) = (ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold), UserItemControl.I.GetItemNum(Gold));
        StartBattle<SwitchShipUI>("challengeBtn");
        // This battle ends when the time is up, not with the last enemy.
        StageConstData.DeadTime = 3;
        WinBattle<RSChallengeWinUI>();
        run.Press<RSChallengeWinUI>("btnMultipy");
        run.Press<RSChallengeWinUI>("btnlingqu");
        run.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        Assert.Equal(tries - 1, ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold));
        Assert.True(UserItemControl.I.GetItemNum(Gold) > gold);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void TwoResourceRunsPressedTogetherStartOnlyOneBattle()
    {
        run.Press<ChallengeUI>("btn_rs");
        run.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        run.RunFrames(30);
        // The first run asks the player to choose a ship. The second run brings its own ship and begins at once.
        foreach (var item in WindowActions.FindWindow<ResourceChallengeUI>()!.gameObject.GetComponentsInChildren<RSItem>()[..2])
            run.Tap(item.btn_challenge.SceneObject);
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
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
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        StageConstData.DeadTime = 0.1f;
        string? offered = null;
        run.RunUntil(() =>
        {
            offered ??= WindowActions.FindWindow<DeadUI>()?.Get<Text>("Title").Content;
            return WindowActions.FindWindow<ChallengeDefeatUI>() is not null;
        });

        Assert.Equal((offer, "Time ran out"), (offered, WindowActions.FindWindow<ChallengeDefeatUI>()!.Get<Text>("Title").Content));
    }

    private static string[] ReadReceivedRewardCounts() => [.. TempDataManager.Instance.GetMyTempPackages().Select(static package => $"x{package.mItemNum}")];

    private string[] ReadPromisedRewardCounts()
    {
        run.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        return ReadShownRewardCounts();
    }

    private static string[] ReadShownRewardCounts()
        => [.. WindowActions.FindWindow<BossMainUI>()!.Cells<BoxRewardItem>("trans_rewards").Select(static cell => cell.Get<Text>("Txt_ItemNum").Content)];

    private void StartBattle<TWindow>(string button) where TWindow : BaseUI
    {
        run.Press<TWindow>(button);
        run.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    private void WinBattle<TResult>() where TResult : BaseUI => run.RunUntil(static () =>
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
        return WindowActions.FindWindow<TResult>() is not null;
    });

    private void LoseBattle()
    {
        StageDataManager.RuntimePlayer!.OnKillSelf();
        run.RunUntil(static () => WindowActions.FindWindow<ChallengeDefeatUI>() is not null);
    }

    private void LeaveBattle()
    {
        run.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        run.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
        run.Press<PauseUI>("btnExit");
        run.Press<UniversalTipUI>("btn_left");
    }
}
