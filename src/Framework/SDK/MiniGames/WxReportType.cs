namespace VexaSDK;

/// <summary>What the host app adds up for an event: its time or its count.</summary>
public enum WxReportType
{
    Time,
    Count,
}
