namespace VexaSDK;

/// <summary>What the SDK layer remembers of one game on this device.</summary>
public sealed class CashData
{
    /// <summary>The events that are told once only, and were.</summary>
    public List<string> OnceReportKeys = [];
}
