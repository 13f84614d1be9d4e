/*
 * Plays with the game's real content, from a constructor that brings the player to the challenge
 * window. A test usually opens a mode there, calls StartBattle, ends the fight with WinBattle,
 * LoseBattle or LeaveBattle, and then compares tries, items and window texts with values read
 * beforehand. Windows and battles change only as frames run, so a press is followed by RunUntil
 * before its result is read. The game's state sits in singletons, which the tests also set
 * directly to reach rare cases.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the battles outside the campaign. The player enters them from home by clicks, and wins, loses or leaves them.</summary>
public sealed class ChallengeVisitTests : IDisposable
{
    private const int LastMissionId = 1010;

    private readonly GameRun game = GameRun.CreateWithContent();

    public ChallengeVisitTests()
    {
        // As on a desktop, the player gets the rewards for videos without watching any.
        (game.Platform.Answers["isShowVideoStatic"], game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        game.RunUntilHome();
        // Passes missions 1001 to 1010, since 1010 - 9 = 1001. This comes before the press on the
        // challenge tab, so the windows behind it find these missions done.
        for (var mission = LastMissionId - 9; mission <= LastMissionId; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        game.Press<HomeMenuUI>("HomeMenuChallenge");
    }

    /// <summary>
    /// Reads the current count at each use, so a test has to keep the earlier value in a local to
    /// compare it after a battle.
    /// </summary>
    private static int RemainingTries => ChallengeControl.I.GetRemainChallengeCount(1);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ABossHuntCanBeWonLostOrLeftAndAVideoAddsATry()
    {
        game.Press<ChallengeUI>("btn_boss");
        // The boss is kept as well, because after the win the window moves on to another one.
        var (tries, diamonds, boss) = (RemainingTries, UserItemControl.I.GetItemNum(Diamonds), ChallengeControl.I.GetCurBossID());
        var promised = ReadPromisedRewardCounts();
        StartBattle<BossMainUI>("btn_challenge");
        WinBattle<WinUI>();
        Assert.Equal(promised, ReadReceivedRewardCounts());
        Assert.Equal("Battle won", WindowActions.FindWindow<WinUI>()!.Get<Text>("Title").Content);
        game.Press<WinUI>("btnlingqu");
        game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        // The win used one try and opened difficulty 1 of the boss that was beaten.
        Assert.Equal((tries - 1, 1), (RemainingTries, ChallengeControl.I.GetMaxUnlockedDegree(boss)));
        // The window now shows the next boss, which was never beaten.
        Assert.Equal((false, true), (ChallengeControl.I.CurBossInfo!.id == boss, ChallengeControl.I.CheckBossFirstKill()));
        // The first win over a boss brings this reward, which is doubled without a video.
        Assert.Equal(diamonds + 50, UserItemControl.I.GetItemNum(Diamonds));

        StartBattle<BossMainUI>("btn_challenge");
        LoseBattle();
        game.Press<ChallengeDefeatUI>("btn_exit");
        StartBattle<BossMainUI>("btn_challenge");
        LeaveBattle();
        game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        // The count is still only one lower than at the start, so the lost hunt and the abandoned
        // one cost no try.
        Assert.Equal(tries - 1, RemainingTries);

        // Uses up the tries, so that the hunt has to be started by the video button. The value is
        // set behind the window's back, hence the refresh on the next line.
        DailyDataControl.I.SetData("Daily_ChallengeCount_1", 0);
        WindowActions.FindWindow<BossMainUI>()!.RefreshBossMainUI();
        promised = ReadPromisedRewardCounts();
        StartBattle<BossMainUI>("btn_adChallenge");
        WinBattle<WinUI>();
        // Some of the promised items come only by chance.
        Assert.Subset(promised.ToHashSet(), ReadReceivedRewardCounts().ToHashSet());
        game.Press<WinUI>("btnlingqu");
        game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        // The try gained by the video was spent on this battle, so none is left over.
        Assert.Equal(0, RemainingTries);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void RandomBossRewardsAreShownAsARange()
    {
        // Marks the reward for the first win as already taken, so the window shows the ordinary
        // rewards with their random part.
        PlayDataControl.I.SetData(StrConst.BossFirstKillReward + ChallengeControl.I.GetCurBossID(), 1);
        game.Press<ChallengeUI>("btn_boss");
        game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        // These are the doubled counts. After the answer changes to 0, the single ones follow: 88
        // for 176, 0~1 for 0~2 and 1 for 2.
        Assert.Equal(["x176", "0~2", "x2"], ReadShownRewardCounts());
        game.Platform.Answers["getRemoveAdsState"] = 0;
        WindowActions.FindWindow<BossMainUI>()!.RefreshBossMainUI();
        Assert.Equal(["x88", "0~1", "x1"], ReadShownRewardCounts());
    }

    [Fact]
    public void AResourceRunUsesATryAndReturnsToItsWindow()
    {
        game.Press<ChallengeUI>("btn_rs");
        game.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        var window = WindowActions.FindWindow<ResourceChallengeUI>()!.gameObject;
        // The rewards are shown as they are paid, without a multiplier.
        Assert.DoesNotContain(window.GetComponentsInChildren<Text>(), static text => text.Content.Contains('×'));
        // The first item is the gold run, whose tries are counted below.
        game.Tap(window.GetComponentsInChildren<RSItem>()[0].btn_challenge.SceneObject);
        // Both values are read before the battle starts, because the run changes them.
        var (tries, gold) = (ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold), UserItemControl.I.GetItemNum(Gold));
        StartBattle<SwitchShipUI>("challengeBtn");
        // This battle ends when the time is up, not with the last enemy.
        StageConstData.DeadTime = 3;
        WinBattle<RSChallengeWinUI>();
        game.Press<RSChallengeWinUI>("btnMultipy");
        game.Press<RSChallengeWinUI>("btnlingqu");
        game.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        Assert.Equal(tries - 1, ResourceChallengeControl.I.GetLeftChallengeTimes((int)BattleMode.RS_Gold));
        Assert.True(UserItemControl.I.GetItemNum(Gold) > gold);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TwoResourceRunsPressedTogetherStartOnlyOneBattle()
    {
        game.Press<ChallengeUI>("btn_rs");
        game.RunUntil(static () => WindowActions.FindWindow<ResourceChallengeUI>() is not null);
        game.RunFrames(30);
        // The first run asks the player to choose a ship. The second run brings its own ship and begins at once.
        foreach (var item in WindowActions.FindWindow<ResourceChallengeUI>()!.gameObject.GetComponentsInChildren<RSItem>()[..2])
            game.Tap(item.btn_challenge.SceneObject);
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The second tap decides the battle. The ship window that the first tap asked for must not
        // remain open over it.
        Assert.Equal(BattleMode.RS_Maze, StageConstData.Rules.Mode);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<SwitchShipUI>());
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// In battle 200001 a DeadUI with its own title comes before the defeat window. In battle
    /// 230001 the defeat window comes at once, so no title is expected.
    /// </summary>
    [Theory]
    [InlineData(200001, "Time is up")]
    [InlineData(230001, null)]
    public void ADefeatByTimeoutSaysThatTimeRanOut(int battle, string? offer)
    {
        BattleStarter.Enter(MissionDictionary.GetParam(battle)!);
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // Leaves a tenth of a second, so the time runs out within a few frames.
        StageConstData.DeadTime = 0.1f;
        string? offered = null;
        game.RunUntil(() =>
        {
            // The condition runs repeatedly while the game advances, and ??= keeps the first title
            // seen. The title has to be caught here because the window may be gone when the defeat
            // window opens.
            offered ??= WindowActions.FindWindow<DeadUI>()?.Get<Text>("Title").Content;
            return WindowActions.FindWindow<ChallengeDefeatUI>() is not null;
        });

        Assert.Equal((offer, "Time ran out"), (offered, WindowActions.FindWindow<ChallengeDefeatUI>()!.Get<Text>("Title").Content));
    }

    /// <summary>
    /// Puts an x before the count, as the boss window does, so that received and promised rewards
    /// can be compared as text.
    /// </summary>
    private static string[] ReadReceivedRewardCounts() => [.. TempDataManager.Instance.GetMyTempPackages().Select(static package => $"x{package.mItemNum}")];

    private string[] ReadPromisedRewardCounts()
    {
        game.RunUntil(static () => WindowActions.FindWindow<BossMainUI>() is not null);
        return ReadShownRewardCounts();
    }

    /// <summary>
    /// Returns the texts exactly as shown, so a random reward comes back as a range such as 0~2.
    /// </summary>
    private static string[] ReadShownRewardCounts()
        => [.. WindowActions.FindWindow<BossMainUI>()!.Cells<BoxRewardItem>("trans_rewards").Select(static cell => cell.Get<Text>("Txt_ItemNum").Content)];

    /// <summary>
    /// TWindow is the window that holds the button. The method returns only when the battle is
    /// running, which the helpers that end a battle rely on.
    /// </summary>
    private void StartBattle<TWindow>(string button) where TWindow : BaseUI
    {
        game.Press<TWindow>(button);
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    /// <summary>
    /// The condition does the work: at each check it destroys the enemies then alive, so later
    /// waves fall too, until the result window is there. ToArray makes a copy, because destroying
    /// an enemy can change the list during the loop.
    /// </summary>
    private void WinBattle<TResult>() where TResult : BaseUI => game.RunUntil(static () =>
    {
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
            enemy.AutoDestroy();
        return WindowActions.FindWindow<TResult>() is not null;
    });

    private void LoseBattle()
    {
        StageDataManager.RuntimePlayer!.OnKillSelf();
        game.RunUntil(static () => WindowActions.FindWindow<ChallengeDefeatUI>() is not null);
    }

    /// <summary>
    /// Escape opens the pause window, and leaving must then be confirmed. The method doesn't wait
    /// for the window that follows, so the caller does.
    /// </summary>
    private void LeaveBattle()
    {
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: "Escape"));
        game.Press<PauseUI>("btnExit");
        game.Press<UniversalTipUI>("btn_left");
    }
}
