/*
 * Runs the game's loads from start to finish and checks the event that ends each one, the scene,
 * the windows, the memory and the list of things to load. Most tests call GameStart.Begin, wait
 * with AwaitEvent until home is reached, set the stage data and then start the load in question.
 * Options such as IsHeadless take effect through Restart, and the test services are installed
 * after it. The later tests examine single parts: the preload list, the step count, a load that
 * hangs and the loading bar.
 */
using System.Runtime.CompilerServices;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LoadingTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(-1, "LoadHome", MineGameModel.None)]
    [InlineData(3, "LoadHome", MineGameModel.None)]
    [InlineData(11, "Model1Start", MineGameModel.LevelModel)]
    [InlineData(15, "ModelTrial", MineGameModel.LevelModel)]
    [InlineData(18, "Model18Start", MineGameModel.Customize)]
    [InlineData(141, "RougeModelControl", MineGameModel.None)]
    public void EveryLoadEndsWithItsEventDespiteMissingContent(int loadType, string expected, MineGameModel model)
    {
        GameStart.Begin();
        AwaitEvent("LoadHome");
        // A load type without battle rules of its own, such as -1, falls back to BattleModes.None.
        StageConstData.Rules = BattleModes.FindRules((BattleMode)loadType) ?? BattleModes.None;
        // The ship number 0 and the enemy team 7 stand for content that can't be found; the load
        // has to get past them.
        StageConstData.AllShipIDs = [50101, 0];
        StageConstData.C_Stage = new Stage { SceneName = "Home", enemyTeamIDs = [new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = 7 }] }] };
        game.RunFrames(30);
        LoadingControl.Instance.StartNormalLoading(loadType);
        AwaitEvent(expected);
        Assert.Equal(model, AppSetting.mineGameModel);
        Assert.Equal(0, LoadingControl.Instance.GetProgress());
        // The loading window must be gone and the progress back at 0, or the next load would begin
        // with leftovers.
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI("NormalLoadingUI"));
    }

    [Theory]
    [InlineData(0, "LoadHome")]
    [InlineData(11, "Model1Start")]
    public void ALoadReleasesItsTemporaryMemory(int loadType, string expected)
    {
        game.Options = game.Options with { IsHeadless = false };
        game.Restart();
        TestBundleServices.Install();
        GameStart.Begin();
        AwaitEvent("LoadHome");
        StageConstData.C_Stage = new Stage { SceneName = "Home" };
        var isOver = false;
        MsgDispatcher.AddEventListener(expected, _ => isOver = true);
        LoadingControl.Instance.StartNormalLoading(loadType);
        // The second half is never true. It allocates 10 MB at each check until the load is over,
        // so that the collector has much to clean up during the load.
        game.RunUntil(() => isOver || new byte[10_000_000].Length == 0);
        var memory = GC.GetGCMemoryInfo(GCKind.FullBlocking);
        // After the last blocking full collection, the process may hold at most 8 MB more than the
        // heap uses. That is less than one of the arrays above, so room kept for them would show.
        Assert.InRange(memory.TotalCommittedBytes, 0, memory.HeapSizeBytes + 8_000_000);
    }

    [Fact]
    public void TheRuntimeReportsWhetherTheGameIsLoading()
    {
        Assert.True(Runtime.Current.IsLoading);
        GameStart.Begin();
        // Home can be loaded in two ways. Each round first waits for home, so the second also
        // proves that the load begun by the first comes to an end.
        foreach (var loadHome in (Action[])[static () => LoadingControl.Instance.StartNormalLoading(0), LoadingControl.Instance.StartEnterGame])
        {
            game.RunUntilHome();
            Assert.False(Runtime.Current.IsLoading);
            loadHome();
            Assert.True(Runtime.Current.IsLoading);
        }
    }

    [Fact]
    public void TitleTexturesAreFreedDuringTheFirstBattle()
    {
        game.Options = game.Options with { IsHeadless = false };
        game.Restart();
        TestBundleServices.Install();
        // Sends a new player straight into the first battle, so that the title's textures are
        // still loaded when it begins.
        PavikMainControl.NewPlayersBeginAtHome = false;
        GameStart.Begin();
        AwaitEvent("Model1Start");
        var before = MeasureTextureBytesAfter(seconds: 3);
        // The lower bound of 1 keeps the test from passing when the tracker finds no textures at
        // all.
        Assert.InRange(MeasureTextureBytesAfter(seconds: 2), 1, before - 20_000_000);

        // This is a separate method, because the textures that it finds stay in memory until it returns.
        [MethodImpl(MethodImplOptions.NoInlining)]
        long MeasureTextureBytesAfter(int seconds)
        {
            game.RunFrames(seconds * 60);
            GC.Collect();
            return Runtime.Current.GpuTextureTracker.FindLiveTextures().Sum(LoadedObjects.GetSizeInBytes);
        }
    }

    [Fact]
    public void ABattleWithoutItsSceneLeadsHome()
    {
        GameStart.Begin();
        AwaitEvent("LoadHome");
        StageConstData.C_Stage = new Stage { SceneName = "Gone" };
        LoadingControl.Instance.StartNormalLoading(11);
        // AwaitEvent adds a new listener, so the earlier arrival at home doesn't count; the failed
        // battle has to raise the event again.
        AwaitEvent("LoadHome");
        Assert.Equal("Home", Runtime.Current.Scenes.ActiveScene.Name);
        Assert.Contains(game.Errors, static line => line.Contains("'Gone'", StringComparison.Ordinal));
    }

    [Fact]
    public void ANewPlayersFirstBattleStartsWithoutErrors()
    {
        GameStart.Begin();
        AwaitEvent("LoadHome");
        // Makes the player count as new at the next start. Quit and Restart then carry the value
        // into a second session, which begins with the battle.
        PlayDataControl.I.SetData("FirstPlayGame", 0);
        Runtime.Current.Quit();
        game.Restart();
        TestBundleServices.Install();
        GameStart.Begin();
        var windows = FerroxEntry.GetModule<UIModule>();
        game.RunUntil(() => windows.GetUI("BattleWarningUI") is { isInstance: true });
        var sight = windows._GetUINode("UIWindow")!.GetComponent<CanvasGroup>()!;
        Assert.Equal(0, sight.Alpha);
        // Held from here on because the window can't be looked up once it has closed, yet its text
        // must be checked at the end.
        var words = windows.GetUI("EnterGameUI")!.gameObject;
        AwaitEvent("Model1Start");
        Assert.Equal(StageConstData.C_Stage!.SceneName, Runtime.Current.Scenes.ActiveScene.Name);
        Assert.Null(windows.GetUI("EnterGameUI"));
        // When the battle's windows become visible, the opening text must be gone or fully
        // transparent, so that the two never overlap.
        game.RunUntil(() => sight.Alpha > 0);
        Assert.False(words.IsAlive() && words.GetComponent<CanvasGroup>()!.Alpha > 0);
        // The first battle counts for tasks such as flying ten missions.
        Assert.Equal(1, PlayDataControl.I.GetData("P_Mission_Play_Count"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void BattleNeedsListsEachShipEnemyAndEffectOnce()
    {
        EnemyTeamDictionary.Instance.TempInit("""{"id":1,"enemyIDs":[5,5,6,404]}""");
        EnemyConfigDictionary.Instance.TempInit("""{"id":5,"Prefab":"Wasp","DeathAnimation":"Sparks"}""");
        EnemyConfigDictionary.Instance.TempInit("""{"id":6,"Prefab":"Wasp"}""");
        PlayerShipDictionary.Instance.TempInit("""{"id":50201}""");
        var wave = new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = 1 }, new ChildWave { EnemyTeamID = 2 }] };
        // The drop entry 950201 stands for ship 50201, which has a table row. 95020 and 950999 add
        // no ship.
        var stage = new Stage { enemyTeamIDs = [wave], LoadingFighter = 50301, dropinfos = ["1-950201-1;3-95020", "950999-1"] };
        var preloadList = new BattlePreloadList(stage, [50101]);
        Assert.Equal([50101, 50301, 50201], preloadList.ShipIDs);
        // Enemy 5 occurs twice and enemy 6 uses the same prefab, so one template is left. Enemy
        // 404 and team 2 don't exist and are logged without stopping the list.
        Assert.Equal(["Wasp"], preloadList.EnemyTemplates);
        Assert.Equal(["Sparks"], preloadList.DeathEffectPaths);
        Assert.Contains("404 不存在", game.Errors);
        Assert.Contains("存在空的怪物组：2", game.Errors);
    }

    [Fact]
    public void TheStepCountIncludesEverythingToLoad()
    {
        PreloadAssetsDictionary.Instance.TempInit("""{"id":1,"path":"Bullet/Slug"}""");
        EnemyTeamDictionary.Instance.TempInit("""{"id":1,"enemyIDs":[5]}""");
        EnemyConfigDictionary.Instance.TempInit("""{"id":5,"Prefab":"Wasp","DeathAnimation":"Sparks"}""");
        StageConstData.AllShipIDs = [50101, 50201];
        var battle = new Loader_NormalBattle(
            BattleModes.None,
            new Stage { enemyTeamIDs = [new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = 1 }] }] });
        var preloaded = PreloadAssetsDictionary.GetParamList().Count;
        Assert.Equal(20 + preloaded, new Loader_Home().StepCount);
        // Two ships at five steps each give 5 * 2, and the one enemy template and one death effect
        // give 1 + 1. The table sizes are read, not written as numbers, so rows from elsewhere
        // don't break the sum.
        Assert.Equal(19 + (5 * 2) + preloaded + 1 + 1 + WarnlineDictionary.GetParamList().Count, battle.StepCount);
    }

    [Fact]
    public void AStuckLoadLogsItsUnfinishedSteps()
    {
        var load = new StuckLoad();
        // 9.5 seconds is just short of the 10 after which a load counts as stuck.
        game.RunFrames((9 * 60) + 30);
        Assert.DoesNotContain(game.LogLines, IsStuckLoadWarning);
        // Almost 30 seconds have passed by the end of this, but a single warning is expected, not
        // one for every 10 seconds.
        game.RunFrames(20 * 60);
        // The storm is not listed: a step that throws counts as finished and doesn't hold up the
        // load.
        Assert.EndsWith("waiting for the cargo, the crew.", Assert.Single(game.LogLines, IsStuckLoadWarning));
        Assert.False(load.IsOver);
        load.FinishCargo!();
        // A step that reports its end twice must count once, or it would stand in for the crew and
        // end the load too early.
        load.FinishCargo();
        Assert.False(load.IsOver);
        load.FinishCrew!();
        // The steps behind the barrier don't run inside the callback but in the next frame.
        Assert.False(load.IsOver);
        game.RunFrames();
        Assert.True(load.IsOver);

        static bool IsStuckLoadWarning(string line) => line.StartsWith("StuckLoad has made no progress for 10 s", StringComparison.Ordinal);
    }

    [Fact]
    public void TheLoadingBarMovesWithoutReportedProgress()
    {
        var shown = new SceneObject("window", hasRect: true).AddComponent<LoadingComponent>();
        shown.IsNormal = false;
        shown.LoadProgressText = new SceneObject("number", hasRect: true).AddComponent<Text>();
        shown.Slider = new SceneObject("bar", hasRect: true).AddComponent<Image>();
        shown.StartLoad();
        Assert.Equal("0%", shown.LoadProgressText.Content);
        game.RunFrames(601);
        // After about 10 seconds the bar shows 50%, and after about 30 it shows 75%. Both fit t /
        // (t + 10): 10 / 20 and 30 / 40. Such a bar slows down but never reaches the end by
        // itself.
        Assert.Equal("50%", shown.LoadProgressText.Content);
        game.RunFrames(1200);
        Assert.Equal(("75%", 0.75f), (shown.LoadProgressText.Content, shown.Slider.FillAmount));
    }

    /// <summary>
    /// Runs frames until the named event is raised. The listener is added after the call that
    /// starts a load, so this works only for events that come in a later frame.
    /// </summary>
    private void AwaitEvent(string name)
    {
        var isHeard = false;
        // The start of the game removes all earlier listeners, so this one is added after it.
        game.RunUntil(static () => MineGameMain.EnterGame);
        MsgDispatcher.AddEventListener(name, _ => isHeard = true);
        game.RunUntil(() => isHeard);
    }

    private sealed class StuckLoad : LoaderBase
    {
        /// <summary>
        /// Loading starts in the constructor, so a test has only to run frames afterwards.
        /// </summary>
        public StuckLoad() => StartLoading();

        public Action? FinishCargo { get; private set; }

        public Action? FinishCrew { get; private set; }

        public bool IsOver { get; private set; }

        protected override void AddSteps()
        {
            AddStep("the ship", static () => { });
            // The step keeps its callback for the test to call, and so stays unfinished until
            // then.
            AddStep("the cargo", done => FinishCargo = done);
            AddStep("a storm", static () => throw new InvalidOperationException("Thunder."));
            AddStep("the crew", done => FinishCrew = done);
            AddBarrier();
            AddStep("the start", static () => { });
        }

        protected override void Finish() => IsOver = true;
    }
}
