namespace CommonGameModule.Debugger;

/// <summary>How many lines of each sort there are.</summary>
public struct LogCounts
{
    public int Logs;
    public int Warnings;
    public int Errors;

    public void Add(LogLevel type)
    {
        if (type == LogLevel.Info)
            Logs++;
        else if (type == LogLevel.Warning)
            Warnings++;
        else
            Errors++;
    }
}
