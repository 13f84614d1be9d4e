/*
 * Tests the log window from the arrival of a line to its display, saving and copying. The
 * constructor initialises the window before anything is logged, and the tests call UpdateWindow
 * after logging, before they read the results. LogStore keeps the lines and their counts, while
 * LogList holds those that pass the settings' filters, which ShownTexts reads anew on each use.
 */
using CommonGameModule.Debugger;

namespace Pavik.Game.Tests;

public sealed class ReporterTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly ReporterWindow window = new();

    public ReporterTests() => window.Initialize([]);

    private IEnumerable<string> ShownTexts => window.LogList.Lines.Select(static line => line.Condition);

    public void Dispose()
    {
        // Runs while the game still exists, because Shutdown saves the settings. One test has
        // already called it by then, so a second call must do no harm.
        window.Shutdown();
        game.Dispose();
    }

    [Fact]
    public void LinesAreCountedAndFiltered()
    {
        for (var i = 0; i < 3; i++)
            Log.Warning("fuel is low");
        Log.Info("Terror in the harbour");
        Log.Exception(new InvalidOperationException("no harbour"), "Terrace");
        UpdateWindow();
        Assert.Equal((1, 3, 1), GetCounts(window.LogStore.Counts));
        Assert.Equal((1, 1, 1), GetCounts(window.LogStore.CollapsedCounts));
        // All five lines are listed and sampled, but the three equal warnings share one entry in
        // Logs, whose Count is 3.
        Assert.Equal((5, 5, 3), (window.LogList.Lines.Count, window.LogStore.Samples.Count, window.LogStore.Logs[0].Count));
        // The stack trace must begin with the method that logged, not with the logger's own
        // frames.
        Assert.Contains(nameof(LinesAreCountedAndFiltered), window.LogStore.Logs[0].Stacktrace.Split('\n')[0]);

        window.Settings.Collapse.IsOn = true;
        window.LogList.SelectedLog = window.LogStore.Logs[2];
        window.LogList.FilterLogs();
        Assert.Equal(["fuel is low", "Terror in the harbour", "Terrace: InvalidOperationException: no harbour"], ShownTexts);

        (window.Settings.ShowError.IsOn, window.Settings.FilterText) = (false, "TERR");
        // These lines arrive after the filter is set. "interrupted" contains "terr" and stays,
        // "calm" fails the text, and "Terror again" is hidden as an error.
        Log.Info("interrupted");
        Log.Info("calm");
        Log.Error("Terror again");
        window.LogList.FilterLogs();
        UpdateWindow();
        Assert.Equal(["Terror in the harbour", "interrupted"], ShownTexts);
        // Hidden errors still count: the exception and "Terror again". The selected line also
        // survives being filtered out.
        Assert.Equal(2, window.numOfLogsError);
        Assert.Same(window.LogStore.Logs[2], window.LogList.SelectedLog);
    }

    [Theory]
    [InlineData(20, 21_000_000)]
    [InlineData(0, 600_000)]
    public void AFullLogIsEmptiedAndSaysSoOnce(float budget, int length)
    {
        window.maxSize = budget;
        Log.Error("before");
        UpdateWindow();
        Log.Error(new string('x', length));
        UpdateWindow();
        // A second update must not clear the log again because of its own notice. A budget of 0 is
        // the strictest case.
        UpdateWindow();
        Assert.Equal([$"Memory Usage Reach{budget} mb So It is Cleared"], ShownTexts);
        Assert.Equal((1, 0), (window.LogStore.Samples.Count, window.numOfLogsError));
        Assert.InRange(window.LogStore.TotalMemUsage, 0, 0.1);
    }

    [Fact]
    public void AFloodOfLogLinesKeepsTheLatestLinesInLimitedMemory()
    {
        var before = GC.GetTotalMemory(forceFullCollection: true);
        // Logs 8 * 125,000 = 1,000,000 lines without an update in between, so the limit has to
        // hold while lines are still waiting.
        Parallel.For(0, 8, static thread =>
        {
            for (var i = 0; i < 125_000; i++)
                Pavik.Engine.Log.Info($"line {i} of {thread}");
        });
        Log.Info("the last one");
        // The game's own record of the lines would otherwise count towards the memory measured
        // below.
        game.LogLines.Clear();
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, 0, 100_000_000);
        UpdateWindow();
        Assert.Equal("the last one", ShownTexts.Last());
        Assert.True(ShownTexts.Count() > 10_000);
    }

    [Fact]
    public void AllLinesAreSaved()
    {
        Log.Exception(new InvalidOperationException("b"), "a");
        UpdateWindow();
        // Hides the only line, because saving must write what is stored and not what is shown.
        window.Settings.ShowError.IsOn = false;
        window.LogList.FilterLogs();
        window.SaveLogs();
        var file = Path.Combine(game.DataFolder, "logs.txt");
        Assert.Equal($"Exception\na: InvalidOperationException: b\n{window.LogStore.Logs[0].Stacktrace}{Environment.NewLine}", File.ReadAllText(file));

        File.Delete(file);
        // A folder that is not empty now has the file's name, so writing fails. SaveLogs must log
        // this as one error and not throw.
        Directory.CreateDirectory(Path.Combine(file, "taken"));
        game.Errors.Clear();
        window.SaveLogs();
        Assert.Contains("logs.txt", Assert.Single(game.Errors));
    }

    [Fact]
    public void OnlySomeSettingsAreKept()
    {
        window.Settings.Collapse.IsOn = window.Settings.ShowFps.IsOn = true;
        (window.Settings.ShowLog.IsOn, window.Settings.HasSaveButton.IsOn) = (false, false);
        window.Shutdown();
        var next = new ReporterSettings();
        next.Load();
        // ShowFps and ShowLog come back as they were set, while Collapse and HasSaveButton return
        // to their defaults.
        Assert.Equal((false, true, false, true), (next.Collapse.IsOn, next.ShowFps.IsOn, next.ShowLog.IsOn, next.HasSaveButton.IsOn));
    }

    [Fact]
    public void APersonFindsALineAndCopiesIt()
    {
        ConsolePanel.Show(window);
        window.images = new Images();
        window.OnEnter();
        for (var i = 0; i < 1000; i++)
            Log.Warning($"harbour {i} is closed\nuntil noon");
        UpdateWindow();
        game.RunFrames(3);
        game.PressPanelButton("harbour 999 is closed");
        Assert.Same(window.LogStore.Logs[^1], window.LogList.SelectedLog);

        // The space at the end keeps out lines such as 70 or 712, and the capitals show that case
        // is ignored.
        game.TypeOnPanel("HARBOUR 7 ");
        game.RunFrames(2);
        Assert.Single(window.LogList.Lines);
        game.PressPanelButton("harbour 7 is closed");
        game.PressPanelButton("Copy log");
        // The copy holds the whole text, an empty line and the stack trace, though the button was
        // found by the first line.
        Assert.StartsWith($"harbour 7 is closed\nuntil noon{Environment.NewLine}{Environment.NewLine}Pavik.Game.Tests.", Clipboard.Text);
        window.Clear();
        // Clearing the log must also drop the selection, or the old line would be copied again.
        game.PressPanelButton("Copy log");
        Assert.Equal("No log selected", Clipboard.Text);
    }

    [Fact]
    public void DraggingOffTheFrameGraphCausesNoError()
    {
        window.images = new Images();
        window.Settings.ShowGraph.IsOn = true;
        window.OnEnter();
        // The panel begins at x = 300, so the press at 400 falls inside it and the move to 10
        // leaves it on the left.
        ConsolePanel.Show(window, new Rect(300, 0, 600, Screen.Height));
        Log.Warning("fuel is low");
        UpdateWindow();
        game.RunFrames(3);
        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(400, Screen.Height * 0.85f)));
        game.RunFrames(2, new InputEvent(InputKind.PointerMove, new Vector2(10, Screen.Height * 0.85f)));
        Assert.Empty(game.Errors);
    }

    private static (int Logs, int Warnings, int Errors) GetCounts(LogCounts counts) => (counts.InfoCount, counts.WarningCount, counts.ErrorCount);

    private void UpdateWindow() => window.OnUpdate(0, 0);
}
