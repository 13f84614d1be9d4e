namespace VexaSDK;

/// <summary>What the host is to add up of an event.</summary>
public enum WxReportType
{
    Time,
    Count,
}
