namespace CommonGameModule.Debugger;

/// <summary>The lines that pass the filter, how far they are scrolled, and the one that was chosen.</summary>
public sealed class LogList(LogStore store, ReporterSettings settings)
{
    private readonly List<LogLine> currentLog = [];

    // It stays at its end while new lines come.
    private bool isAtEnd = true;

    public IReadOnlyList<LogLine> Lines => currentLog;

    /// <summary>Also while the filter hides it.</summary>
    public LogLine? SelectedLog { get; set; }

    /// <summary>Of the list's upper edge, in the same unit as a row's height.</summary>
    public float Position
    {
        get => isAtEnd ? LastPosition : Math.Min(field, LastPosition);
        set
        {
            field = value;
            isAtEnd = value > LastPosition - 1;
        }
    }

    public float RowHeight { get; set; } = 1;

    /// <summary>What can be seen at once.</summary>
    public float Height { get; set; }

    /// <summary>The first row in view.</summary>
    public int StartIndex => Math.Clamp((int)(Position / RowHeight), 0, currentLog.Count);

    private float LastPosition => Math.Max(0, currentLog.Count * RowHeight - Height);

    public void Add(LogLine line)
    {
        if (settings.Passes(line))
            currentLog.Add(line);
    }

    public void Clear()
    {
        currentLog.Clear();
        SelectedLog = null;
    }

    /// <summary>Chooses all lines anew, and shows the selected one, or the first like it.</summary>
    public void FilterLogs()
    {
        currentLog.Clear();
        currentLog.AddRange(store.Logs.Where(settings.Passes));
        if (SelectedLog is null)
            return;
        var place = currentLog.IndexOf(SelectedLog);
        if (place < 0)
            place = currentLog.IndexOf(store.FindFirst(SelectedLog));
        if (place >= 0)
            Position = place * RowHeight;
    }
}
