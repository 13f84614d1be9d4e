using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BootTests : IDisposable
{
    private static readonly string[] Stages =
    [
        "VersionMondule初始化完成", "资源模块初始化完成，开始初始化其他次级模块", "核心模块初始化完成", "LoadingUIOpen",
        "ConfigLoadOver", "开始初始化进游戏前的逻辑", "开始游戏", "预加载完成", "登录完成可以进入游戏",
        "自定义初始化所由的登录后函数  InitAfterLogin", "当前场景 Home",
    ];

    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheGameStartsQuicklyAndCanBeRestarted()
    {
        GameStart.Begin();
        ComeHome();
        Assert.InRange(Time.RealNow, 0, 1.5);
        Assert.Contains("表加载完成", run.Logged);
        Assert.Equal(Stages, StagesTold());
        run.FrameUntil(static () => GameRun.IsHeard("Home"));

        var lasting = "";
        for (var restart = 1; restart <= 3; restart++)
        {
            FerroxEntry.PauseGame(true, setTimeScale: true);
            Runtime.Current.MainThread.Post(() => FerroxEntry.StartGame(AppSetting.MineGameName, ""));
            run.FrameUntil(static () => !MineGameMain.EnterGame);
            ComeHome();
            Assert.Equal(Stages, StagesTold());
            Assert.Equal((1, false), (Time.Scale, FerroxEntry.IsPauseGame));
            Assert.Equal("EventSystem", RiRodiDoruRadudu.Instance.InputOverride.Name);
            var now = WhatLasts();
            if (restart > 1)
                Assert.Equal(lasting, now);
            lasting = now;
        }

        Assert.Equal((int)ChannelID.A, ABTestRunTime.I!.SetAB());
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData("预加载完成")]
    [InlineData("登录完成可以进入游戏")]
    [InlineData("当前场景 LoadScene")]
    [InlineData("表加载完成")]
    public void TheGameCanBeRestartedWhileItLoads(string stage)
    {
        GameStart.Begin();
        run.FrameUntil(() => run.Logged.Exists(line => line.EndsWith(stage, StringComparison.Ordinal)));
        run.Frame(5);
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        run.FrameUntil(() => run.Logged.Exists(static line => line.EndsWith("客户端逻辑退出完成，开始释放资源", StringComparison.Ordinal)));
        ComeHome();
        run.Frame(120);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void LosingTheFocusPausesAndSavesOnlyInsideTheGame()
    {
        GameStart.Begin();
        ComeHome();
        var told = new List<object?>();
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, args => told.Add(args![0]));
        UserDataPrefs.SetString("ship", "Falcon");
        Tell(InputKind.Focus, false);
        Tell(InputKind.Focus, true);
        Assert.Equal([true, false], told);
        Assert.Contains("Falcon", Saved());

        // A match against another player can't be paused, even if the player went to another window before it began.
        Tell(InputKind.Focus, false);
        StageConstData.Rules = BattleModes.Of(BattleMode.Pvp);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        run.Frame();
        Assert.Equal([true, false, true, false], told);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        told.Clear();
        Tell(InputKind.Focus, true);
        Tell(InputKind.Focus, false);
        Tell(InputKind.Focus, true);
        Assert.Empty(told);
        Tell(InputKind.Focus, false);
        Tell(InputKind.Pause, true);
        Assert.Equal([true], told);
        Tell(InputKind.Pause, false);
        Tell(InputKind.Focus, true);
        Assert.Equal([true, false], told);

        GlobalConstData.ForceSetBattleStatus(BattleEnum.Home);
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, static _ => throw new InvalidOperationException("A listener failed."));
        UserDataPrefs.SetString("ship", "Kestrel");
        Tell(InputKind.Focus, false);
        Assert.Contains("Kestrel", Saved());

        MineGameMain.EnterGame = false;
        told.Clear();
        UserDataPrefs.SetString("ship", "Heron");
        Tell(InputKind.Focus, true);
        Tell(InputKind.Focus, false);
        Assert.Empty(told);
        Assert.Contains("Kestrel", Saved());
        Runtime.Current.Quit();
        Assert.Contains("Heron", Saved());

        void Tell(InputKind kind, bool isOn) => run.Frame(1, new InputEvent(kind, IsOn: isOn));

        static string Saved() => File.ReadAllText(GamePath.Instance.UserDataPath + GameConst.UserDataFileName);
    }

    [Theory]
    [InlineData(0, 11)]
    [InlineData(1, 0)]
    public void ANewPlayerBeginsWithABattle(int firstPlay, int expected)
    {
        var target = -1;
        PavikMainControl.I.StartPavikInit(found => target = found);
        run.FrameUntil(() =>
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            return target >= 0;
        });
        PlayDataControl.I.SetData("FirstPlayGame", firstPlay);
        PavikMainControl.I.CheckNeedFirstBattle();
        Assert.Equal(expected, target);
        Assert.Equal(1, PlayDataControl.I.GetData("FirstPlayGame"));
    }

    [Fact]
    public void GameStartEntryNeedsAnIGameStart()
    {
        var owner = new SceneObject("boot");
        owner.AddComponent<GameStartEntry>();
        run.Frame(5);
        Assert.Contains("游戏启动失败，缺少游戏启动入口脚本", Assert.Single(run.Errors));
        Assert.Null(FerroxEntry.HaveModule<VersionMondule>());

        EmptyGame.Boot();
        run.FrameUntil(static () => GameBoot.EnterGame);
        Assert.Single(run.Errors);
    }

    private void ComeHome()
    {
        var isHome = false;
        run.FrameUntil(static () => MineGameMain.EnterGame);
        MsgDispatcher.AddEventListener("LoadHome", _ => isHome = true);
        run.FrameUntil(() => isHome);
        Assert.Equal("Home", Runtime.Current.Scenes.Active.Name);
    }

    private List<string> StagesTold()
    {
        var told = run.Logged.SelectMany(line => Stages.Where(stage => line.EndsWith(stage, StringComparison.Ordinal))).ToList();
        run.Logged.Clear();
        return told;
    }

    // Lists the objects that outlive scenes, and the modules.
    private static string WhatLasts() => string.Join(' ', Runtime.Current.Scenes.Persistent.Roots.Select(root => root.Name).Order())
        + " | " + string.Join(' ', FerroxEntry.GetAllModule().Select(module => module.GetType().Name));
}
