namespace VexaSDK;

/// <summary>The kinds of reports that are sent: counters, records, or both.</summary>
public enum UseReportType
{
    OldReport = 0,
    NewReport = 1,
    ALL = 2,
}
