/*
 * Fills the log with 10,000 lines, switches on the columns and collapsing, and returns an action
 * that scrolls and then runs one frame. The idle and the scrolling variant differ only in the
 * callback that moves the list. LogPanel hosts the window in the scene and passes creation, frame
 * updates and drawing on to it.
 */
using CommonGameModule.Debugger;

namespace Pavik.Bench;

/// <summary>Measures the console's log over the whole screen, with everything switched on that it can show of a line.</summary>
internal static class LogBenchmark
{
    private const int LineCount = 10_000;
    private const int LinesPerFrame = 500;

    public static Action PrepareIdle() => Prepare(static _ => { });

    /// <summary>Scrolls by a row in each frame, and begins again at the end.</summary>
    public static Action PrepareScrolling()
        => Prepare(static list => list.ScrollPosition = (list.ScrollPosition + list.RowHeight) % (list.RowHeight * (LineCount - 100)));

    private static Action Prepare(Action<LogList> scroll)
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1, ContentFolder = Path.Combine(AppContext.BaseDirectory, "content") });
        var window = new SceneObject("log").AddComponent<LogPanel>().Window;
        for (var i = 0; i < LineCount; i++)
        {
            // Each tenth line is a warning, 1,000 in all. The number in the text keeps all lines
            // different, so collapsing finds no equal ones.
            if (i % 10 == 0)
                Log.Warning($"[10:00:00-{i}] <color=#F1EB0C>[GameTAG1:]</color> Something takes longer than it should.");
            else
                Log.Info($"[10:00:00-{i}] <color=#F1EB0C>[GameTAG1:]</color> Something has been loaded.");
            if (i % LinesPerFrame == 0)
                runtime.RunFrame([]);
        }

        var settings = window.Settings;
        foreach (var column in (ReporterSwitch[])[settings.ShowTime, settings.ShowScene, settings.ShowMemory, settings.ShowFps, settings.Collapse])
            column.IsOn = true;
        // Comes after the switches and the lines, so that the filter works with both.
        window.LogList.FilterLogs();
        return () =>
        {
            scroll(window.LogList);
            runtime.RunFrame([]);
            // A shorter list would make the measurement look better than it is, so it stops here.
            if (window.LogList.Lines.Count < LineCount)
                throw new InvalidOperationException($"The log has only {window.LogList.Lines.Count} lines.");
        };
    }

    private sealed class LogPanel : Component
    {
        public ReporterWindow Window { get; } = new() { size = new Vector2(40) };

        protected internal override void OnCreated()
        {
            Window.Initialize([]);
            Window.OnEnter();
        }

        protected internal override void OnFrame() => Window.OnUpdate(Time.Delta, Time.UnscaledDelta);

        protected internal override void OnGui()
        {
            using (Gui.BeginWindow(0, new Rect(0, 0, Screen.Width, Screen.Height), "log"))
                Window.OnDraw();
        }
    }
}
