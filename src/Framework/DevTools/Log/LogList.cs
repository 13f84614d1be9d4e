namespace CommonGameModule.Debugger;

/// <summary>The lines that pass the filter, how far they are scrolled, and the one that was chosen.</summary>
public sealed class LogList(LogStore store, ReporterSettings settings)
{
    private readonly List<LogLine> currentLog = [];

    public IReadOnlyList<LogLine> Lines => currentLog;

    /// <summary>Also while the filter hides it.</summary>
    public LogLine? SelectedLog { get; set; }

    /// <summary>Of the list's upper edge, in the same unit as a row's height.</summary>
    public float Position { get; set; }

    public float RowHeight { get; set; } = 1;

    /// <summary>What can be seen at once.</summary>
    public float Height { get; set; }

    /// <summary>The first row in view.</summary>
    public int StartIndex => Math.Clamp((int)(Position / RowHeight), 0, currentLog.Count);

    private float LastPosition => Math.Max(0, currentLog.Count * RowHeight - Height);

    /// <summary>A new line; the list stays at its end if it stands there.</summary>
    public void Add(LogLine line)
    {
        if (!settings.Passes(line))
            return;
        var isAtEnd = Position >= LastPosition - RowHeight;
        currentLog.Add(line);
        if (isAtEnd)
            Position = LastPosition;
    }

    public void Clear()
    {
        currentLog.Clear();
        SelectedLog = null;
        Position = 0;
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

    public void Scroll(float distance) => Position = Math.Clamp(Position + distance, 0, LastPosition);
}
