/*
 * Starts the whole game on packed content and judges it by what it logs, saves and leaves behind.
 * The shared GameRun drives the frames and collects log lines and errors. StagesTold reads the
 * start-up stages from the log and empties it, so each call covers just the time since the last
 * one. WhatLasts describes the objects and modules that outlive a scene, to show that restarts
 * pile nothing up.
 */
namespace Pavik.Game.Tests;

public sealed class BootTests : IDisposable
{
    /// <summary>
    /// The order counts: the stages must be logged in this sequence, each of them once per start.
    /// </summary>
    private static readonly string[] Stages =
    [
        "VersionMondule初始化完成", "资源模块初始化完成", "UI模块初始化完成，开始初始化其他次级模块", "核心模块初始化完成", "LoadingUIOpen",
        "ConfigLoadOver", "开始初始化进游戏前的逻辑", "开始游戏", "预加载完成",
    ];

    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheGameStartsStageByStageAndAnewThroughTheLoadScene()
    {
        GameStart.Begin();
        run.Frame(30);
        Assert.Equal(Stages, StagesTold());
        Assert.True(GameStartEntry.EnterGame);

        var lasting = "";
        for (var restart = 1; restart <= 3; restart++)
        {
            // The restart begins from a paused game, so the later check of time scale 1 and no
            // pause shows that a restart lifts the pause.
            FerroxEntry.PauseGame(true, setTimeScale: true);
            Runtime.Current.MainThread.Post(() => FerroxEntry.StartGame(AppSetting.MineGameName, ""));
            // The screen fades to black first.
            run.Frame(32);
            Assert.False(GameStartEntry.EnterGame);
            run.Frame(30);
            Assert.Equal(Stages, StagesTold());
            Assert.Equal((1, false), (Time.Scale, FerroxEntry.IsPauseGame));
            var now = WhatLasts();
            // The first restart has nothing to be compared with; the second and third must leave
            // the same objects and modules as the one before.
            if (restart > 1)
                Assert.Equal(lasting, now);
            lasting = now;
        }

        Assert.Empty(run.Errors);
    }

    [Fact]
    public void LosingTheFocusPausesAndSavesOnlyInsideTheGame()
    {
        GameStart.Begin();
        run.Frame(30);
        var told = new List<object?>();
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, args => told.Add(args![0]));
        UserDataPrefs.SetString("ship", "Falcon");
        Focus(false);
        Focus(true);
        Assert.Equal([true, false], told);
        Assert.Contains("Falcon", Saved());

        // Outside the game a lost focus neither sends the pause message nor writes the file, so
        // "Heron" stays in memory and the file keeps "Falcon" until Quit saves it.
        GameStartEntry.EnterGame = false;
        UserDataPrefs.SetString("ship", "Heron");
        Focus(false);
        Assert.Equal(2, told.Count);
        Assert.Contains("Falcon", Saved());
        Runtime.Current.Quit();
        Assert.Contains("Heron", Saved());

        void Focus(bool isOn) => run.Frame(1, new InputEvent(InputKind.Focus, IsOn: isOn));

        static string Saved() => File.ReadAllText(GamePath.Instance.UserDataPath + GameConst.UserDataFileName);
    }

    [Fact]
    public void ABootWithoutAGameSaysSo()
    {
        var owner = new SceneObject("boot");
        owner.AddComponent<GameStartEntry>();
        run.Frame(5);
        Assert.Contains("游戏启动失败，缺少游戏启动入口脚本", Assert.Single(run.Errors));
        Assert.Null(FerroxEntry.HaveModule<VersionMondule>());
    }

    private List<string> StagesTold()
    {
        // Lines are matched by their ends, so text before the stage name does not matter, and
        // lines without a stage are dropped.
        var told = run.Logged.SelectMany(line => Stages.Where(stage => line.EndsWith(stage, StringComparison.Ordinal))).ToList();
        run.Logged.Clear();
        return told;
    }

    // The objects that outlive scenes, and the modules.
    private static string WhatLasts() => string.Join(' ', Runtime.Current.Scenes.Persistent.Roots.Select(root => root.Name).Order())
        + " | " + string.Join(' ', FerroxEntry.GetAllModule().Select(module => module.GetType().Name));
}
