/*
 * Starts the whole game with its content and checks booting, restarting, pausing, saving and the
 * choice of a new player's first target. The tests follow progress through the log, the static
 * EnterGame flags and dispatched messages, running frames until the awaited state appears.
 * WaitForHome is the common way to a loaded game, and TakeLoggedStages reads the log and then
 * empties it. Checks of other log lines must therefore come before that call.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BootTests : IDisposable
{
    /// <summary>
    /// Endings of the log lines that a full start must write, in this order and once each.
    /// </summary>
    private static readonly string[] StageLogTexts =
    [
        "VersionMondule初始化完成", "资源模块初始化完成，开始初始化其他次级模块", "核心模块初始化完成", "LoadingUIOpen",
        "ConfigLoadOver", "开始初始化进游戏前的逻辑", "开始游戏", "预加载完成", "登录完成可以进入游戏",
        "自定义初始化所由的登录后函数  InitAfterLogin", "当前场景 Home",
    ];

    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheGameStartsQuicklyAndCanBeRestarted()
    {
        GameStart.Begin();
        WaitForHome();
        Assert.InRange(Time.RealSeconds, 0, 1.5);
        Assert.Contains("表加载完成", game.LogLines);
        Assert.Equal(StageLogTexts, TakeLoggedStages());
        game.RunUntil(static () => GameRun.IsSoundPlaying("Home"));

        var lasting = "";
        for (var restart = 1; restart <= 3; restart++)
        {
            // Restarting from a paused game shows that the new start sets the time scale back to 1
            // and ends the pause.
            FerroxEntry.PauseGame(true, setTimeScale: true);
            Runtime.Current.MainThread.Post(() => FerroxEntry.StartGame(AppSetting.MineGameName, ""));
            // Waits for the old game to leave first; otherwise WaitForHome would find EnterGame
            // still set from the previous run.
            game.RunUntil(static () => !MineGameMain.EnterGame);
            WaitForHome();
            Assert.Equal(StageLogTexts, TakeLoggedStages());
            Assert.Equal((1, false), (Time.Scale, FerroxEntry.IsPauseGame));
            Assert.Equal("EventSystem", RiRodiDoruRadudu.Instance.InputOverride.Name);
            var now = DescribePersistentObjects();
            // The first restart only supplies the state to compare with. After that, an object or
            // module that piles up with each restart makes the texts differ.
            if (restart > 1)
                Assert.Equal(lasting, now);
            lasting = now;
        }

        Assert.Equal((int)ChannelID.A, ABTestRunTime.I!.SetAB());
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("预加载完成")]
    [InlineData("登录完成可以进入游戏")]
    [InlineData("当前场景 LoadScene")]
    [InlineData("表加载完成")]
    public void TheGameCanBeRestartedWhileItLoads(string stage)
    {
        GameStart.Begin();
        game.RunUntil(() => game.LogLines.Exists(line => line.EndsWith(stage, StringComparison.Ordinal)));
        // Goes a few frames past the stage, so that the restart meets work already under way.
        game.RunFrames(5);
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        game.RunUntil(() => game.LogLines.Exists(static line => line.EndsWith("客户端逻辑退出完成，开始释放资源", StringComparison.Ordinal)));
        WaitForHome();
        // Gives leftovers of the interrupted start time to show up as errors.
        game.RunFrames(120);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void LosingTheFocusPausesAndSavesOnlyInsideTheGame()
    {
        GameStart.Begin();
        WaitForHome();
        var told = new List<object?>();
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, args => told.Add(args![0]));
        UserDataPrefs.SetString("ship", "Falcon");
        SendInput(InputKind.Focus, false);
        SendInput(InputKind.Focus, true);
        Assert.Equal([true, false], told);
        Assert.Contains("Falcon", ReadSavedUserData());

        // A match against another player can't be paused, even if the player went to another window before it began.
        SendInput(InputKind.Focus, false);
        StageConstData.Rules = BattleModes.GetRules(BattleMode.Pvp);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        game.RunFrames();
        // The focus loss before the match paused the game as usual, and entering the PvP battle
        // ended that pause without the focus coming back.
        Assert.Equal([true, false, true, false], told);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        told.Clear();
        SendInput(InputKind.Focus, true);
        SendInput(InputKind.Focus, false);
        SendInput(InputKind.Focus, true);
        Assert.Empty(told);
        SendInput(InputKind.Focus, false);
        SendInput(InputKind.Pause, true);
        // Losing the focus alone reports nothing during the match, but the Pause input still does.
        Assert.Equal([true], told);
        SendInput(InputKind.Pause, false);
        SendInput(InputKind.Focus, true);
        Assert.Equal([true, false], told);

        GlobalConstData.ForceSetBattleStatus(BattleEnum.Home);
        // Saving must not depend on the listeners: the new value has to reach the file although
        // this one throws.
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, static _ => throw new InvalidOperationException("A listener failed."));
        UserDataPrefs.SetString("ship", "Kestrel");
        SendInput(InputKind.Focus, false);
        Assert.Contains("Kestrel", ReadSavedUserData());

        MineGameMain.EnterGame = false;
        told.Clear();
        UserDataPrefs.SetString("ship", "Heron");
        SendInput(InputKind.Focus, true);
        SendInput(InputKind.Focus, false);
        Assert.Empty(told);
        // Outside the game a focus change neither tells the listeners nor saves, so the file keeps
        // the earlier value until Quit writes the new one.
        Assert.Contains("Kestrel", ReadSavedUserData());
        Runtime.Current.Quit();
        Assert.Contains("Heron", ReadSavedUserData());

        // Plays one frame per input, so its effects can be checked as soon as the call returns.
        void SendInput(InputKind kind, bool isOn) => game.RunFrames(1, new InputEvent(kind, IsOn: isOn));

        static string ReadSavedUserData() => File.ReadAllText(GamePath.Instance.UserDataPath + GameConst.UserDataFileName);
    }

    [Theory]
    [InlineData(0, 11)]
    [InlineData(1, 0)]
    public void ANewPlayerBeginsWithABattle(int firstPlay, int expected)
    {
        var target = -1;
        PavikMainControl.I.StartPavikInit(found => target = found);
        // The condition also drives the ResourcesModule, since no full game start does it here. A
        // target of -1 means that none has been reported yet.
        game.RunUntil(() =>
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            return target >= 0;
        });
        PlayDataControl.I.SetData("FirstPlayGame", firstPlay);
        PavikMainControl.I.CheckNeedFirstBattle();
        Assert.Equal(expected, target);
        // Both cases end with 1, so the battle target 11 is given only while the stored value is
        // 0.
        Assert.Equal(1, PlayDataControl.I.GetData("FirstPlayGame"));
    }

    [Fact]
    public void GameStartEntryNeedsAnIGameStart()
    {
        var owner = new SceneObject("boot");
        owner.AddComponent<GameStartEntry>();
        game.RunFrames(5);
        Assert.Contains("游戏启动失败，缺少游戏启动入口脚本", Assert.Single(game.Errors));
        Assert.Null(FerroxEntry.HaveModule<VersionMondule>());

        // The failed start must not block a later proper one, and the error count stays at one.
        EmptyGame.Boot();
        game.RunUntil(static () => GameBoot.EnterGame);
        Assert.Single(game.Errors);
    }

    private void WaitForHome()
    {
        var isHome = false;
        game.RunUntil(static () => MineGameMain.EnterGame);
        // The listener is added once EnterGame is set, so this relies on "LoadHome" being sent
        // after that point; an earlier message would be missed and the wait would go on.
        MsgDispatcher.AddEventListener("LoadHome", _ => isHome = true);
        game.RunUntil(() => isHome);
        Assert.Equal("Home", Runtime.Current.Scenes.ActiveScene.Name);
    }

    private List<string> TakeLoggedStages()
    {
        var told = game.LogLines.SelectMany(line => StageLogTexts.Where(stage => line.EndsWith(stage, StringComparison.Ordinal))).ToList();
        game.LogLines.Clear();
        return told;
    }

    // Lists the objects that outlive scenes, and the modules.
    private static string DescribePersistentObjects() => string.Join(' ', Runtime.Current.Scenes.PersistentScene.Roots.Select(root => root.Name).Order())
        + " | " + string.Join(' ', FerroxEntry.GetAllModule().Select(module => module.GetType().Name));
}
