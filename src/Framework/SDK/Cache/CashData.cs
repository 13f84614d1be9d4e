namespace VexaSDK;

/// <summary>The data that the SDK layer saves on this device for one game.</summary>
public sealed class CashData
{
    /// <summary>The events that are only reported once, and were already reported.</summary>
    public List<string> OnceReportKeys = [];
}
