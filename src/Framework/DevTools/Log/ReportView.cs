namespace CommonGameModule.Debugger;

/// <summary>What the log's window shows; only the lines have a drawing so far.</summary>
public enum ReportView
{
    None = 0,
    Logs = 1,
    Info = 2,
    Snapshot = 3,
    GameCustom = 4,
}
