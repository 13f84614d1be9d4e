namespace CommonGameModule.Debugger;

/// <summary>The log lines that pass the filter, the scroll position of their list, and the selected line.</summary>
public sealed class LogList(LogStore store, ReporterSettings settings)
{
    private readonly List<LogLine> currentLog = [];

    // Whether the list is scrolled to its end, where it then stays while new lines come.
    private bool isScrolledToEnd = true;

    public IReadOnlyList<LogLine> Lines => currentLog;

    /// <summary>The selected line. It stays selected while the filter hides it.</summary>
    public LogLine? SelectedLog { get; set; }

    /// <summary>How far the list is scrolled down, in the same unit as a row's height.</summary>
    public float ScrollPosition
    {
        get => isScrolledToEnd ? MaxScrollPosition : Math.Min(field, MaxScrollPosition);
        set
        {
            field = value;
            isScrolledToEnd = value > MaxScrollPosition - 1;
        }
    }

    public float RowHeight { get; set; } = 1;

    /// <summary>The height of the visible part of the list.</summary>
    public float VisibleHeight { get; set; }

    /// <summary>The index of the first visible row.</summary>
    public int FirstVisibleIndex => Math.Clamp((int)(ScrollPosition / RowHeight), 0, currentLog.Count);

    private float MaxScrollPosition => Math.Max(0, currentLog.Count * RowHeight - VisibleHeight);

    public void AddIfPassesFilter(LogLine line)
    {
        if (settings.PassesFilter(line))
            currentLog.Add(line);
    }

    public void Clear()
    {
        currentLog.Clear();
        SelectedLog = null;
    }

    /// <summary>Applies the filter to all lines again. Then scrolls to the selected line, or to the first one with the same text and stack.</summary>
    public void FilterLogs()
    {
        currentLog.Clear();
        currentLog.AddRange(store.Logs.Where(settings.PassesFilter));
        if (SelectedLog is null)
            return;
        var place = currentLog.IndexOf(SelectedLog);
        if (place < 0)
            place = currentLog.IndexOf(store.FindFirstOccurrence(SelectedLog));
        if (place >= 0)
            ScrollPosition = place * RowHeight;
    }
}
