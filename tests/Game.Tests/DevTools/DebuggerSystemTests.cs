/*
 * Checks who gets the debugger console, how long it lives and how its parts behave, on a game
 * without packed content. CreateConsole adds the component to a scene object and runs a frame
 * before a test uses it. The platform's answers and the AppChangeTestMode message decide whether
 * the console becomes active. Further tests cover restarts, scene changes, the tab of registered
 * functions, dragging the icon, memory use and the frame counter, with NoteWindow as a simple tab.
 */
using CommonGameModule.Debugger;

namespace Pavik.Game.Tests;

public sealed class DebuggerSystemTests : IDisposable
{
    private const string WarningToastCall = "showToast(警告！，正式包开了非正式模式)";

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void PlayersGetTheConsoleOnlyIfThePlatformAllowsTheTestMode()
    {
        game.Platform.Answers["isDebugVersion"] = false;
        VexaSDKManager.InitSDK();
        var console = CreateConsole();
        DebugCostomControl.AddFunction("one", static _ => { });
        // Windows registered while the console is inactive are kept until it opens. Of two with
        // the same name the first one wins, so "waits" is expected later.
        console.RegisterDebuggerWindow("Mine", new NoteWindow("waits"));
        console.RegisterDebuggerWindow("Mine", new NoteWindow("comes too late"));
        // No argument, an empty list and 0 must leave the console closed, and so must 1 as long as
        // the platform does not support the log.
        foreach (var args in (object?[]?[])[null, [], [0], [1]])
            MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, args);
        game.RunFrames(2);
        Assert.Equal((false, false, 0), (console.ActiveWindow, console.Enabled, Runtime.Current.GuiSystem.VisibleNodes.Count));
        Assert.Null(console.GetDebuggerWindow("Mine"));

        var isTold = false;
        MsgDispatcher.AddEventListener(GlobalEventType.GMWindowShow, _ => isTold = true);
        game.Platform.Answers["isSupportLogStatic"] = true;
        // The message is sent twice, but the toast and the gmtool_open call must happen once, at
        // the change from inactive to active.
        for (var i = 0; i < 2; i++)
            MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Equal((true, "waits"), (isTold, console.GetDebuggerWindow("Mine")?.ToString()));
        Assert.Null(console.GetDebuggerWindow("GM"));
        Assert.Single(game.Platform.Calls, WarningToastCall);
        Assert.Single(game.Platform.Calls, static call => call.Contains("gmtool_open"));
        game.PressPanelButton("FPS");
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
        // The message is the same in both cases, so the developer mode alone decides.
        MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Equal(isForDevelopers, console.ActiveWindow);
    }

    [Fact]
    public void OneConsoleSurvivesAllGamesAndHearsTheirMessages()
    {
        var console = CreateConsole();
        // A second console must remove itself and leave the first one alive.
        _ = new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        game.RunFrames();
        Assert.Same(console, Assert.Single(Runtime.Current.Scenes.FindComponents<DebuggerSystem>()));
        // Clearing the events also removes the console's listeners, yet after InitSDK and a change
        // of scene it must hear the message again, exactly once.
        MsgDispatcher.ClearEvent();
        VexaSDKManager.InitSDK();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        game.RunFrames();
        game.LogLines.Clear();
        MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
        Assert.Single(game.LogLines, "收到消息改变APP测试模式:1");
        Assert.True(console.IsAlive());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void SceneChangesKeepTheLogAndQuittingDoesNotSaveItsSettings()
    {
        var log = (ReporterWindow)CreateConsole().GetDebuggerWindow("游戏日志")!;
        // With this option switched on, the warning must still outlast the opening of the next
        // scene.
        log.Settings.ClearOnNewSceneLoaded.IsOn = true;
        Log.Warning("fuel is low");
        game.RunFrames();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        game.RunFrames(2);
        Assert.Contains(log.LogStore.Logs, static line => line.Condition == "fuel is low");
        Runtime.Current.Quit();
        // The -1 is the value returned for a missing key, so it shows that quitting stored nothing
        // for the option.
        Assert.Equal(-1, Preferences.GetInt("Reporter_clearOnNewSceneLoaded", -1));
    }

    [Fact]
    public void TheFunctionsTabEndsWithItsGameWhileTheConsoleStaysOpen()
    {
        var console = CreateConsole();
        console.RegisterDebuggerWindow("Mine", new NoteWindow("stays"));
        var got = new List<string>();
        // Functions are told apart by their handler and not by their name. "again" brings the same
        // handler as "same" and is refused with an error, while the second "same" has a new
        // handler and is accepted. SetFunName finds the first entry by its handler and renames it
        // to "first".
        DebugCostomControl.AddFunction("same", got.Add);
        DebugCostomControl.AddFunction("again", got.Add);
        DebugCostomControl.AddFunction("same", text => got.Add(text + "!"));
        DebugCostomControl.AddFunction("fails", static text => throw new InvalidOperationException("no " + text));
        DebugCostomControl.SetFunName(got.Add, "first");
        Assert.Equal("当前已经注册过 Add", Assert.Single(game.Errors));

        game.PressPanelButton("FPS");
        game.PressPanelButton("GM");
        // Removes the error about the missing pictures of the log, because this test has no packed content.
        game.Errors.Clear();
        // Pressed before anything is typed, so the function receives the initial text "1".
        game.PressPanelButton("first");
        game.TypeOnPanel("two words");
        game.PressPanelButton("same");
        // The exception of a function must end up as one logged error and not break the console.
        game.PressPanelButton("fails");
        Assert.Equal(["1", "two words!"], got);
        Assert.EndsWith("no two words", Assert.Single(game.Errors));

        // The end of the game removes its functions but not the console, which stays open.
        MsgDispatcher.SendMessage(GlobalEventType.ExitGame);
        game.RunFrames(2);
        Assert.True(console.ShowFullWindow);
        DebugCostomControl.AddFunction("new", static _ => { });
        game.PressPanelButton("GM");
        // The list ends with the one function added since, so the earlier functions are gone.
        Assert.Equal(["<b>GM</b>", "<b>关闭</b>", "new"], game.ReadPanelButtonTexts().TakeLast(3));
        game.PressPanelButton("关闭");
        Assert.False(console.ShowFullWindow);
    }

    [Fact]
    public void TheConsoleIconCanBeDraggedButStaysOnTheScreen()
    {
        var console = CreateConsole();
        game.RunFrames();
        Drag(new Vector2(60, 490), new Vector2(260, 590));
        // At (260, 590) the pointer is (50, 10) away from the icon's corner, which puts the corner
        // at (210, 580).
        Assert.Equal(new Vector2(210, 580), console.IconRect.Min);
        Drag(new Vector2(260, 590), new Vector2(5000, -900));
        // A pointer far outside the screen leaves the icon at the border: its left edge stops 50
        // before the right side, and its lower coordinate at 0.
        Assert.Equal(new Vector2(Screen.Width - 50, 0), console.IconRect.Min);
        // Releasing the pointer after a drag must not count as a press that opens the window.
        Assert.False(console.ShowFullWindow);

        void Drag(Vector2 from, Vector2 to)
        {
            // Press, move and release each get a frame of their own, so that the console sees them
            // one after the other.
            game.RunFrames(1, new InputEvent(InputKind.PointerDown, from));
            game.RunFrames(1, new InputEvent(InputKind.PointerMove, to));
            game.RunFrames(1, new InputEvent(InputKind.PointerUp));
        }
    }

    [Fact]
    public void TheIdleConsoleIconAllocatesNoMemory()
    {
        CreateConsole();
        // The first frames may allocate while things are set up and compiled, so they are not
        // measured.
        game.RunFrames(60);
        // One frame of 20 without an allocation is enough, because occasional allocations by other
        // work on this thread would make a stricter check unreliable. Other threads do not count
        // here.
        Assert.Contains(0, Enumerable.Range(0, 20).Select(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.RunFrames();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }).ToList());
    }

    [Fact]
    public void TheFrameRateIsMeasuredAnewAtEachInterval()
    {
        var counter = new FpsCounter(0.5f);
        // The first update gives a rate at once: one frame in 0.1 seconds makes 10.
        counter.Update(0.1f);
        Assert.Equal(10, counter.CurrentFps);
        // Four frames of 0.125 seconds fill the interval of 0.5 seconds, and 4 / 0.5 makes 8.
        for (var i = 0; i < 4; i++)
            counter.Update(0.125f);
        Assert.Equal(8, counter.CurrentFps);
        // An interval of 0 is refused with an error, and both the old interval and the measured
        // rate stay. A valid new interval resets the rate to 0 until the next measurement.
        counter.UpdateInterval = 0;
        Assert.EndsWith("FpsCounter:Update interval is invalid.", Assert.Single(game.Errors));
        Assert.Equal((0.5f, 8), (counter.UpdateInterval, counter.CurrentFps));
        counter.UpdateInterval = 1;
        Assert.Equal(0, counter.CurrentFps);
    }

    /// <summary>
    /// The frame must run before the log window is looked up. A console that is not active has no
    /// such window, and then the pictures are not set.
    /// </summary>
    private DebuggerSystem CreateConsole()
    {
        var console = new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        game.RunFrames();
        // Gives the log empty pictures, because this test has no content.
        (console.GetDebuggerWindow("游戏日志") as ReporterWindow)?.images = new Images();
        return console;
    }

    /// <summary>
    /// The text serves as the window's identity: ToString returns it, so a test can tell which of
    /// two windows with the same name was kept.
    /// </summary>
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
