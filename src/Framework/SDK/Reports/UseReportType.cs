namespace VexaSDK;

/// <summary>What the statistics are told: counters, records of what happened, or both.</summary>
public enum UseReportType
{
    OldReport = 0,
    NewReport = 1,
    ALL = 2,
}
