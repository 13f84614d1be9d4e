using System.Text;

namespace CommonGameModule.Debugger;

/// <summary>The log window of the console. It shows every line of the engine's log, with data about the frame in which the line was written.</summary>
[TemplateRecord]
public sealed class ReporterWindow : ScrollableDebuggerWindowBase
{
    private const string LogFileName = "logs.txt";
    private const string ImagesPath = "Console/LogImages";
    private const float BytesPerMegabyte = 1024 * 1024;

    /// <summary>The basic size of the window's parts. A row has this height, and a button is twice as large.</summary>
    public Vector2 size = new(21.5f);

    /// <summary>How much memory the log lines may take, in MB.</summary>
    public float maxSize = 20;

    /// <summary>The window's pictures. Null means those that the game's content has for this window.</summary>
    public Images? images;

    private readonly FrameRateMeter frameRateMeter = new();
    private readonly SceneNameIndex scenes = new();
    private readonly List<LogLine> arrivedLines = [];
    private LogQueue? logQueue;
    private ReporterPage? page;

    public ReporterWindow() => LogList = new LogList(LogStore, Settings);

    public LogStore LogStore { get; } = new();

    public ReporterSettings Settings { get; } = new();

    public LogList LogList { get; }

    /// <summary>Whether the window is being shown.</summary>
    public bool show { get; private set; }

    /// <summary>How many errors there have been since the log was emptied last.</summary>
    public int numOfLogsError => LogStore.Counts.ErrorCount;

    internal string FpsText => frameRateMeter.Text;

    internal string CurrentSceneName => scenes.CurrentSceneName;

    /// <summary>The size of the managed heap in MB.</summary>
    internal float ManagedHeapMegabytes { get; private set; }

    /// <summary>Starts to collect every log line with its call stack, which makes logging a line take 0.01 ms longer.</summary>
    public override void Initialize(object[] args)
    {
        if (logQueue is not null)
            return;
        Settings.Load();
        logQueue = new LogQueue();
        logQueue.StartCapturing();
    }

    /// <summary>Saves the settings, and stops collecting log lines.</summary>
    public override void Shutdown()
    {
        logQueue?.StopCapturing();
        logQueue = null;
        Settings.Save();
        Preferences.Set("Reporter_show", show ? 1 : 0);
        Preferences.Set("Reporter_size", size.X);
        Preferences.Save();
    }

    public override void OnEnter()
    {
        Log.Info("EnterReporter");
        show = true;
        if (page is null && (images ?? PackedAssets.Load<Images>(ImagesPath)) is { } loaded)
            page = new ReporterPage(this, loaded, scenes);
    }

    public override void OnLeave() => show = false;

    public override void OnUpdate(float elapsed, float realElapsed)
    {
        scenes.SetCurrentScene(Runtime.Current.Scenes.ActiveScene);
        ManagedHeapMegabytes = GC.GetTotalMemory(forceFullCollection: false) / BytesPerMegabyte;
        // Called twice, because a full store empties itself and logs this. The second call stores that new log line.
        StoreArrivedLines();
        StoreArrivedLines();
        frameRateMeter.Update(Time.RealSeconds);
    }

    public void Clear()
    {
        LogStore.Clear();
        LogList.Clear();
    }

    /// <summary>Writes all lines into a file among the saved data, whatever the filter hides.</summary>
    public void SaveLogs()
    {
        Log.Info($"Saving logs to {Runtime.Current.Options.DataFolder}/{LogFileName}");
        var text = new StringBuilder();
        foreach (var line in LogStore.Logs)
            text.Append(line.LevelName).Append('\n').Append(line.Condition).Append('\n').AppendLine(line.Stacktrace);
        DataFiles.Write(LogFileName, Encoding.UTF8.GetBytes(text.ToString()));
    }

    public void CopySelectedLog() => Clipboard.Text = LogList.SelectedLog is { } line
        ? line.Condition + Environment.NewLine + Environment.NewLine + line.Stacktrace
        : "No log selected";

    protected override void DrawWindowContent()
    {
        // The page fills the space that is left in the window. Its size comes from the last frame, so the first frame shows no page.
        Gui.FlexibleSpace();
        var room = Gui.LastControlArea;
        var skin = Gui.Skin;
        if (show && Settings.CurrentView == ReportView.Logs && room.Height > 0)
            page?.Draw(new Vector2(room.Width + skin.VerticalScrollBarWidth, room.Height));
        Gui.Skin = skin;
    }

    private void StoreArrivedLines()
    {
        logQueue?.DrainTo(arrivedLines);
        if (arrivedLines.Count == 0)
            return;
        var sample = new Sample(Time.RealSeconds, scenes.CurrentSceneNumber, ManagedHeapMegabytes, frameRateMeter.Fps, frameRateMeter.Text);
        foreach (var line in arrivedLines)
        {
            if (LogStore.AddLog(line, sample, maxSize))
                LogList.AddIfPassesFilter(line);
            else
                LogList.Clear();
        }

        arrivedLines.Clear();
    }
}
