using CommonGameModule.Debugger;

namespace Pavik.Game.Tests;

public sealed class DebuggerSystemTests : IDisposable
{
    private const string WarningToastCall = "showToast(警告！，正式包开了非正式模式)";

    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void PlayersGetTheConsoleOnlyIfThePlatformAllowsTheTestMode()
    {
        run.Platform.Answers["isDebugVersion"] = false;
        VexaSDKManager.InitSDK();
        var console = CreateConsole();
        DebugCostomControl.AddFunction("one", static _ => { });
        console.RegisterDebuggerWindow("Mine", new NoteWindow("waits"));
        console.RegisterDebuggerWindow("Mine", new NoteWindow("comes too late"));
        foreach (var args in (object?[]?[])[null, [], [0], [1]])
            MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, args);
        run.RunFrames(2);
        Assert.Equal((false, false, 0), (console.ActiveWindow, console.Enabled, Runtime.Current.Gui.VisibleNodes.Count));
        Assert.Null(console.GetDebuggerWindow("Mine"));

        var isTold = false;
        MsgDispatcher.AddEventListener(GlobalEventType.GMWindowShow, _ => isTold = true);
        run.Platform.Answers["isSupportLogStatic"] = true;
        for (var i = 0; i < 2; i++)
            MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Equal((true, "waits"), (isTold, console.GetDebuggerWindow("Mine")?.ToString()));
        Assert.Null(console.GetDebuggerWindow("GM"));
        Assert.Single(run.Platform.Calls, WarningToastCall);
        Assert.Single(run.Platform.Calls, static call => call.Contains("gmtool_open"));
        run.PressPanelButton("FPS");
        Assert.True(console.ShowFullWindow);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADesktopShowsTheConsoleOnlyToDevelopers(bool isForDevelopers)
    {
        NativeBridge.Current = new DesktopBridge();
        DesktopBridge.IsDeveloperMode = isForDevelopers;
        var console = CreateConsole();
        MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Equal(isForDevelopers, console.ActiveWindow);
    }

    [Fact]
    public void OneConsoleSurvivesAllGamesAndHearsTheirMessages()
    {
        var console = CreateConsole();
        _ = new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        run.RunFrames();
        Assert.Same(console, Assert.Single(Runtime.Current.Scenes.FindComponents<DebuggerSystem>()));
        MsgDispatcher.ClearEvent();
        VexaSDKManager.InitSDK();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        run.RunFrames();
        run.LogLines.Clear();
        MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Single(run.LogLines, "收到消息改变APP测试模式:1");
        Assert.True(console.IsAlive());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void SceneChangesKeepTheLogAndQuittingDoesNotSaveItsSettings()
    {
        var log = (ReporterWindow)CreateConsole().GetDebuggerWindow("游戏日志")!;
        log.Settings.ClearOnNewSceneLoaded.IsOn = true;
        Log.Warning("fuel is low");
        run.RunFrames();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        run.RunFrames(2);
        Assert.Contains(log.LogStore.Logs, static line => line.Condition == "fuel is low");
        Runtime.Current.Quit();
        Assert.Equal(-1, Preferences.GetInt("Reporter_clearOnNewSceneLoaded", -1));
    }

    [Fact]
    public void TheFunctionsTabEndsWithItsGameWhileTheConsoleStaysOpen()
    {
        var console = CreateConsole();
        console.RegisterDebuggerWindow("Mine", new NoteWindow("stays"));
        var got = new List<string>();
        DebugCostomControl.AddFunction("same", got.Add);
        DebugCostomControl.AddFunction("again", got.Add);
        DebugCostomControl.AddFunction("same", text => got.Add(text + "!"));
        DebugCostomControl.AddFunction("fails", static text => throw new InvalidOperationException("no " + text));
        DebugCostomControl.SetFunName(got.Add, "first");
        Assert.Equal("当前已经注册过 Add", Assert.Single(run.Errors));

        run.PressPanelButton("FPS");
        run.PressPanelButton("GM");
        // Removes the error about the missing pictures of the log, because this test has no packed content.
        run.Errors.Clear();
        run.PressPanelButton("first");
        run.TypeOnPanel("two words");
        run.PressPanelButton("same");
        run.PressPanelButton("fails");
        Assert.Equal(["1", "two words!"], got);
        Assert.EndsWith("no two words", Assert.Single(run.Errors));

        MsgDispatcher.SendMessage(GlobalEventType.ExitGame);
        run.RunFrames(2);
        Assert.True(console.ShowFullWindow);
        DebugCostomControl.AddFunction("new", static _ => { });
        run.PressPanelButton("GM");
        Assert.Equal(["<b>GM</b>", "<b>关闭</b>", "new"], run.ReadPanelButtons().TakeLast(3));
        run.PressPanelButton("关闭");
        Assert.False(console.ShowFullWindow);
    }

    [Fact]
    public void TheConsoleIconCanBeDraggedButStaysOnTheScreen()
    {
        var console = CreateConsole();
        run.RunFrames();
        Drag(new Vector2(60, 490), new Vector2(260, 590));
        Assert.Equal(new Vector2(210, 580), console.IconRect.Min);
        Drag(new Vector2(260, 590), new Vector2(5000, -900));
        Assert.Equal(new Vector2(Screen.Width - 50, 0), console.IconRect.Min);
        Assert.False(console.ShowFullWindow);

        void Drag(Vector2 from, Vector2 to)
        {
            run.RunFrames(1, new InputEvent(InputKind.Down, from));
            run.RunFrames(1, new InputEvent(InputKind.Move, to));
            run.RunFrames(1, new InputEvent(InputKind.Up));
        }
    }

    [Fact]
    public void TheIdleConsoleIconAllocatesNoMemory()
    {
        CreateConsole();
        run.RunFrames(60);
        Assert.Contains(0, Enumerable.Range(0, 20).Select(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            run.RunFrames();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }).ToList());
    }

    [Fact]
    public void TheFrameRateIsMeasuredAnewAtEachInterval()
    {
        var counter = new FpsCounter(0.5f);
        counter.Update(0.1f);
        Assert.Equal(10, counter.CurrentFps);
        for (var i = 0; i < 4; i++)
            counter.Update(0.125f);
        Assert.Equal(8, counter.CurrentFps);
        counter.UpdateInterval = 0;
        Assert.EndsWith("FpsCounter:Update interval is invalid.", Assert.Single(run.Errors));
        Assert.Equal((0.5f, 8), (counter.UpdateInterval, counter.CurrentFps));
        counter.UpdateInterval = 1;
        Assert.Equal(0, counter.CurrentFps);
    }

    private DebuggerSystem CreateConsole()
    {
        var console = new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        run.RunFrames();
        // Gives the log empty pictures, because this test has no content.
        (console.GetDebuggerWindow("游戏日志") as ReporterWindow)?.images = new Images();
        return console;
    }

    private sealed class NoteWindow(string text) : IDebuggerWindow
    {
        public void Initialize(object[] args) { }

        public void Shutdown() { }

        public void OnEnter() { }

        public void OnLeave() { }

        public void OnUpdate(float elapsed, float realElapsed) { }

        public void OnDraw() => Gui.Label(text);

        public override string ToString() => text;
    }
}
