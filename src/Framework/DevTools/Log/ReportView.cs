namespace CommonGameModule.Debugger;

/// <summary>The views of the log window. So far only the view of the log lines is drawn.</summary>
public enum ReportView
{
    None = 0,
    Logs = 1,
    Info = 2,
    Snapshot = 3,
    GameCustom = 4,
}
