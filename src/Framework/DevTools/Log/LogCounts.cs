namespace CommonGameModule.Debugger;

/// <summary>How many lines of each sort there are.</summary>
public struct LogCounts
{
    public int InfoCount;
    public int WarningCount;
    public int ErrorCount;

    public void Add(LogLevel type)
    {
        if (type == LogLevel.Info)
            InfoCount++;
        else if (type == LogLevel.Warning)
            WarningCount++;
        else
            ErrorCount++;
    }
}
